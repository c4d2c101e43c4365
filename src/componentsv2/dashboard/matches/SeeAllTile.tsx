/*
 * Draws the tile that ends a row of match cards and calls onPress one animation frame after the
 * tap.
 */
import { Pressable, StyleSheet } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { arrowIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

/**
 * The delay means that onPress may run after the tile has been unmounted, so the callback
 * shouldn't rely on it still being there.
 */
export const SeeAllTile = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    // Shows the pressed style first, since opening the next screen blocks the JavaScript thread.
    onPress={() => requestAnimationFrame(onPress)}
    style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
  >
    <Icon name={arrowIcons.arrowRight} width={24} height={24} />
    <TextView extraSmallBold>See all</TextView>
  </Pressable>
);

/**
 * The pressed style follows the tile's in the array above, so its background replaces the normal
 * one.
 */
const styles = StyleSheet.create({
  tile: {
    width: 72,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 12,
    backgroundColor: palette.lightforeground,
  },
  pressed: { backgroundColor: palette.emptyState },
});
