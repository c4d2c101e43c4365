import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import type { Id } from '../../../core/records/id';
import type { JoinedLeague } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';
import type { RootState } from '../../../core/store';
import { Cancelled, Congratulation, Review } from '../banners';
import { shareWinnings } from './shareWinnings';

interface MatchResultProps {
  matchId: Id;
  matchStatus?: MatchStatus;
  leagues: readonly JoinedLeague[];
  /** Whether the points were under review when the screen opened. */
  inReview?: boolean;
}

/** In whole paise, which many added fractions miss. */
const sumOf = (leagues: readonly JoinedLeague[], key: 'won_amount' | 'refunded_amount') =>
  Math.round(leagues.reduce((sum, league) => sum + Number(league[key] ?? 0), 0) * 100) / 100;

/** What a match that is over has brought the user. */
export function MatchResult({ matchId, matchStatus, leagues, inReview }: MatchResultProps) {
  const isVerified = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.matchData[matchId]?.is_points_verified,
  );
  if (matchStatus === 'cancelled') {
    const refunded = sumOf(leagues, 'refunded_amount');
    return <Cancelled type="match" amount={refunded} style={styles.banner} />;
  }
  if (matchStatus !== 'completed') return null;
  const won = sumOf(leagues, 'won_amount');
  if (won > 0) {
    return (
      <Congratulation
        buttonVisible
        message="Congrats Champ"
        wonAmount={Math.floor(won)}
        onShare={() => shareWinnings(matchId, won)}
        style={styles.banner}
      />
    );
  }
  return isVerified === false && inReview ? <Review style={styles.banner} /> : null;
}

const styles = StyleSheet.create({ banner: { marginTop: 12 } });
