import { Image } from 'expo-image';
import { Pressable, StyleSheet } from 'react-native';

import { TextView } from '../../../ui/TextView';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface WinnersButtonProps {
  /** A number, or a percentage such as "60%". */
  count: string;
  onPress: () => void;
}

/** In points. Cards leave this room beside their text. */
export const getWinnersButtonWidth = (count: string): number => Math.max(44, 16 + count.length * 9);

export const WinnersButton = ({ count, onPress }: WinnersButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={`Winners: ${count}`}
    hitSlop={4}
    onPress={onPress}
    style={({ pressed }) => [
      styles.tile,
      { width: getWinnersButtonWidth(count) },
      pressed && styles.pressed,
    ]}
  >
    <Image source={require('../../../imagesv2/leagues/podium.svg')} style={styles.podium} />
    <TextView style={styles.count}>{count}</TextView>
  </Pressable>
);

const styles = StyleSheet.create({
  tile: {
    position: 'absolute',
    top: 12,
    right: 12,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: palette.emptyState,
  },
  podium: { width: 12, height: 12 },
  pressed: { backgroundColor: palette.primary },
  count: { ...tabular, fontFamily: bold, fontSize: 12, lineHeight: 16 },
});
