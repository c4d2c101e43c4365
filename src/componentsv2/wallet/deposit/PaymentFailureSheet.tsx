import { StyleSheet, View } from 'react-native';

import { formatIndianCurrency } from '../../../core/format/currency';
import { LottieLoader } from '../../../ui/animations/LottieLoader';
import { Button } from '../../../ui/Button';
import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { failureAnimation } from './failureAnimation';

interface PaymentFailureSheetProps {
  open: boolean;
  onClosed: () => void;
  /** Repeats the payment. */
  onFieldChange: () => void;
  amount: string | number;
}

export function PaymentFailureSheet(props: PaymentFailureSheetProps) {
  const { open, onClosed, onFieldChange, amount } = props;
  return (
    <Sheet
      isOpen={open}
      onClose={onClosed}
      noHandle
      radius={20}
      topImage={
        <View style={styles.burst}>
          <LottieLoader source={failureAnimation} />
        </View>
      }
    >
      <View style={styles.content}>
        <TextView fontSize={16} lineHeight={24} align="center">
          Payment not completed. If money was debited, please wait before you pay again.
        </TextView>
        <TextView h1 fontSize={28} align="center" style={styles.amount}>
          Rs: {formatIndianCurrency(amount)}
        </TextView>
        <View style={styles.buttons}>
          <Button quaternary style={styles.button} label="CANCEL" onPress={onClosed} />
          <Button
            primary
            style={styles.button}
            label="TRY AGAIN"
            onPress={() => {
              onClosed();
              onFieldChange();
            }}
          />
        </View>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  burst: { width: 70, height: 70 },
  content: { padding: 16, paddingTop: 52 },
  amount: { paddingVertical: 24, color: palette.secondary, ...tabular },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1, paddingHorizontal: 8 },
});
