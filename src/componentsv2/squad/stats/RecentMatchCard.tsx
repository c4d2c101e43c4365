/*
 * Shows one recent match as a card whose head opens and closes the points breakup. The card keeps
 * no open state: a press reports its position to the parent, which passes the new `isOpen` back.
 * The sport decides which table shows the breakup and how the best category is found. The table is
 * mounted only while the card is open, so its slide-in animation plays at each opening.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { formatOrdinalDate } from '../../../core/format/formatOrdinalDate';
import { CRICKET, FOOTBALL, KABADDI } from '../../../core/matches/sports';
import type { Id } from '../../../core/records/id';
import type { PlayerMatch } from '../../../core/records/statistics';
import { TeamLogo } from '../../../ui/game/TeamLogo';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { arrowIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { getBestCategory } from './breakupSections';
import { KabaddiBreakDownTable, PlayerBreakDown, PlayerBreakDownFtb } from './PlayerBreakDown';
import { StatsRow } from './StatsRow';

interface RecentMatchCardProps {
  match: PlayerMatch;
  sportId: Id;
  /**
   * Index in the list, handed back through `onToggle` to identify the card.
   */
  position: number;
  isOpen: boolean;
  /**
   * Should keep its identity between renders, or `memo` cannot skip the cards that did not change.
   */
  onToggle: (position: number) => void;
}

const tables = {
  [CRICKET]: PlayerBreakDown,
  [FOOTBALL]: PlayerBreakDownFtb,
  [KABADDI]: KabaddiBreakDownTable,
};

/**
 * Animates the arrow whenever `isOpen` changes its rotation.
 */
const rotateTransition = { transitionProperty: 'transform', transitionDuration: 400 } as const;
/**
 * Starts 80 above the final place and transparent, and ends at the normal style, since no end is
 * given. The breakup area clips its content, so the table does not slide over the figures above
 * it.
 */
const slideIn = {
  animationName: { from: { opacity: 0, transform: [{ translateY: -80 }] } },
  animationDuration: 400,
  animationTimingFunction: 'ease-out',
} as const;

/**
 * Memoised because the open indexes live in the parent, which renders again at each toggle. Only
 * the card whose `isOpen` changed then has different props.
 */
export const RecentMatchCard = memo(function RecentMatchCard(props: RecentMatchCardProps) {
  const { match, sportId, position, isOpen, onToggle } = props;
  const { team_name, event_name, date, selected_by, player_breakdown: breakdown } = match;
  const isReducedMotion = useReducedMotion();
  // The id may be a string, while the strict comparisons below need a number.
  const sport = Number(sportId);
  // Every sport other than cricket and football uses the kabaddi table.
  const Table = sport === CRICKET || sport === FOOTBALL ? tables[sport] : tables[KABADDI];

  // A missing share and '-' are both shown as "-", without a percent sign, while 41 becomes "41%"
  // and 0 becomes "0%". Without a breakdown, an open card shows only the heading "Points Breakup".
  return (
    <View style={styles.card}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => onToggle(position)}
        style={styles.head}
      >
        <View style={styles.rival}>
          <TextView smallBold>vs</TextView>
          <TeamLogo uri={match.t_image} size={14} />
          <TextView smallBold truncate>
            {team_name}
          </TextView>
        </View>
        <View style={styles.event}>
          <TextView extraSmallBold truncate>
            {event_name}
          </TextView>
          <TextView extraSmall opacity={0.6}>
            {formatOrdinalDate(date, 'MMM Do YYYY')}
          </TextView>
        </View>
        <View style={styles.side}>
          <Animated.View
            style={[styles.arrow, isOpen && styles.up, !isReducedMotion && rotateTransition]}
          >
            <Icon name={arrowIcons.arrowRight} width={20} height={20} />
          </Animated.View>
        </View>
      </Pressable>
      <View style={styles.figures}>
        <StatsRow
          values={{
            'Selected by': (selected_by ?? '-') === '-' ? '-' : `${selected_by}%`,
            Points: match.total_points,
            'Most points in': getBestCategory(sportId, breakdown),
          }}
        />
      </View>
      {isOpen && (
        <View style={styles.breakup}>
          <Animated.View style={!isReducedMotion && slideIn}>
            <TextView extraSmallBold opacity={0.6}>
              Points Breakup
            </TextView>
            {breakdown && <Table playerBreakDown={breakdown} />}
          </Animated.View>
        </View>
      )}
    </View>
  );
});

/**
 * `rival` and `side` have the same width, which keeps the event centred in the head. The icon
 * points right, so 90 degrees turns it down for a closed card and -90 turns it up for an open one.
 */
const styles = StyleSheet.create({
  card: {
    ...card,
    marginHorizontal: 16,
    marginBottom: 8,
    overflow: 'hidden',
  },
  head: { height: 52, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  rival: { width: 76, flexDirection: 'row', alignItems: 'center', gap: 4 },
  event: { flex: 1, alignItems: 'center' },
  side: { width: 76, alignItems: 'flex-end' },
  arrow: { transform: [{ rotate: '90deg' }] },
  up: { transform: [{ rotate: '-90deg' }] },
  figures: { paddingBottom: 12 },
  breakup: {
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingTop: 12,
    paddingBottom: 8,
    borderTopWidth: 1,
    borderTopColor: palette.hairline,
    backgroundColor: '#0A1020',
  },
});
