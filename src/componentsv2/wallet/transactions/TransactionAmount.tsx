/*
 * Draws the right-hand side of a transaction: an optional small line with the calculation, the
 * amount itself, and a mark for some types. The texts come from transactionTexts; the code here
 * decides the colour, the font size and whether space is kept for a mark.
 */
import { StyleSheet, View } from 'react-native';

import type { Transaction } from '../../../core/records/wallet';
import { moneyMarks } from '../../../imagesv2/wallet/moneyMarks';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { outcomeColors, transactionAmount, transactionOutcome } from './transactionTexts';

interface TransactionAmountProps {
  transaction: Transaction;
  showsGst: boolean;
  isDetailed: boolean;
  /** White instead of the colour of the status. */
  isWhite?: boolean;
}

/** Longer amounts get a smaller font, so that the label fits. */
const LONG_TEXT_LENGTH = 15;

export function TransactionAmount(props: TransactionAmountProps) {
  const { transaction, isDetailed, isWhite } = props;
  const { text, parts } = transactionAmount(transaction, props);
  // With isWhite, or a status such as "Sign-up", there is no outcome and the colour stays
  // undefined: the text then keeps its default colour, and renderIcon falls back to the quiet one.
  const outcome = isWhite ? undefined : transactionOutcome(transaction);
  const color = outcome && outcomeColors[outcome];
  const icon = renderIcon(transaction, color);

  // In lists, the mark's box is rendered even without an icon, so that the amounts line up from
  // row to row; the details drop the empty box. A text of 16 characters or more gets size 14,
  // while "₹1,000 + ₹280" has 13 and keeps the normal size.
  return (
    <View style={styles.column}>
      {!!parts && (
        <TextView extraSmall opacity={0.6} style={[tabular, styles.parts]}>
          {parts}
        </TextView>
      )}
      <View style={styles.row}>
        <TextView
          h3
          align="right"
          lineHeight={20}
          fontSize={text.length > LONG_TEXT_LENGTH ? 14 : undefined}
          style={[tabular, styles.text, !!color && { color }]}
        >
          {text}
        </TextView>
        {(icon || !isDetailed) && <View style={styles.mark}>{icon}</View>}
      </View>
    </View>
  );
}

function renderIcon({ transaction_type: kind }: Transaction, color: string = palette.quiet) {
  const size = { width: 16, height: 16 };
  if (kind === 'PERQS_ADD' || kind === 'PERQS_REMOVE') {
    return <SvgDrawing svg={moneyMarks.glimmo} {...size} />;
  }
  if (kind === 'Deposited') return <SvgDrawing svg={moneyMarks.in} fill={color} {...size} />;
  if (kind === 'Withdrawal') return <SvgDrawing svg={moneyMarks.out} fill={color} {...size} />;
  return undefined;
}

const styles = StyleSheet.create({
  column: { flexShrink: 1, alignItems: 'flex-end' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flexShrink: 1 },
  parts: { marginRight: 20 },
  mark: { width: 16, height: 16 },
});
