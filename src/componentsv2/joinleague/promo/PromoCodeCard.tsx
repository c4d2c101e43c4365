/*
 * Draws a promo code as a ticket with a coloured strip, its details, a countdown and a line for
 * its state. The parent owns the selection: a tap only reports the code through
 * `promoCodeApplied`, and the flags come back as props. Whether uses are left is worked out here
 * and overrides those flags. The measured height of the card feeds back into the layout of the
 * turned code on the strip.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { isBright } from '../../../core/isBright';
import { hasUsesLeft } from '../../../core/leagues/promoCodes';
import type { PromoCodeEntry } from '../../../core/records/offers';
import { DashedLine } from '../../../ui/DashedLine';
import { CountDown } from '../../../ui/game/CountDown';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { bold, regular } from '../../../ui/theme/fonts';
import { miscIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

interface PromoCodeCardProps {
  promocode: PromoCodeEntry;
  /** True if the code cannot be used for the league. */
  disabled?: boolean;
  /**
   * Ignored, like `isSelected`, once the code has no uses left.
   */
  isApplied?: boolean;
  isSelected?: boolean;
  /** Called when the user selects the code. It is not applied yet. */
  promoCodeApplied?: (code: string) => void;
}

/**
 * Also places the notches, which are centred on the right edge of the strip.
 */
const STRIP_WIDTH = 34;
/** In points. The diameter of the two notches that make the card look like a ticket. */
const NOTCH_SIZE = 14;

export function PromoCodeCard(props: PromoCodeCardProps) {
  const { promocode, disabled, promoCodeApplied } = props;
  // A used code cannot be tapped and reads "Used", even if the parent still passes it as selected
  // or applied.
  const isUsed = !hasUsesLeft(promocode);
  const isApplied = props.isApplied && !isUsed;
  const isSelected = props.isSelected && !isUsed;
  const { promo_code: code = '', data = {}, expiry_date: expiry } = promocode;
  // `||` also replaces an empty colour, which `??` would let through.
  const colour = data.color || '#5956D6';
  // The code is rotated by 90 degrees, so the width of its box has to match the height of the
  // card. It is 0 until the first layout reports the real value.
  const [height, setHeight] = useState(0);
  // "Selected" wins if both flags are set. The label below shows "Used" before it looks at this
  // text.
  const choiceText = isSelected ? 'Selected' : isApplied ? 'Applied' : 'Select Coupon';

  // An applied card ignores taps, but a selected one still reports its code again. Disabled cards
  // are faint, show the default gift picture and have no line for the choice. The full-size ground
  // repeats the strip's colour at an opacity of 0.3, which tints the whole card.
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={isSelected}
      accessibilityLabel={`${code}, ${data.title ?? code}`}
      disabled={disabled || isApplied || isUsed}
      onPress={() => promoCodeApplied?.(code)}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={({ pressed }) => [styles.card, disabled && styles.faint, pressed && styles.pressed]}
    >
      <View style={[StyleSheet.absoluteFill, styles.ground, { backgroundColor: colour }]} />
      <View style={[styles.strip, { backgroundColor: colour }]}>
        <View style={[styles.turned, { width: height }]}>
          <TextView
            extraSmallBold
            numberOfLines={1}
            align="center"
            // Disabled cards are translucent, so their colour is always dark.
            style={[styles.code, !disabled && isBright(colour) && styles.dark]}
          >
            {code}
          </TextView>
        </View>
      </View>
      <View style={styles.wide}>
        <View style={styles.row}>
          <View style={styles.texts}>
            <TextView smallBold>{data.title ?? code}</TextView>
            <TextView extraSmall opacity={0.8} lineHeight={16}>
              {data.details}
            </TextView>
            <CountDown callFromComponent="promoCode" matchDate={expiry} style={countDownStyles} />
          </View>
          <Image
            source={
              (!disabled && data.image) || require('../../../imagesv2/leagues/offers_gift.svg')
            }
            contentFit="contain"
            style={styles.gift}
          />
        </View>
        {!disabled && (
          <View style={styles.choice}>
            <DashedLine style={styles.line} />
            {isSelected && (
              <Icon
                name={miscIcons.tickWhite}
                width={20}
                height={20}
                fillColor={palette.secondary}
              />
            )}
            <TextView smallBold style={(isSelected || isApplied) && styles.green}>
              {isUsed ? 'Used' : choiceText}
            </TextView>
          </View>
        )}
      </View>
      <View style={[styles.notch, { top: -NOTCH_SIZE / 2 }]} />
      <View style={[styles.notch, { bottom: -NOTCH_SIZE / 2 }]} />
    </Pressable>
  );
}

/**
 * Kept outside the component so that `CountDown` gets the same object on every render.
 */
const countDownStyles = {
  expires: { fontFamily: regular, fontSize: 12 },
  time: { fontFamily: bold, fontSize: 12 },
};

/**
 * The notches are circles in the colour of the screen behind the card. With a strip of 34 and a
 * size of 14, they start at 27 and reach 7 points beyond the top and bottom edges, where
 * `overflow: 'hidden'` cuts them into half circles. They come last in the card so that they cover
 * the strip and the ground.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: palette.card,
  },
  faint: { opacity: 0.3 },
  pressed: { opacity: 0.8 },
  ground: { opacity: 0.3 },
  strip: { width: STRIP_WIDTH, alignItems: 'center', justifyContent: 'center' },
  turned: { transform: [{ rotate: '-90deg' }], paddingHorizontal: 8 },
  code: { letterSpacing: 1 },
  dark: { color: palette.ink },
  wide: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, padding: 12 },
  texts: { flex: 1, gap: 4 },
  gift: { width: 44, height: 44 },
  choice: {
    height: 40,
    flexDirection: 'row',
    gap: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  line: { position: 'absolute', top: 0, left: 0, right: 0 },
  notch: {
    position: 'absolute',
    left: STRIP_WIDTH - NOTCH_SIZE / 2,
    width: NOTCH_SIZE,
    height: NOTCH_SIZE,
    borderRadius: NOTCH_SIZE / 2,
    backgroundColor: palette.background,
  },
  green: { color: palette.secondary },
});
