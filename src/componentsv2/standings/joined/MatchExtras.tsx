/*
 * Chooses the banners and leaderboards below the list from the match status. A completed match
 * gets leaderboard banners once the ranks are loaded, then the superstar comparison and the clubs;
 * a live one gets fair play and the clubs. For other statuses just the empty padded container
 * remains. The ranks come from the parent, while the winner and the user's id are read from the
 * store.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../core/store';
import type { SceneProps } from '../../leagues/leaguescomponent/scenes/sceneProps';
import { BeTheBest, FairPlay, LeaderBoardUpdate, ManOfTheMatch } from '../banners';
import type { BoardRank } from '../banners/rankCards';
import { ClubLeaderboardCard } from '../clubs/ClubLeaderboardCard';
import { SuperstarComparisonCard } from '../superstar/SuperstarComparisonCard';

interface MatchExtrasProps extends SceneProps {
  /** The user's ranks on the leaderboards. Undefined until loaded. */
  ranks?: readonly BoardRank[];
  /** True if the points of the match are not final. */
  isInReview: boolean;
  /** Each change of the value reloads the clubs. */
  reload: boolean;
  /**
   * Scrolls the parent's list to the given view, which must be mounted so that it can be measured.
   */
  scrollNow: (section: View) => void;
}

/** Shown below the user's leagues. */
export function MatchExtras(props: MatchExtrasProps) {
  const { ranks, isInReview, reload, scrollNow, ...match } = props;
  const { matchId, sportId, matchStatus, navigation, actions } = match;
  // May be missing. With a winner, two half-width banners are shown side by side; without one, a
  // single banner takes their place. An empty list of ranks is enough for either, since just
  // undefined means not loaded.
  const winner = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.megaLeagueWinner[matchId],
  );
  const userId = useSelector(({ userReducer }: RootState) => userReducer.userData.id);
  const isOver = matchStatus === 'completed';
  const isLive = matchStatus === 'ongoing';
  return (
    <View style={styles.extras}>
      {isOver && ranks && winner && (
        <View style={styles.pair}>
          <ManOfTheMatch {...{ winner, navigation }} style={styles.half} />
          <LeaderBoardUpdate
            leaderBoardRank={ranks}
            {...{ sportId, navigation }}
            style={styles.half}
          />
        </View>
      )}
      {isOver && ranks && !winner && (
        <BeTheBest leaderBoardRank={ranks} {...{ sportId, navigation }} />
      )}
      {isOver && (
        <SuperstarComparisonCard {...{ matchId, userId, isInReview, actions, scrollNow }} />
      )}
      {isLive && <FairPlay {...{ navigation }} />}
      {(isLive || isOver) && (
        <ClubLeaderboardCard matchid={matchId} {...{ reload, navigation, actions }} />
      )}
    </View>
  );
}

/**
 * Two halves of 48% leave a gap of 4% between them.
 */
const styles = StyleSheet.create({
  extras: { gap: 12, paddingTop: 4, paddingBottom: 24 },
  pair: { flexDirection: 'row', justifyContent: 'space-between' },
  half: { width: '48%' },
});
