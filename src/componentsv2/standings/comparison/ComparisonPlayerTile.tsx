import { Pressable, StyleSheet, View } from 'react-native';

import type { Id } from '../../../core/records/id';
import { tabular } from '../../../ui/fonts';
import { palette } from '../../../ui/palette';
import { RoleIcon } from '../../../ui/RoleIcon';
import { TeamLogo } from '../../../ui/TeamLogo';
import { TextView } from '../../../ui/TextView';
import type { ComparedPlayer } from './compareSquads';

interface ComparisonPlayerTileProps {
  compared?: ComparedPlayer;
  sportId: Id;
  matchStatus?: string;
  /** Of captains and substitutes. */
  borderColor?: string;
  onPress: () => void;
}

/** Points as the comparison writes them; a cancelled match has none. */
export const pointsText = (points: number, matchStatus?: string): string =>
  matchStatus === 'cancelled' ? '-' : String(Math.round(points * 100) / 100);

export function ComparisonPlayerTile(props: ComparisonPlayerTileProps) {
  const { compared: { player, points } = { points: 0 }, sportId, matchStatus, borderColor } = props;
  return (
    <Pressable
      accessibilityRole="button"
      disabled={!player}
      onPress={props.onPress}
      style={({ pressed }) => [
        styles.tile,
        borderColor !== undefined && { borderWidth: 2, borderColor },
        pressed && styles.pressed,
      ]}
    >
      <TeamLogo uri={player?.team_logo} size={14} />
      {Number(sportId) === 1 && player && <RoleIcon player={player} size={18} />}
      <TextView extraSmall numberOfLines={2} lineHeight={15} style={styles.name}>
        {player?.name ?? '-'}
      </TextView>
      <View style={styles.points}>
        <TextView smallBold lineHeight={17} style={tabular}>
          {pointsText(points, matchStatus)}
        </TextView>
        {matchStatus !== 'cancelled' && (
          <TextView fontSize={10} lineHeight={12} opacity={0.6}>
            pts
          </TextView>
        )}
      </View>
    </Pressable>
  );
}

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
  pressed: { backgroundColor: palette.emptyState },
  name: { flex: 1, minWidth: 0 },
  points: { alignItems: 'flex-end' },
});
