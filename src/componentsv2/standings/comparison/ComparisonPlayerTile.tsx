import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { shortName } from '../../../core/players';
import type { Id } from '../../../core/records/id';
import type { MatchStatus } from '../../../core/records/match';
import type { Player } from '../../../core/records/squad';
import { tabular } from '../../../ui/fonts';
import { palette } from '../../../ui/palette';
import { PlayerName } from '../../../ui/PlayerName';
import { RoleIcon } from '../../../ui/RoleIcon';
import { TeamLogo } from '../../../ui/TeamLogo';
import { TextView } from '../../../ui/TextView';

interface ComparisonPlayerTileProps {
  /** Missing where a side has none. */
  player?: Player;
  /** What he brings this side. */
  points?: number;
  sportId: Id;
  matchStatus?: MatchStatus;
  /** Marks captains and substitutes. */
  borderColor?: string;
  /** The same for all tiles and at all times. */
  onPress: (player?: Player) => void;
}

/** Points as the comparison writes them; a cancelled match has none. */
export const formatPoints = (points: number, matchStatus?: MatchStatus): string =>
  matchStatus === 'cancelled' ? '-' : String(Math.round(points * 100) / 100);

/** Drawn again only when the player's points have moved. */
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
      <TeamLogo uri={player?.team_logo} size={14} />
      {Number(sportId) === 1 && player && <RoleIcon player={player} size={18} />}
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
  /** Clear of the mark between two tiles. */
  marked: { borderWidth: 2, paddingHorizontal: 10 },
  pressed: { backgroundColor: palette.emptyState },
  name: { flex: 1, minWidth: 0 },
  points: { alignItems: 'flex-end' },
});
