import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { formatIndianCurrency, shortIndianCurrency } from '../../../core/format/currency';
import type { PromoCodeEntry } from '../../../core/records/offers';
import { feeIcons } from '../../../imagesv2/joinleague/feeIcons';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { arrowIcons, icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

interface EntryFeeCardProps {
  /** The part of the fee that each balance should pay. It may be more than the balance. */
  bonus: number;
  unutilized: number;
  withdrawal: number;
  availableBonusAmount?: number;
  availableUnutilizedAmount?: number;
  availableWithdrawalAmount?: number;
  appliedPromoCode: PromoCodeEntry;
  /** Opens the list of codes, or removes the applied code. */
  applyPromoCodePressed: () => void;
  isRemovingCode?: boolean;
}

const toWalletPart = (name: string, colour: string, share: number, available = 0) => ({
  name,
  colour,
  share,
  available,
  paid: Math.max(0, Math.min(share, available)),
});

export function EntryFeeCard(props: EntryFeeCardProps) {
  const { appliedPromoCode: code, applyPromoCodePressed } = props;
  const parts = [
    toWalletPart('Bonus', palette.yellow, props.bonus, props.availableBonusAmount),
    toWalletPart('Unutilized', '#8AA8FF', props.unutilized, props.availableUnutilizedAmount),
    toWalletPart(
      'Withdrawal',
      palette.secondary,
      props.withdrawal,
      props.availableWithdrawalAmount,
    ),
  ];
  const hasLongAmount = parts.some(({ paid }) => formatIndianCurrency(paid).length > 6);
  const missing = parts.reduce((sum, { share, paid }) => sum + share - paid, 0);
  return (
    <View style={styles.card}>
      <View style={styles.shares}>
        <View style={styles.bar}>
          {parts.map(({ name, colour, paid }) => (
            <Animated.View
              key={name}
              style={[styles.piece, widthTransition, { flexGrow: paid, backgroundColor: colour }]}
            />
          ))}
          <View style={[styles.piece, { flexGrow: missing }]} />
        </View>
        <View style={styles.row}>
          {parts.map(({ name, colour, available, paid }) => (
            <View
              key={name}
              accessible
              accessibilityLabel={`${name} balance ${formatIndianCurrency(available, true)}, pays ${formatIndianCurrency(paid, true)}`}
              style={styles.part}
            >
              <View style={styles.name}>
                <View style={[styles.dot, { backgroundColor: colour }]} />
                <TextView extraSmall opacity={0.8}>
                  {name}
                </TextView>
              </View>
              <TextView extraSmall opacity={0.8} ml={12} style={tabular}>
                {shortIndianCurrency(available, true)}
              </TextView>
              <TextView
                h2
                ml={12}
                fontSize={hasLongAmount ? 14 : undefined}
                numberOfLines={1}
                adjustsFontSizeToFit
                style={[tabular, styles.share]}
              >
                {paid > 0 ? `-${formatIndianCurrency(paid, true)}` : '₹0'}
              </TextView>
            </View>
          ))}
        </View>
      </View>
      {code.id === undefined ? (
        <Pressable
          accessibilityRole="button"
          onPress={applyPromoCodePressed}
          style={({ pressed }) => [styles.promo, pressed && styles.pressed]}
        >
          <Icon name={feeIcons.promoCode} width={20} height={20} />
          <TextView small style={styles.wide}>
            Have a promo code?
          </TextView>
          <Icon name={arrowIcons.arrowRight} width={20} height={20} />
        </Pressable>
      ) : (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Remove promo code ${code.promo_code}`}
          disabled={props.isRemovingCode}
          onPress={applyPromoCodePressed}
          style={({ pressed }) => [styles.promo, pressed && styles.pressed]}
        >
          <Icon name={feeIcons.appliedCode} width={20} height={20} />
          <View style={styles.wide}>
            <TextView smallBold truncate style={styles.code}>
              {code.promo_code}
            </TextView>
            <TextView extraSmall truncate opacity={0.8}>
              {code.description}
            </TextView>
          </View>
          {props.isRemovingCode ? (
            <ActivityIndicator color="white" />
          ) : (
            <Icon name={icons.close} width={14} height={14} />
          )}
        </Pressable>
      )}
    </View>
  );
}

const widthTransition = { transitionProperty: 'flexGrow', transitionDuration: 200 } as const;

const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: palette.divider,
    borderRadius: 12,
    backgroundColor: palette.card,
  },
  shares: { gap: 10, padding: 12 },
  bar: {
    height: 4,
    flexDirection: 'row',
    overflow: 'hidden',
    borderRadius: 2,
    backgroundColor: palette.emptyState,
  },
  piece: { flexBasis: 0 },
  row: { flexDirection: 'row' },
  part: { flex: 1, paddingRight: 4 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  share: { marginTop: 2 },
  promo: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    backgroundColor: palette.lightforeground,
  },
  pressed: { backgroundColor: palette.emptyState },
  wide: { flex: 1 },
  code: { color: palette.yellow },
});
