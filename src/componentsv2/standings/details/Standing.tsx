import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { LeagueEntry } from '../../../core/records/league';
import { Avatar } from '../../../ui/Avatar';
import { TextView } from '../../../ui/TextView';
import { bold, regular, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { getEntryOutcome, getSquadNumber } from './standings';

interface StandingProps {
  entry: LeagueEntry;
  isOwn: boolean;
  /** True if the rank wins a prize. */
  isPaid: boolean;
  isDark: boolean;
  /** Both callbacks must be stable, since rows are memoized. */
  onPress: (entry: LeagueEntry) => void;
  onPressAvatar: (entry: LeagueEntry) => void;
}

/** Long names are truncated. Rank, squad number and points never are. */
export const Standing = memo(function Standing(props: StandingProps) {
  const { entry, isOwn, isPaid, isDark, onPress, onPressAvatar } = props;
  const { user_profile_name: name } = entry;
  const avatar = <Avatar sm src={entry.profile_photo_small} />;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress(entry)}
      style={({ pressed }) => [
        styles.row,
        isDark && styles.dark,
        isOwn && styles.own,
        pressed && styles.pressed,
      ]}
    >
      {isPaid && <View accessibilityLabel="Winning rank" style={styles.edge} />}
      <TextView style={[columns.rank, styles.figure, isPaid && styles.paid]}>
        {entry.rank || '-'}
      </TextView>
      {isOwn ? (
        avatar
      ) : (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Profile of ${name}`}
          onPress={() => onPressAvatar(entry)}
          style={styles.face}
        >
          {avatar}
        </Pressable>
      )}
      <View style={styles.texts}>
        <TextView truncate style={isOwn && styles.bold}>
          {name}
        </TextView>
        <Outcome entry={entry} />
      </View>
      <TextView style={[columns.squads, styles.figure]}>{`S${getSquadNumber(entry)}`}</TextView>
      <TextView style={[columns.points, styles.points]}>{entry.total_points || '-'}</TextView>
    </Pressable>
  );
});

function Outcome({ entry }: Pick<StandingProps, 'entry'>) {
  const outcome = getEntryOutcome(entry);
  if (!outcome) return null;
  return (
    <View style={styles.outcome}>
      {outcome.label && <TextView extraSmall>{outcome.label}</TextView>}
      <TextView extraSmallBold style={styles.won}>
        {outcome.value}
      </TextView>
    </View>
  );
}

export const StandingTitles = () => (
  <View style={styles.titles}>
    <TextView extraSmallLight style={columns.rank}>
      Rank
    </TextView>
    <TextView extraSmallLight style={styles.team}>
      Team
    </TextView>
    <TextView extraSmallLight style={columns.squads}>
      Squads
    </TextView>
    <TextView extraSmallLight style={columns.points}>
      Points
    </TextView>
  </View>
);

const columns = StyleSheet.create({
  rank: { minWidth: 50, paddingHorizontal: 4, textAlign: 'center' },
  squads: { width: 64, textAlign: 'center' },
  points: { minWidth: 52, textAlign: 'right' },
});

const styles = StyleSheet.create({
  titles: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 16,
    backgroundColor: palette.lightforeground,
  },
  team: { flex: 1 },
  row: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 16,
    backgroundColor: palette.card,
  },
  dark: { backgroundColor: palette.darkforeground },
  own: { backgroundColor: palette.own },
  pressed: { backgroundColor: palette.emptyState },
  edge: {
    position: 'absolute',
    left: 0,
    top: 0,
    bottom: 0,
    width: 3,
    backgroundColor: palette.secondary,
  },
  figure: { ...tabular, fontFamily: regular, color: palette.quiet },
  paid: { fontFamily: bold, color: palette.secondary },
  /** Enlarges the touch area without taking more room than the user's own avatar. */
  face: {
    alignSelf: 'stretch',
    justifyContent: 'center',
    paddingHorizontal: 8,
    marginHorizontal: -8,
  },
  texts: { flex: 1, gap: 2, marginLeft: 10 },
  bold: { fontFamily: bold },
  points: { ...tabular, fontFamily: bold },
  outcome: { flexDirection: 'row', gap: 2 },
  won: { ...tabular, color: '#fced33' },
});
