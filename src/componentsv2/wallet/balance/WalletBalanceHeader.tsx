import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import { formatIndianCurrency } from '../../../core/format/currency';
import { roundToPaise } from '../../../core/format/rupees';
import { orZero } from '../../../core/lists';
import type { WalletBalance } from '../../../core/records/wallet';
import { Button } from '../../../ui/Button';
import { useInsets } from '../../../ui/hooks/useInsets';
import { useTimedFlag } from '../../../ui/hooks/useTimedFlag';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { TalkBubble } from '../../../ui/tour/TalkBubble';
import { balanceColour } from './balanceColour';

interface WalletBalanceHeaderProps {
  wallet: Partial<WalletBalance>;
  addMoney: () => void;
  /** Explains the pending tax. */
  tdsAction: () => void;
  pendingDeduction?: number;
  /** Shows the handle of a sheet. */
  barVisible?: boolean;
}

/** Unknown amounts are shown as "–", not as 0. */
const formatAmount = (
  amount?: number | string,
  format = (value: number) => formatIndianCurrency(value),
) => (amount === undefined ? '–' : `₹${format(roundToPaise(orZero(amount)))}`);

/** Long amounts get a smaller font, so that they fit beside the button. */
const getTotalFontSize = (text: string) => {
  if (text.length > 13) return 20;
  return text.length > 10 || palette.windowWidth < 380 ? 24 : 32;
};
const getPartFontSize = (longest: number) => {
  if (longest < 10) return 16;
  if (longest < 13) return 14;
  return longest < 16 ? 12 : 11;
};

export function WalletBalanceHeader(props: WalletBalanceHeaderProps) {
  const { wallet, addMoney, tdsAction, pendingDeduction, barVisible } = props;
  const { bottom } = useInsets();
  const tooltip = useTimedFlag(5000);

  const total = formatAmount(wallet.total_amount);
  const deposits = formatAmount(wallet.unutilized_amount);
  const winnings = formatAmount(wallet.withdrawal_amount);
  const bonus = formatAmount(wallet.bonus_amount, String);
  const size = getPartFontSize(Math.max(deposits.length, winnings.length, bonus.length));
  return (
    <View style={[styles.panel, barVisible && styles.low]}>
      {barVisible && <View style={styles.grab} />}
      <View style={styles.row}>
        <View style={styles.total}>
          <TextView extraSmall opacity={0.8}>
            Your Balance
          </TextView>
          <TextView
            smallBold
            fontSize={getTotalFontSize(total)}
            numberOfLines={1}
            adjustsFontSizeToFit
            style={tabular}
          >
            {total}
          </TextView>
        </View>
        <Button
          tertiary
          height={44}
          style={styles.add}
          label="+ADD MONEY"
          fontSize={14}
          onPress={addMoney}
        />
      </View>
      <View style={styles.parts}>
        <Part name="Deposits" amount={deposits} size={size} />
        <TextView opacity={0.6}>+</TextView>
        <Part name="Winnings" amount={winnings} size={size} />
        <TextView opacity={0.6}>+</TextView>
        <Pressable
          accessibilityRole="button"
          accessibilityHint="Shows when your bonus expires"
          onPress={tooltip.isOn ? tooltip.end : tooltip.begin}
          style={styles.part}
        >
          {tooltip.isOn && (
            <TalkBubble
              text="Unused bonus will expire after 90 days."
              placement="bottom"
              width={120}
              style={styles.bubble}
            />
          )}
          <View style={styles.name}>
            <TextView extraSmall>Bonus</TextView>
            <Icon name={icons.infoIcon} width={16} height={16} />
          </View>
          <Amount amount={bonus} size={size} />
        </Pressable>
      </View>
      {!!pendingDeduction && (
        <Pressable
          accessibilityRole="link"
          hitSlop={6}
          onPress={tdsAction}
          // Hidden until the user drags the sheet up. Otherwise, half of it would be visible.
          style={[styles.tax, barVisible && { marginTop: 12 + bottom }]}
        >
          <Image
            source={require('../../../imagesv2/wallet/tax.svg')}
            contentFit="contain"
            style={styles.picture}
          />
          <TextView fontSize={16} underline style={styles.yellow}>
            {'See your current Tax liability ->'}
          </TextView>
        </Pressable>
      )}
    </View>
  );
}

interface AmountProps {
  amount: string;
  size: number;
}

const Part = ({ name, ...amount }: AmountProps & { name: string }) => (
  <View style={styles.part}>
    <View style={styles.name}>
      <TextView extraSmall>{name}</TextView>
    </View>
    <Amount {...amount} />
  </View>
);

const Amount = ({ amount, size }: AmountProps) => (
  <TextView smallBold fontSize={size} numberOfLines={1} adjustsFontSizeToFit style={tabular}>
    {amount}
  </TextView>
);

const styles = StyleSheet.create({
  panel: {
    zIndex: 1,
    gap: 16,
    padding: 16,
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
    backgroundColor: balanceColour,
  },
  low: { gap: 8, paddingTop: 8, paddingBottom: 10 },
  grab: {
    alignSelf: 'center',
    width: 50,
    height: 2,
    borderRadius: 1,
    backgroundColor: 'rgba(255, 255, 255, 0.5)',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  total: { flex: 1 },
  add: { paddingHorizontal: 16 },
  parts: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 6,
    paddingHorizontal: 8,
    borderRadius: 12,
    backgroundColor: 'rgba(0, 0, 40, 0.25)',
  },
  part: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center', gap: 4 },
  name: { height: 16, flexDirection: 'row', alignItems: 'center', gap: 4 },
  bubble: { position: 'absolute', bottom: 54 },
  tax: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  picture: { width: 25, height: 25 },
  yellow: { color: palette.yellow },
});
