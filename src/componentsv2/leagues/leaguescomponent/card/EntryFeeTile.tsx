import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import { TextView } from '../../../../ui/TextView';
import { bold, tabular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';
import { useEntryPrice } from './useEntryPrice';

interface EntryFeeTileProps {
  league: League;
  /** By default, the code that the user has applied. */
  promocode?: PromoCodeEntry;
  /** Without it, the tile only shows the price. */
  onPress?: () => void;
  hasCaption?: boolean;
}

export function EntryFeeTile(props: EntryFeeTileProps) {
  const { league, promocode, onPress, hasCaption = true } = props;
  const { price, fullPrice } = useEntryPrice(league, promocode);
  const [isPressed, setPressed] = useState(false);
  return (
    <Pressable
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      onPress={onPress}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      style={[styles.tile, onPress ? styles.button : styles.plain, isPressed && styles.pressed]}
    >
      {hasCaption && <TextView style={styles.caption}>Join</TextView>}
      {!!fullPrice && (
        <TextView strikethrough style={styles.old}>
          {fullPrice}
        </TextView>
      )}
      <TextView style={fullPrice ? styles.reduced : styles.price}>{price}</TextView>
    </Pressable>
  );
}

const price = { ...tabular, fontFamily: bold, lineHeight: 18 } as const;

const styles = StyleSheet.create({
  tile: {
    minWidth: 68,
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    // Leaves room for the crossed-out price, so that it does not make the card higher.
    paddingVertical: 2,
    paddingHorizontal: 8,
  },
  button: { borderRadius: 8, backgroundColor: palette.emptyState },
  plain: { borderLeftWidth: 1, borderLeftColor: palette.hairline },
  pressed: { backgroundColor: palette.primary },
  caption: { marginBottom: 1, fontSize: 12, lineHeight: 14, color: 'rgba(255, 255, 255, 0.8)' },
  old: { ...tabular, fontSize: 12, lineHeight: 14, color: palette.quiet },
  price,
  reduced: { ...price, color: palette.secondary },
});
