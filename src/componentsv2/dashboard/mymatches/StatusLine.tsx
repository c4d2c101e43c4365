import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import type { Match } from '../../../core/records/match';
import { DotIndicator } from '../../../ui/DotIndicator';
import { CountDown } from '../../../ui/game/CountDown';
import { useServerNow } from '../../../ui/hooks/useServerNow';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import type { MatchActions } from '../matches/MatchCard';
import { getGain, isInReview } from '../matches/matchGain';
import { DAY, parseMatchStart } from '../matches/matchTimes';

interface StatusLineProps {
  match: Match;
  actions: MatchActions;
}

export function StatusLine({ match, actions }: StatusLineProps) {
  const start = parseMatchStart(match.match_date);
  const now = useServerNow([start - DAY, start, start + DAY]);

  if (match.match_status === 'completed') return <Payout match={match} />;
  if (match.match_status === 'cancelled') {
    return (
      <TextView small style={styles.cancelled}>
        Cancelled
      </TextView>
    );
  }
  if (start - now >= DAY) {
    return (
      <TextView small style={tabular}>
        {dayjs(start).format('DD-MMM hh:mm A')}
      </TextView>
    );
  }
  const isOngoing = match.match_status === 'ongoing';
  const hasStarted = isOngoing || (start <= now && now - start < DAY);
  return (
    <View style={styles.line}>
      {hasStarted && <DotIndicator customStyles={styles.dot} />}
      {isOngoing ? (
        <TextView small>LIVE</TextView>
      ) : (
        // After the start, it shows "LIVE", and reloads the matches.
        <CountDown
          callFromComponent="MatchCard"
          matchDate={match.match_date}
          matchId={match.id}
          actions={actions}
        />
      )}
    </View>
  );
}

/** The amount may be known before the review of the results ends. */
function Payout({ match }: { match: Match }) {
  const gain = getGain(match);
  const label = isInReview(match) ? 'In-Review' : (gain?.label ?? 'Payouts done');
  return (
    <View style={styles.line}>
      <TextView small>{label}</TextView>
      {gain && (
        <TextView smallBold style={[tabular, { color: gain.color }]}>
          {gain.amount}
        </TextView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  cancelled: { color: '#F95F5F' },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: '#FF4001' },
});
