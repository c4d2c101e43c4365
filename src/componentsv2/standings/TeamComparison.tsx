import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CRICKET } from '../../core/matches/sports';
import type { Routes } from '../../shell/navigation/params';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { BackButton } from '../../ui/layout/BackButton';
import { Container } from '../../ui/layout/Container';
import { Body, Header, Left, Right } from '../../ui/layout/Header';
import { ScreenToast } from '../../ui/overlays/ScreenToast';
import { TextView } from '../../ui/TextView';
import { icons } from '../../ui/theme/icons';
import { PreviewHint } from './comparison/PreviewHint';
import { RivalSquadComparison } from './comparison/RivalSquadComparison';
import { useComparison } from './comparison/useComparison';
import { usePollRanks } from './joined/usePollRanks';

export function TeamComparison(props: LeagueScreenProps<Routes['TeamComparison']>) {
  const { navigation, actions, commonReducer, leaguesReducer } = props;
  const { params = {} } = navigation.state;
  const [latestMatchId] = useState(leaguesReducer.matchId);
  const { matchId = latestMatchId, sport_id: sportId = 1, leagueId = '', rivalInfo } = params;
  const { isMegaLeagueComparison } = params;
  const matchStatus = leaguesReducer.matchData[matchId]?.matchStatus ?? params.matchStatus;
  const comparison = useComparison({
    matchId,
    leagueId,
    rivalInfo,
    isMegaLeagueComparison,
    actions,
  });
  const { players, rival } = comparison;
  usePollRanks(matchId, true, actions);

  const openSquadPreview = () => {
    if (!rival) return;
    const findPlayer = (entry: unknown) => players.get(String(idOf(entry)));
    navigation.navigate('SquadPreview', {
      matchId,
      sportId,
      selectedPlayers: (rival.squad ?? []).flatMap((entry) => findPlayer(entry) ?? []),
      // `rivalInfo` comes from the standings, and may be older.
      userData: { ...rivalInfo, total_points: rival.total_points ?? rivalInfo?.total_points },
      screen: 'TeamComparison',
      captainId: rival.captain,
      viceCaptainId: rival.vice_captain,
      rsuperSub: findPlayer(rival.super_sub_player),
    });
  };

  return (
    <Container
      maintenanceStatus={commonReducer.serverMaintenances}
      retry={() => void actions.onServiceMaintanenceCheck()}
    >
      <Header style={styles.header}>
        <Left>
          <BackButton onPress={navigation.goBack} />
        </Left>
        <Body>
          <View accessible accessibilityRole="header" style={styles.names}>
            <TextView small truncate>
              {rivalInfo?.user_profile_name}
            </TextView>
            <Image source={require('../../imagesv2/standings/versus.svg')} style={styles.versus} />
            <TextView small>You</TextView>
          </View>
        </Body>
        <Right>
          <IconButton
            accessibilityLabel="Squad preview"
            width={50}
            height={50}
            onPress={openSquadPreview}
          >
            <Icon
              name={Number(sportId) === CRICKET ? icons.ground : icons.court}
              width={24}
              height={24}
            />
          </IconButton>
        </Right>
      </Header>
      <RivalSquadComparison
        {...{ comparison, sportId, matchStatus, rivalInfo, actions, navigation }}
      />
      <PreviewHint />
      <ScreenToast />
    </Container>
  );
}

const idOf = (entry: unknown): unknown =>
  typeof entry === 'object' && entry !== null && 'id' in entry ? entry.id : entry;

const styles = StyleSheet.create({
  header: { flexWrap: 'nowrap' },
  names: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  versus: { width: 20, height: 20 },
});
