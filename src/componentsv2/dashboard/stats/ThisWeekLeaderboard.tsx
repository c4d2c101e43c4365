import { StyleSheet, View } from 'react-native';

import { sameId, type Id } from '../../../core/records/id';
import type { RivalLeaderboardRow } from '../../../core/records/social';
import { Avatar } from '../../../ui/Avatar';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { RotatingItems } from './RotatingItems';
import { StatsCard } from './StatsCard';
import type { StatsWidgetProps } from './StatsWidgetPicker';
import { formatWeekScore, getWeekTitle } from './weekScores';

interface ThisWeekLeaderboardProps extends Pick<StatsWidgetProps, 'navigation' | 'userId'> {
  /** None of the lists is empty. */
  rivalLeaderboardList: readonly (readonly RivalLeaderboardRow[])[];
}

/** Shows the first two users of each list. */
export const ThisWeekLeaderboard = (props: ThisWeekLeaderboardProps) => (
  <StatsCard
    picture={require('../../../imagesv2/dashboard/mirage-success.svg')}
    onPress={() => props.navigation.navigate('MyProfile', { src: 'chat' })}
  >
    <RotatingItems items={props.rivalLeaderboardList}>
      {(list) => (
        <>
          <TextView extraSmall truncate opacity={0.6}>
            {getWeekTitle(list)}
          </TextView>
          <View style={styles.tiles}>
            <Rival list={list} place={0} userId={props.userId} />
            {/* Users without rivals are alone in the list. */}
            {list.length > 1 && <Rival list={list} place={1} userId={props.userId} />}
          </View>
        </>
      )}
    </RotatingItems>
  </StatsCard>
);

function Rival(props: { list: readonly RivalLeaderboardRow[]; place: number; userId?: Id }) {
  const { list, place, userId } = props;
  const row = list[place];
  return (
    <View style={styles.tile}>
      <Avatar sm src={row?.profile_photo_small} />
      <View style={styles.texts}>
        <TextView extraSmallBold truncate>
          {sameId(row?.user_id, userId) ? 'You' : row?.team_name}
        </TextView>
        <TextView extraSmall truncate2 style={[tabular, styles.score]}>
          {formatWeekScore(list, row)}
        </TextView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: 8, marginTop: 4 },
  tile: {
    flex: 1,
    // Winnings need two lines.
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    padding: 6,
    borderRadius: 8,
    backgroundColor: palette.lightforeground,
  },
  texts: { flex: 1 },
  score: { color: palette.secondary },
});
