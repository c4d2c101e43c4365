import { StyleSheet } from 'react-native';

import type { Id } from '../../../core/records/id';
import type { JoinedLeague } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';
import type { Navigation } from '../../../shell/NavigationService';
import { Cancelled, Congratulation, Refund } from '../banners';
import { getWinnings, isTied } from './standings';

interface LeagueResultProps {
  league: JoinedLeague;
  userId?: Id;
  matchStatus?: MatchStatus;
  navigation: Pick<Navigation, 'navigate'>;
}

export function LeagueResult({ league, userId, matchStatus, navigation }: LeagueResultProps) {
  const { won, refunded, xp, coupons } = getWinnings(league, userId, matchStatus);
  if (league.is_cancelled)
    return <Cancelled type="League" amount={refunded} style={styles.banner} />;
  if (won > 0 || xp > 0 || coupons.length > 0) {
    return (
      <Congratulation
        message="WINNER WINNER..."
        wonAmount={Math.floor(won)}
        xpEarned={Math.floor(xp)}
        promocode={coupons}
        style={styles.banner}
        {...{ navigation, league }}
      />
    );
  }
  if (refunded === 0) return null;
  return isTied(league) ? (
    <Refund
      message="Tie-You're all worthy"
      wonAmount={Math.floor(league.entry_fee ?? refunded)}
      style={styles.banner}
    />
  ) : (
    <Refund message="You got a refund" wonAmount={Math.floor(refunded)} style={styles.banner} />
  );
}

const styles = StyleSheet.create({ banner: { marginBottom: 8 } });
