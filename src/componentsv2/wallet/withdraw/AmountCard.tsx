import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { formatIndianCurrency } from '../../../core/format/currency';
import type { Limits } from '../../../core/money/payoutLimits';
import { LiveRegion } from '../../../ui/LiveRegion';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface AmountCardProps {
  amount: string;
  limits: Limits;
  /** Why the amount cannot be withdrawn. */
  error?: string;
  /** True while the keypad is open. */
  isActive: boolean;
  disabled: boolean;
  onPress: () => void;
  /** Shown below, unless the amount is wrong. */
  children: ReactNode;
}

export function AmountCard(props: AmountCardProps) {
  const { amount, limits, error, isActive } = props;
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={styles.wide}>
          <TextView extraSmall opacity={0.8}>
            Enter amount:
          </TextView>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`Amount, ₹${amount || 0}`}
            accessibilityLiveRegion="polite"
            disabled={props.disabled}
            onPress={props.onPress}
            style={styles.field}
          >
            <TextView h1 opacity={0.6}>
              ₹
            </TextView>
            <TextView h1 fontSize={32} opacity={amount ? 1 : 0.4} style={tabular}>
              {amount ? formatIndianCurrency(amount) : '0'}
            </TextView>
            {isActive && <View style={styles.caret} />}
          </Pressable>
          <TextView extraSmall>
            {'Unutilized + Winnings:  '}
            <TextView extraSmallBold style={tabular}>
              {formatIndianCurrency(limits.available, true)}
            </TextView>
          </TextView>
          <LiveRegion>
            {!!error && (
              <TextView extraSmall mt={4} style={styles.red}>
                {error}
              </TextView>
            )}
          </LiveRegion>
          <TextView extraSmall mt={4} style={styles.yellow}>
            You can also withdraw unutilized money.
          </TextView>
        </View>
        <Image
          source={require('../../../imagesv2/wallet/withdraw.svg')}
          contentFit="contain"
          style={styles.picture}
        />
      </View>
      {!error && props.children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: palette.divider,
    borderRadius: 12,
    backgroundColor: palette.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12 },
  wide: { flex: 1 },
  field: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 4 },
  caret: { width: 2, height: 32, backgroundColor: '#8AA8FF' },
  picture: { width: 80, height: 80 },
  yellow: { color: palette.yellow },
  red: { color: palette.red },
});
