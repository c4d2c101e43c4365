/*
 * Chooses the small label at the foot of a match card from the match's status and, for upcoming
 * matches, from the time left. StatusPill picks the case, Paid handles finished matches whose
 * winnings are settled, and both draw through Pill. Nothing here keeps time: now comes from the
 * parent, so the switch from date to countdown happens when the parent renders with a later value.
 */
import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Match } from '../../../core/records/match';
import { tickGreen } from '../../../imagesv2/dashboard/tickGreen';
import { DotIndicator } from '../../../ui/DotIndicator';
import { CountDown } from '../../../ui/game/CountDown';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { bold, tabular } from '../../../ui/theme/fonts';
import type { MatchCardProps } from './MatchCard';
import { getGain, isInReview } from './matchGain';
import { isDaysAhead, isSoon, parseMatchStart } from './matchTimes';

/**
 * MatchCard imports this component in turn. The import of its props is type-only and vanishes at
 * runtime, so the two modules don't form a cycle.
 */
interface StatusPillProps extends Pick<MatchCardProps, 'actions'> {
  match: Match;
  /** The server's time, in ms. */
  now: number;
}

export function StatusPill({ match, now, actions }: StatusPillProps) {
  // NaN without a date. Comparisons with NaN are false, so an upcoming match then takes the
  // countdown branch in the default colour.
  const start = parseMatchStart(match.match_date);
  switch (match.match_status) {
    case 'upcoming':
      // For a start at 18:00 on 2 May, the pill shows the date up to 18:00 on 1 May and the
      // countdown after that. In the last 30 minutes it is green, and it stays so after the start
      // for as long as the status is upcoming.
      return (
        <Pill color={isSoon(start, now) ? '#0A9B22' : undefined}>
          {isDaysAhead(start, now) ? (
            <TextView style={styles.text}>{dayjs(start).format('DD-MMM hh:mm a')}</TextView>
          ) : (
            <CountDown
              callFromComponent="MatchCard"
              matchDate={match.match_date}
              matchId={match.match_id}
              actions={actions}
              style={styles.text}
            />
          )}
        </Pill>
      );
    case 'ongoing':
      return (
        <Pill color="#D93636">
          <DotIndicator customStyles={styles.dot} />
          <TextView style={styles.text}>LIVE</TextView>
        </Pill>
      );
    case 'completed':
      // The review is checked first, so an amount that is already known stays hidden until it
      // ends. If league_winning_done is missing or is neither 0 nor 1, the expression is false and
      // React draws nothing. Number also accepts the value as a string.
      return isInReview(match) ? (
        <Pill>
          <TextView style={styles.text}>In-Review</TextView>
        </Pill>
      ) : (
        Number(match.league_winning_done) === 1 && <Paid match={match} />
      );
    case 'cancelled':
      return (
        <Pill>
          <TextView style={styles.text}>Cancelled</TextView>
        </Pill>
      );
    default:
      return null;
  }
}

function Paid({ match }: { match: Match }) {
  // Winnings take precedence over a refund: 120.75 won and 5 refunded give Won ₹120. With neither,
  // the tick and Payouts only say that the match is settled.
  const gain = getGain(match);
  return (
    <Pill>
      {gain ? (
        <>
          <TextView style={styles.text}>{gain.label}</TextView>
          <TextView style={[styles.text, { color: gain.color }]}>{gain.amount}</TextView>
        </>
      ) : (
        <>
          <SvgDrawing svg={tickGreen} width={10} height={10} />
          <TextView style={styles.text}>Payouts</TextView>
        </>
      )}
    </Pill>
  );
}

/**
 * The default colour also applies when a caller passes undefined, which the upcoming case relies
 * on.
 */
const Pill = ({ color = '#151E36', children }: { color?: string; children: ReactNode }) => (
  <View style={[styles.pill, { backgroundColor: color }]}>{children}</View>
);

/**
 * Half the height as radius gives the pill round ends and makes the dot a circle. In text, the
 * properties after the spread override those of tabular.
 */
const styles = StyleSheet.create({
  pill: {
    height: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderRadius: 10,
  },
  text: { ...tabular, fontFamily: bold, fontSize: 10, lineHeight: 12 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '#fff' },
});
