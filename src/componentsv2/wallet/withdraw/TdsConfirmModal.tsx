import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import { formatIndianCurrency } from '../../../core/format/currency';
import { Button } from '../../../ui/Button';
import { Backdrop } from '../../../ui/overlays/Backdrop';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface TdsConfirmModalProps {
  amount: string;
  deduction: number;
  goBack: () => void;
  proceed: () => void;
}

export function TdsConfirmModal({ amount, deduction, goBack, proceed }: TdsConfirmModalProps) {
  const net = formatIndianCurrency(Number(amount) - deduction, true);
  const rows = [
    ['Withdrawal Amount', formatIndianCurrency(amount, true)],
    ['TDS Deduction', `-${formatIndianCurrency(deduction, true)}`],
    ['Withdrawal money after TDS', net],
  ] as const;
  return (
    <Backdrop onBack={goBack}>
      <Animated.View entering={FadeIn.duration(300)} style={styles.card}>
        <TextView extraSmall opacity={0.8}>
          Withdrawal money after TDS
        </TextView>
        <TextView smallBold fontSize={42} style={[tabular, styles.green]}>
          {net}
        </TextView>
        <View style={styles.table}>
          {rows.map(([label, value], place) => (
            <View key={label} style={[styles.row, place === 2 && styles.rule]}>
              <TextView small style={styles.wide}>
                {label}
              </TextView>
              <TextView smallBold style={tabular}>
                {value}
              </TextView>
            </View>
          ))}
        </View>
        <View style={styles.buttons}>
          <Button quaternary width="48%" label="GO BACK" fontSize={14} onPress={goBack} />
          <Button primary width="48%" label="PROCEED" fontSize={14} onPress={proceed} />
        </View>
      </Animated.View>
    </Backdrop>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 16,
    backgroundColor: palette.modalBackground,
  },
  green: { color: palette.secondary },
  table: {
    alignSelf: 'stretch',
    borderWidth: 1,
    borderColor: palette.divider,
    borderRadius: 12,
  },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  rule: { borderTopWidth: 1, borderTopColor: palette.divider },
  wide: { flex: 1 },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between' },
});
