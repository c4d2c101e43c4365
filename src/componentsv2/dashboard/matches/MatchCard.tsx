/*
 * Draws a match as a card with both teams, a mark between them and a status at the foot, and opens
 * its leagues on a tap. The server's time is read once per render and passed to both
 * getBorderColour and StatusPill, so the border and the pill can't disagree about how close the
 * start is. What the card shows is derived from the match by helpers, and it keeps no state of its
 * own apart from that clock.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import type { Match } from '../../../core/records/match';
import type { Navigation } from '../../../shell/NavigationService';
import { Badge } from '../../../ui/Badge';
import { TeamLogo } from '../../../ui/game/TeamLogo';
import { useServerNow } from '../../../ui/hooks/useServerNow';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { getOpeningParams } from './getOpeningParams';
import { getBorderColour, getCentreMark } from './matchMarks';
import { getStatusChangeTimes, parseMatchStart } from './matchTimes';
import { opensSoonToast } from './opensSoonToast';
import { StatusPill } from './StatusPill';

/**
 * The card itself calls only showErrorMessage. The whole object goes on to StatusPill, which hands
 * it to CountDown.
 */
export type MatchActions = Pick<
  Actions,
  'showErrorMessage' | 'matchByMatchId' | 'getUpcomingMatches' | 'getLiveMatches'
>;

export interface MatchCardProps {
  match: Match;
  /**
   * Limited to the one method in use, so a caller can pass a plain object with navigate.
   */
  navigation: Pick<Navigation, 'navigate'>;
  actions: MatchActions;
  /** For analytics. */
  userId?: Id;
}

/**
 * Object keys are strings, so the sport's id is converted before the lookup. A sport that isn't
 * listed sends no event.
 */
const eventsBySport: Record<string, string> = {
  1: 'dashboard_cricket_matches',
  2: 'dashboard_football_matches',
};

/**
 * Because of memo, the card skips a render of its parent if its props are the same objects as
 * before. Callers should therefore keep match, navigation and actions stable. A match must be
 * replaced rather than changed in place, or the card won't show the change.
 */
export const MatchCard = memo(function MatchCard(props: MatchCardProps) {
  const { match, navigation, actions, userId } = props;
  const { match_status, match_result, t1_short_name: team1, t2_short_name: team2 } = match;
  // The hook gets the two moments at which the look changes. For a start at 18:00, these are 18:00
  // on the day before, when the countdown replaces the date, and 17:30, when the border and the
  // pill turn green. Without a start date, both are NaN.
  const now = useServerNow(getStatusChangeTimes(parseMatchStart(match.match_date)));
  // A string, a positive number or undefined. The checks below tell them apart by value and type,
  // and undefined makes the upper part lower, with a minimum height of 66 instead of 80.
  const mark = getCentreMark(match);

  const press = () => {
    if (match_result === 'disabled') actions.showErrorMessage(opensSoonToast);
    else navigation.navigate('Leagues', getOpeningParams(match));
    // Runs after either branch, so taps on a disabled match are counted as well.
    const event = eventsBySport[String(match.sport_id)];
    if (event) callAllEvents(event, userId, { match_id: match.id, match_status });
  };

  // Later styles win. A disabled card therefore keeps its opacity of 0.4 while it is pressed,
  // instead of changing to 0.7.
  return (
    <Pressable
      accessibilityRole="button"
      onPress={press}
      style={({ pressed }) => [
        styles.card,
        { borderColor: getBorderColour(match, now) },
        pressed && styles.pressed,
        match_result === 'disabled' && styles.disabled,
      ]}
    >
      <View style={[styles.teams, mark === undefined && styles.low]}>
        <Team name={team1} logo={match.t1_image} />
        <View style={styles.centre}>
          {mark === 'Lineups Out' && (
            <TextView extraSmallBold fontSize={10} style={styles.lineups}>
              {mark}
            </TextView>
          )}
          {typeof mark === 'number' && (
            <View style={styles.joined}>
              <TextView extraSmall fontSize={10}>
                Joined
              </TextView>
              <Badge md danger count={mark} />
            </View>
          )}
          <TextView extraSmallBold fontSize={10} opacity={0.4}>
            vs
          </TextView>
        </View>
        <Team name={team2} logo={match.t2_image} />
      </View>
      <View style={styles.foot}>
        <TextView extraSmall truncate opacity={0.6} style={styles.series}>
          {match.short_name || match.event_name}
        </TextView>
        <StatusPill match={match} now={now} actions={actions} />
      </View>
    </Pressable>
  );
});

/**
 * Without a logo, an empty box of the same 30 by 30 takes its place, so the names of both teams
 * stay on one line.
 */
const Team = ({ name, logo }: { name?: string; logo?: string }) => (
  <View style={styles.team}>
    {logo ? <TeamLogo uri={logo} size={30} /> : <View style={styles.noLogo} />}
    <TextView extraSmallBold truncate style={styles.name}>
      {name}
    </TextView>
  </View>
);

/**
 * The card's width of 175 is repeated as CARD_WIDTH in findOfferPosition, which computes scroll
 * offsets from it, so both must change together. The hidden overflow clips the background of the
 * teams at the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    width: 175,
    borderWidth: 1,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: palette.lightforeground,
  },
  disabled: { opacity: 0.4 },
  pressed: { opacity: 0.7 },
  teams: {
    flexGrow: 1,
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    backgroundColor: palette.card,
  },
  low: { minHeight: 66 },
  team: { width: 48, alignItems: 'center' },
  noLogo: { width: 30, height: 30 },
  // Overlaps the logo.
  name: { marginTop: -5, paddingHorizontal: 2, borderRadius: 4, backgroundColor: palette.card },
  centre: { flex: 1, alignItems: 'center', gap: 4 },
  joined: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  lineups: { color: palette.secondary },
  foot: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 12,
    paddingRight: 8,
  },
  series: { flex: 1 },
});
