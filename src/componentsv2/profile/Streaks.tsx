import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { loadZvtInfo } from '../../api/hostedFiles/loadZvtInfo';
import type { Id } from '../../core/records/id';
import type { ZvtInfo } from '../../core/records/user';
import type { AppScreenProps } from '../../shell/wrappers';
import { EmptyState } from '../../ui/EmptyState';
import { CountDown } from '../../ui/game/CountDown';
import { useLoad } from '../../ui/hooks/useLoad';
import { useHasPassed, useServerNow } from '../../ui/hooks/useServerNow';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { BackButton } from '../../ui/layout/BackButton';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { Loader } from '../../ui/Loader';
import { TextView } from '../../ui/TextView';
import { tabular } from '../../ui/theme/fonts';
import { icons } from '../../ui/theme/icons';
import { palette } from '../../ui/theme/palette';
import { MissionCard } from './season/MissionCard';
import { formatDaysLeft, sortMissions } from './season/missions';
import { barWidth, SeasonProgressBar } from './season/SeasonProgressBar';
import { ZvtInfoModal } from './season/ZvtInfoModal';

/** Shows the season's missions and their rewards. */
export function Streaks({ navigation, actions, userReducer }: AppScreenProps) {
  const { id } = userReducer.userData;
  const [season] = userReducer.seasonMissions;
  const [isExplained, setExplained] = useState(false);
  const [zvtInfo, setZvtInfo] = useState<ZvtInfo>({});

  // The next season replaces the missions. The phone's clock may be five seconds ahead.
  const isOver = useHasPassed(Date.parse(season?.end_date ?? '') + 5000);
  const { data: isLoaded, refetch } = useLoad(async () => !!id && actions.seasonMissions(id), {
    enabled: !!id,
    deps: [id, isOver],
  });
  useEffect(() => void loadZvtInfo().then(setZvtInfo), []);

  const claim = async (missionId?: Id) => {
    if (!missionId || !id) return;
    await actions.claimRewards(missionId, id);
    void actions.getWallet();
  };

  const missions = sortMissions(season?.mission ?? []);
  return (
    <Screen header={null}>
      <View style={styles.header}>
        <BackButton onPress={navigation.goBack} />
        <View style={styles.token}>
          <Image
            source={require('../../imagesv2/profile/season-badge.svg')}
            style={StyleSheet.absoluteFill}
          />
          <TextView smallBold>ZVT</TextView>
        </View>
        <View style={styles.end}>{season && <SeasonEnd end={season.end_date} />}</View>
        <IconButton
          accessibilityLabel="About the tokens"
          width={50}
          height={50}
          onPress={() => setExplained(true)}
        >
          <Icon name={icons.infoIcon} width={24} height={24} />
        </IconButton>
      </View>
      {!season && !isLoaded ? (
        <Loader contentName="The missions" />
      ) : (
        <View style={styles.list}>
          <Scroll onRefresh={refetch} contentContainerStyle={styles.cards}>
            {missions.map((mission, index) => (
              <MissionCard
                key={mission.id}
                mission={mission}
                index={index}
                onClaim={() => claim(mission.id)}
              />
            ))}
            {missions.length === 0 && (
              <EmptyState
                imageUrl={require('../../imagesv2/profile/season-badge.svg')}
                height={120}
                description="No missions to show yet. Pull down to refresh."
              />
            )}
          </Scroll>
        </View>
      )}
      {season && <SeasonProgressBar progress={season.season_progress ?? 0} />}
      {isExplained && <ZvtInfoModal zvtInfo={zvtInfo} cancelAction={() => setExplained(false)} />}
    </Screen>
  );
}

function SeasonEnd({ end }: { end?: string }) {
  const days = formatDaysLeft(end, new Date(useServerNow()));
  if (days || !end) return <TextView style={[styles.red, tabular]}>{days ?? 'Expired'}</TextView>;
  return <CountDown callFromComponent="streaks" matchDate={end} style={styles.red} />;
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingRight: barWidth },
  // Leaves room for the coin at the left.
  token: { width: 87, height: 48, justifyContent: 'center', paddingLeft: 47 },
  end: { flex: 1, alignItems: 'center' },
  red: {
    width: 130,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: palette.red,
    borderRadius: 4,
    color: palette.red,
    fontSize: 12,
    textAlign: 'center',
  },
  list: { flex: 1, marginRight: 44 },
  cards: { flexGrow: 1, paddingBottom: 24 },
});
