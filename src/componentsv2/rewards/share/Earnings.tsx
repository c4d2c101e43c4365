import { StyleSheet, View } from 'react-native';

import { formatIndianCurrency } from '../../../core/format/currency';
import { Coin } from '../../../ui/game/Coin';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface EarningsProps {
  /** In rupees, from referrals. */
  cash: number;
  /** Undefined until loaded. */
  perq?: number;
}

export const Earnings = ({ cash, perq }: EarningsProps) => (
  <>
    <TextView extraSmallBold align="center" mt={12} mb={4} style={{ color: palette.yellow }}>
      earn upto ₹1000
    </TextView>
    <View style={styles.bar}>
      <TextView truncate opacity={0.8} style={styles.label}>
        Earnings
      </TextView>
      <Coin kind="cash" size={18} />
      <TextView smallBold style={tabular}>
        {formatIndianCurrency(cash)}
        <TextView opacity={0.6}>/1000</TextView>
      </TextView>
      <View style={styles.line} />
      <Coin size={18} />
      <TextView smallBold style={tabular}>
        {formatIndianCurrency(perq)}
      </TextView>
    </View>
  </>
);

const styles = StyleSheet.create({
  bar: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: palette.hairline,
    borderRadius: 20,
    backgroundColor: palette.card,
  },
  label: { flex: 1 },
  line: {
    width: 1,
    height: 16,
    marginHorizontal: 12,
    backgroundColor: 'rgba(255, 255, 255, 0.16)',
  },
});
