import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { formatIndianCurrency } from '../../../core/format/currency';
import { LightSweep } from '../../../ui/animations/LightSweep';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import type { DepositAmount } from './depositAmount';
import type { DepositChoice } from './depositChoices';

interface DepositAmountChipProps extends DepositChoice {
  handleAddMoney: (amount: number) => void;
  /** The chip with this amount is selected. */
  inputValue: DepositAmount;
  shimmerAnimation?: boolean;
}

function bonusText({ bonus, minBonus = 0, maxBonus }: DepositChoice): string | undefined {
  if (bonus) return `+ ₹${formatIndianCurrency(bonus)} `;
  if (!maxBonus) return undefined;
  return `+ ₹${formatIndianCurrency(minBonus)} -  ₹${formatIndianCurrency(maxBonus)}`;
}

/** Yellow if an offer adds a bonus. */
export const DepositAmountChip = memo(function DepositAmountChip(props: DepositAmountChipProps) {
  const { amount, inputValue, handleAddMoney, shimmerAnimation } = props;
  const extra = bonusText(props);
  const isChosen = String(inputValue) === String(amount);

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityState={{ selected: isChosen }}
      onPress={() => handleAddMoney(amount)}
      style={[styles.chip, extra ? styles.offer : styles.preset]}
    >
      <View style={[styles.edge, isChosen && (extra ? styles.chosenOffer : styles.chosenPreset)]}>
        <TextView h3 style={[tabular, !!extra && styles.dark]}>
          ₹ {formatIndianCurrency(amount)}
        </TextView>
        {!!extra && (
          <TextView extraSmallBold fontSize={10} style={[tabular, styles.bonus]}>
            {extra}
          </TextView>
        )}
      </View>
      {shimmerAnimation && <LightSweep distance={200} parentStyle={styles.chip} />}
    </TouchableOpacity>
  );
});

const styles = StyleSheet.create({
  chip: { minWidth: 100, padding: 2, borderRadius: 12 },
  preset: { backgroundColor: 'rgba(255,255,255,0.12)', padding: 0 },
  offer: { backgroundColor: 'rgba(253, 237, 1, 1)' },
  edge: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingHorizontal: 8,
    borderRadius: 11,
    borderWidth: 2,
    borderColor: 'transparent',
  },
  chosenPreset: { borderColor: 'white' },
  chosenOffer: { borderColor: 'black' },
  dark: { color: 'black' },
  bonus: {
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 8,
    backgroundColor: '#14201a',
    color: '#00e04f',
  },
});
