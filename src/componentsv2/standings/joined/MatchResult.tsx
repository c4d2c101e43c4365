import { StyleSheet } from 'react-native';

import { sumRupees } from '../../../core/format/rupees';
import type { Id } from '../../../core/records/id';
import type { JoinedLeague } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';
import { Cancelled, Congratulation, Review } from '../banners';
import { shareWinnings } from './shareWinnings';

interface MatchResultProps {
  matchId: Id;
  matchStatus?: MatchStatus;
  leagues: readonly JoinedLeague[];
  /** True if the points of the match are not final. */
  isInReview: boolean;
}

const sumOf = (leagues: readonly JoinedLeague[], key: 'won_amount' | 'refunded_amount') =>
  sumRupees(...leagues.map((league) => Number(league[key] ?? 0)));

export function MatchResult({ matchId, matchStatus, leagues, isInReview }: MatchResultProps) {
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
  return isInReview ? <Review style={styles.banner} /> : null;
}

const styles = StyleSheet.create({ banner: { marginTop: 12 } });
