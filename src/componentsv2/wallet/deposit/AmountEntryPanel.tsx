import { Image } from 'expo-image';
import { useEffect } from 'react';
import { PixelRatio, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';

import { formatIndianCurrency } from '../../../core/format/currency';
import type { DepositOffer } from '../../../core/records/offers';
import { device } from '../../../platform/device';
import { LottieLoader } from '../../../ui/animations/LottieLoader';
import { prefersReducedMotion } from '../../../ui/animations/prefersReducedMotion';
import { LiveRegion } from '../../../ui/LiveRegion';
import { LoadingText } from '../../../ui/LoadingText';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { confettiAnimation } from './confettiAnimation';
import { getDepositTier, getLimitError, type DepositAmount } from './depositAmount';
import { DepositAmountChip } from './DepositAmountChip';
import { depositChoices, getDepositBonus } from './depositChoices';

interface AmountEntryPanelProps {
  amount: DepositAmount;
  /** The GST on top of the amount. Undefined if deposits are not taxed. */
  twentyEightPercentTax?: number;
  /** Reserves space for the tax, even if there is none. */
  hasTaxSpace: boolean;
  depositOffers?: readonly DepositOffer[];
  /** True while the shown tax or bonus may be outdated. */
  isLoading: boolean;
  handleAddMoney: (amount: number) => void;
  onTaxPolicy: () => void;
  /** True on small screens, which need smaller spaces. */
  isCompact: boolean;
  /** True on very small screens, which also omit the hints. */
  isVeryCompact: boolean;
  /** True if there is enough space for the illustration. */
  hasPicture: boolean;
}

const poses: readonly number[] = [
  require('../../../imagesv2/wallet/pose-00.svg'),
  require('../../../imagesv2/wallet/pose-01.svg'),
  require('../../../imagesv2/wallet/pose-02.svg'),
  require('../../../imagesv2/wallet/pose-03.svg'),
  require('../../../imagesv2/wallet/pose-04.svg'),
  require('../../../imagesv2/wallet/pose-05.svg'),
  require('../../../imagesv2/wallet/pose-06.svg'),
];
const amountFontSize = palette.windowWidth / PixelRatio.get() > 120 ? 36 : 24;

export function AmountEntryPanel(props: AmountEntryPanelProps) {
  const {
    amount,
    twentyEightPercentTax: tax,
    depositOffers = [],
    handleAddMoney,
    isCompact,
    isVeryCompact,
    isLoading,
  } = props;
  const { caption, pose } = getDepositTier(amount);
  const bonus = isLoading ? undefined : getDepositBonus(depositOffers, amount);
  const error = getLimitError(amount);

  useEffect(() => {
    if (!bonus) return;
    const timer = setTimeout(() => device.vibrate(100), 100);
    return () => clearTimeout(timer);
  }, [amount, bonus]);

  return (
    <View style={[styles.panel, isCompact && styles.tightPanel]}>
      <View style={styles.scene}>
        {props.hasPicture && (
          <View style={styles.picture}>
            <Animated.View
              key={pose}
              entering={ZoomIn.duration(200)}
              style={StyleSheet.absoluteFill}
            >
              <Image source={poses[pose]} contentFit="contain" style={StyleSheet.absoluteFill} />
            </Animated.View>
            <View style={styles.badge}>
              <TextView extraSmallBold style={styles.badgeText}>
                {caption}
              </TextView>
            </View>
          </View>
        )}
      </View>
      {!isVeryCompact && (
        <TextView small align="center" opacity={0.8} lineHeight={20}>
          Enter amount
        </TextView>
      )}
      <View
        accessible
        accessibilityLabel={formatIndianCurrency(amount, true)}
        accessibilityLiveRegion="polite"
        style={styles.field}
      >
        <TextView h1 fontSize={24} opacity={0.6}>
          ₹
        </TextView>
        <TextView
          h1
          fontSize={amountFontSize}
          opacity={amount === 0 ? 0.4 : 1}
          style={tabular}
          testID="amount"
        >
          {formatIndianCurrency(amount)}
        </TextView>
        <View style={styles.caret} />
      </View>
      <LiveRegion style={styles.message}>
        {!!bonus && !prefersReducedMotion() && (
          <View key={amount} style={styles.confetti}>
            <LottieLoader source={confettiAnimation} />
          </View>
        )}
        {isLoading && !error ? (
          <LoadingText contentName="Deposit details" extraSmall />
        ) : (
          <TextView smallBold style={[tabular, bonus ? styles.bonus : styles.fault]}>
            {bonus ? `You will get ₹${bonus} as bonus` : error}
          </TextView>
        )}
      </LiveRegion>
      {tax === undefined ? (
        props.hasTaxSpace && <View style={styles.tax} />
      ) : (
        <TouchableOpacity
          accessibilityRole="link"
          onPress={props.onTaxPolicy}
          hitSlop={6}
          style={styles.tax}
        >
          {!amount ? (
            <TextView extraSmall underline style={styles.taxText}>
              Check new tax (GST) policy. Effective from Oct 1st
            </TextView>
          ) : (
            <TextView extraSmall style={[styles.taxText, tabular]}>
              28% GST for (₹{formatIndianCurrency(amount)}) is ₹{formatIndianCurrency(tax)}{' '}
              <TextView extraSmall underline style={styles.taxText}>
                Know more
              </TextView>
            </TextView>
          )}
        </TouchableOpacity>
      )}
      {!isVeryCompact && (
        <TextView
          extraSmall
          align="center"
          opacity={0.6}
          style={[styles.choose, isCompact && styles.near]}
        >
          or select one from below
        </TextView>
      )}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={[styles.strip, isCompact && styles.lowStrip]}
        contentContainerStyle={styles.chips}
      >
        {depositChoices(depositOffers).map((choice, index) => (
          <DepositAmountChip
            key={index}
            {...choice}
            inputValue={amount}
            handleAddMoney={handleAddMoney}
            shimmerAnimation={index < depositOffers.length}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexGrow: 1, paddingBottom: 16 },
  tightPanel: { paddingBottom: 8 },
  scene: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { flex: 1, maxHeight: 190, aspectRatio: 260 / 144, marginTop: 8, marginBottom: 4 },
  badge: {
    position: 'absolute',
    top: 0,
    left: '70%',
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 4,
    backgroundColor: 'white',
    transform: [{ rotate: '-10deg' }],
  },
  badgeText: { color: palette.ink },
  field: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  caret: { width: 2, height: 36, borderRadius: 1, backgroundColor: '#8aa8ff' },
  message: { height: 24, alignItems: 'center', justifyContent: 'center' },
  confetti: {
    position: 'absolute',
    bottom: -20,
    width: 390,
    height: 140,
    pointerEvents: 'none',
  },
  bonus: { color: '#00BA68' },
  fault: { color: '#ef6d6d' },
  tax: { height: 32, alignItems: 'center', justifyContent: 'center' },
  taxText: { color: '#FEED01' },
  choose: { marginTop: 12, marginBottom: 8 },
  near: { marginTop: 4 },
  strip: { flexGrow: 0, height: 60 },
  lowStrip: { height: 48 },
  chips: { gap: 8, paddingHorizontal: 16 },
});
