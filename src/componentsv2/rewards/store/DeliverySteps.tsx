import { StyleSheet, View } from 'react-native';

import { formatOrdinalDate } from '../../../core/format/formatOrdinalDate';
import type { DeliveryStep } from '../../../core/records/social';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

export const DeliverySteps = ({ steps }: { steps: readonly DeliveryStep[] }) =>
  steps.map(({ name, time, completed }, index) => {
    const isLast = index === steps.length - 1;
    const colour = { backgroundColor: completed ? palette.buttonGreen : '#485d87' };
    return (
      <View key={index} style={[styles.step, !isLast && styles.high]}>
        <View style={styles.track}>
          <View style={[styles.dot, colour]} />
          {!isLast && <View style={[styles.line, colour]} />}
        </View>
        <View style={styles.texts}>
          <TextView smallBold opacity={completed ? 1 : 0.6}>
            {name}
          </TextView>
          {!!time && (
            <TextView extraSmall opacity={0.6} style={tabular}>
              {formatOrdinalDate(time, 'h:mma, Do MMM')}
            </TextView>
          )}
        </View>
      </View>
    );
  });

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 16 },
  // The same height with and without a time.
  high: { minHeight: 64 },
  track: { alignItems: 'center', paddingTop: 1 },
  dot: { width: 16, height: 16, borderRadius: 8 },
  line: { flex: 1, width: 2 },
  texts: { flex: 1 },
});
