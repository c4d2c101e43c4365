import { StyleSheet, View } from 'react-native';

import type { Transaction } from '../../../core/records/wallet';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { paymentMode } from './paymentMode';

/** The ID is never truncated, since support asks for it. */
export function TransactionIdRow({ transaction }: { transaction: Transaction }) {
  const mode = paymentMode(transaction);
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <TextView extraSmall opacity={0.6}>
          Transaction ID
        </TextView>
        <TextView small selectable style={tabular}>
          {transaction.transaction_id}
        </TextView>
      </View>
      {mode && (
        <View style={[styles.half, styles.wider]}>
          <TextView extraSmall opacity={0.6}>
            Mode of payment
          </TextView>
          <View style={styles.mode}>
            <SvgDrawing svg={mode.logo} width={14} height={14} style={{ flexShrink: 0 }} />
            <TextView
              small
              fontSize={mode.name.length > 14 ? 11 : undefined}
              numberOfLines={1}
              adjustsFontSizeToFit
              style={styles.name}
            >
              {mode.name}
            </TextView>
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    borderTopWidth: 1,
    borderTopColor: palette.hairline,
  },
  half: { flex: 1, gap: 4 },
  // Payment gateways send the reason of a failure as one long word.
  wider: { flex: 1.2 },
  mode: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1 },
});
