/*
 * Shows one player of a compared squad as a pressable row with team logo, name and points. The
 * caller supplies the points and the colour of the mark, so the tile knows nothing of captains
 * itself. `formatPoints` rounds to two decimals without padding: 45.678 becomes "45.68", and 45.5
 * stays "45.5".
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { shortName } from '../../../core/matches/players';
import { CRICKET } from '../../../core/matches/sports';
import type { Id } from '../../../core/records/id';
import type { MatchStatus } from '../../../core/records/match';
import type { Player } from '../../../core/records/squad';
import { PlayerName } from '../../../ui/game/PlayerName';
import { RoleIcon } from '../../../ui/game/RoleIcon';
import { TeamLogo } from '../../../ui/game/TeamLogo';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface ComparisonPlayerTileProps {
  /** Undefined if the squad has no such player. */
  player?: Player;
  /** The points for this squad, which depend on the player's role in it. */
  points?: number;
  /**
   * May arrive as a string, so it is converted with `Number` before the comparison with `CRICKET`.
   */
  sportId: Id;
  matchStatus?: MatchStatus;
  /** Marks captains and supersubs. */
  borderColor?: string;
  /** Must be stable, since tiles are memoized. */
  onPress: (player?: Player) => void;
}

/** Returns "-" for cancelled matches, which have no points. */
export const formatPoints = (points: number, matchStatus?: MatchStatus): string =>
  matchStatus === 'cancelled' ? '-' : String(Math.round(points * 100) / 100);

/**
 * An empty slot keeps its place in the column: the name becomes "-", the points default to 0, and
 * the tile is disabled, so `onPress` is called only with a player. An empty `short_name` falls
 * back to a name shortened from the full one.
 */
export const ComparisonPlayerTile = memo(function ComparisonPlayerTile(
  props: ComparisonPlayerTileProps,
) {
  const { player, points = 0, sportId, matchStatus, borderColor } = props;
  return (
    <Pressable
      accessibilityRole="button"
      disabled={!player}
      onPress={() => props.onPress(player)}
      style={({ pressed }) => [
        styles.tile,
        borderColor !== undefined && [styles.marked, { borderColor }],
        pressed && styles.pressed,
      ]}
    >
      <TeamLogo uri={player?.team_logo} team={player?.team_short_name} size={14} />
      {Number(sportId) === CRICKET && player && <RoleIcon player={player} size={18} />}
      <PlayerName
        name={player ? player.short_name || shortName(player.name) : '-'}
        fontSize={12}
        containerStyle={styles.name}
      />
      <View style={styles.points}>
        <TextView smallBold lineHeight={17} style={tabular}>
          {formatPoints(points, matchStatus)}
        </TextView>
        {matchStatus !== 'cancelled' && (
          <TextView fontSize={10} lineHeight={12} opacity={0.6}>
            pts
          </TextView>
        )}
      </View>
    </Pressable>
  );
});

/**
 * The height is fixed and includes the border, so marked and plain tiles stay level with each
 * other across the two squads.
 */
const styles = StyleSheet.create({
  tile: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: palette.lightforeground,
  },
  /** Leaves room for the mark between two tiles. */
  marked: { borderWidth: 2, paddingHorizontal: 10 },
  pressed: { backgroundColor: palette.emptyState },
  name: { flex: 1, minWidth: 0 },
  points: { alignItems: 'flex-end' },
});
