import { Image } from 'expo-image';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { isBright } from '../../../core/isBright';
import type { Club } from '../../../core/records/social';
import { hexagon } from '../../../ui/game/ClubEmblem';
import { TextView } from '../../../ui/TextView';
import { bold } from '../../../ui/theme/fonts';
import { levelColor } from '../../../ui/theme/levelColors';
import { palette } from '../../../ui/theme/palette';

interface ClubWallTileProps {
  club: Club;
  onPress: (club: Club) => void;
}

/** Covers the corners of the picture, which is faster than clipping it. */
const corners = `M0 0H80V106H0Z ${hexagon}`;

export const ClubWallTile = memo(function ClubWallTile({ club, onPress }: ClubWallTileProps) {
  const color = levelColor(club.admin_level);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={club.club_name}
      onPress={() => onPress(club)}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      {!!club.dp && <Image source={club.dp} recyclingKey={club.dp} style={styles.picture} />}
      <View style={StyleSheet.absoluteFill}>
        <Svg width={80} height={106} viewBox="0 0 80 106">
          <Path d={corners} fill={palette.card} fillRule="evenodd" />
          <Path d={hexagon} fill="none" stroke={color} strokeWidth={1.6} strokeLinejoin="round" />
        </Svg>
      </View>
      <View style={[styles.band, { backgroundColor: color }]}>
        <TextView truncate align="center" style={[styles.name, isBright(color) && styles.dark]}>
          {club.club_name}
        </TextView>
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  tile: {
    width: 80,
    height: 106,
    marginHorizontal: 4,
    marginBottom: 16,
    backgroundColor: palette.darkforeground,
  },
  pressed: { opacity: 0.7 },
  picture: { position: 'absolute', top: 1, left: 1, width: 78, height: 104 },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 30,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 3,
  },
  name: { fontFamily: bold, fontSize: 10, lineHeight: 18 },
  dark: { color: palette.ink },
});
