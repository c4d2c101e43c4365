/*
 * Renders one player of the full squad as a pressable row: team logo, role picture, name with
 * squads, and points. It holds no state; the list passes in the player, the squads as text and the
 * shading, and receives the player back on a press.
 */
import { Image } from 'expo-image';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { teamPicture } from '../../../core/matches/players';
import type { Player } from '../../../core/records/squad';
import { TeamLogo } from '../../../ui/game/TeamLogo';
import { TextView } from '../../../ui/TextView';
import { cricketRolePictures } from '../../../ui/theme/cricketRolePictures';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface FullSquadRowProps {
  player: Player;
  /** The user's squads that contain the player, for example "S1, S3". */
  squads: string;
  /**
   * Set by the list from the position after sorting, so the stripes keep alternating when the
   * order changes.
   */
  isShaded: boolean;
  /**
   * Receives the player, which lets one function serve the whole list instead of a closure per
   * row.
   */
  onPress: (player: Player) => void;
}

/**
 * Skips rendering while its props are equal. As `squads` is a string, it is compared by its text
 * even if it was built anew.
 */
export const FullSquadRow = memo(function FullSquadRow(props: FullSquadRowProps) {
  const { player, squads, isShaded, onPress } = props;
  const { role = '', short_name: name, team_logo: logo, total_points: points } = player;
  // A role without an entry gives undefined. The picture is then left out, but its 20-wide slot
  // remains, so the names stay in line.
  const rolePicture = cricketRolePictures[role];
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress(player)}
      style={({ pressed }) => [styles.row, isShaded && styles.shaded, pressed && styles.pressed]}
    >
      <TeamLogo uri={teamPicture(logo)} team={player.team_short_name} size={20} />
      <View style={styles.role}>
        {rolePicture !== undefined && (
          <Image source={rolePicture} accessibilityLabel={role} style={styles.role} />
        )}
      </View>
      <View style={styles.names}>
        <TextView smallBold truncate3>
          {name}
        </TextView>
        {!!squads && (
          <TextView fontSize={10} opacity={0.8} truncate2>
            {squads}
          </TextView>
        )}
      </View>
      <TextView style={styles.points}>{points}</TextView>
    </Pressable>
  );
});

/**
 * The row's array applies `shaded` and `pressed` after `row`, so the shading replaces the plain
 * background.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: palette.hairline,
    backgroundColor: palette.background,
  },
  shaded: { backgroundColor: palette.darkforeground },
  pressed: { opacity: 0.6 },
  role: { width: 20, height: 20 },
  names: { flex: 1, marginLeft: 4 },
  points: { ...tabular, fontFamily: bold, fontSize: 16 },
});
