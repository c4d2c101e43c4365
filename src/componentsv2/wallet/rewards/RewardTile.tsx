/*
 * Draws one tile of the rewards grid: a picture with an optional heading beside it, then a label,
 * a lock text and a date, where given. Whether onPressCard is passed decides if the tile acts as a
 * button and how its lock text is coloured.
 */
import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface RewardTileProps {
  /**
   * The number that require returns for a bundled image, not a URL.
   */
  image: number;
  heading?: string;
  label?: string;
  /** What the user needs to unlock the reward. */
  lock?: string;
  date?: string;
  /**
   * Without it the tile is disabled and has no button role.
   */
  onPressCard?: () => void;
}

/**
 * The texts are tested with !! so that an empty string becomes false and renders nothing, instead
 * of ending up as bare text inside a View.
 */
export const RewardTile = ({ image, heading, label, lock, date, onPressCard }: RewardTileProps) => (
  <Pressable
    accessibilityRole={onPressCard && 'button'}
    disabled={!onPressCard}
    onPress={onPressCard}
    style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
  >
    <View style={styles.head}>
      <Image source={image} contentFit="contain" style={styles.picture} />
      {!!heading && (
        <TextView smallBold fontSize={13} truncate style={tabular}>
          {heading}
        </TextView>
      )}
    </View>
    {!!label && (
      <TextView extraSmall truncate opacity={0.6} align="center">
        {label}
      </TextView>
    )}
    {!!lock && (
      <TextView fontSize={10} numberOfLines={1} style={[styles.lock, !onPressCard && styles.fact]}>
        {lock}
      </TextView>
    )}
    {!!date && (
      <TextView fontSize={10} opacity={0.8}>
        {date}
      </TextView>
    )}
  </Pressable>
);

/**
 * Two tiles of 48% fit side by side in a wrapping row. The style fact comes after lock in the
 * style array, so it replaces the solid red with a faint one when the tile cannot be pressed.
 */
const styles = StyleSheet.create({
  tile: {
    width: '48%',
    height: 90,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 2,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: palette.divider,
    borderRadius: 12,
    backgroundColor: palette.card,
  },
  pressed: { backgroundColor: palette.emptyState },
  head: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  picture: { width: 32, height: 22 },
  lock: {
    overflow: 'hidden',
    paddingVertical: 2,
    paddingHorizontal: 4,
    borderRadius: 4,
    backgroundColor: palette.red,
    color: palette.ink,
  },
  fact: { backgroundColor: 'rgba(249, 110, 110, 0.2)', color: palette.red },
});
