import { Pressable, StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../../../core/analytics';
import type { Id } from '../../../../core/records/id';
import type { DepositOffer } from '../../../../core/records/offers';
import type { BonusTree } from '../../../../core/records/user';
import { isDecimal } from '../../../../core/validation/textChecks';
import { Button } from '../../../../ui/Button';
import { InputBox } from '../../../../ui/forms/InputBox';
import { useServerNow } from '../../../../ui/hooks/useServerNow';
import { Scroll } from '../../../../ui/layout/Scroll';
import { TextView } from '../../../../ui/TextView';
import { palette } from '../../../../ui/theme/palette';
import { isPayable, getLimitError } from '../../../wallet/deposit/depositAmount';
import { type Amount, getCashTreeBonus, getCurrentOffers, quickAmounts } from './depositForm';

interface AddMoneyFormProps {
  addMoney: Amount;
  /** True if the user has entered an amount out of range. */
  addMoneyError?: boolean;
  /** For each of `quickAmounts`, true if it is highlighted. */
  directButton: readonly boolean[];
  offers?: readonly DepositOffer[];
  /** When all offers end. Without it, none are shown. */
  expiry?: string;
  userId?: Id;
  userReducer: { bonusTree: BonusTree };
  cashtreeEnabled?: boolean;
  onFieldChange: (amount: Amount) => void;
  onAmountSelect: (amount: number, isOffer: boolean) => void;
  onAddMoneyClick: () => void;
}

export function AddMoneyForm(props: AddMoneyFormProps) {
  const { addMoney, userId, onFieldChange, onAmountSelect } = props;
  const text = String(addMoney);
  const bonus = props.cashtreeEnabled && getCashTreeBonus(props.userReducer.bonusTree, addMoney);
  const now = useServerNow(props.expiry ? [Date.parse(props.expiry)] : []);
  const offers = getCurrentOffers(props.offers ?? [], props.expiry, now);

  const addQuickAmount = (amount: number) => {
    onAmountSelect(amount, false);
    onFieldChange(amount + Number(addMoney));
    callAllEvents('walt_slct_amnt', userId, { amount });
  };

  return (
    <Scroll contentContainerStyle={styles.page}>
      <TextView h2 accessibilityRole="header">
        Add Money to Wallet
      </TextView>
      <InputBox
        type="number"
        name="addMoney"
        label="Enter amount from ₹25-₹99999"
        value={isPayable(text) ? String(Math.floor(Number(addMoney))) : text}
        onChange={onFieldChange}
        showValidationError={props.addMoneyError}
        validationError={getLimitError(text)}
      />
      {!!bonus && (
        <TextView small style={styles.bonus}>
          Cash tree offer Applied {bonus} Bonus
        </TextView>
      )}
      <TextView light>Or select one of the amounts from below</TextView>
      <View style={styles.chips}>
        {quickAmounts.map((amount, index) => (
          <Pressable
            key={amount}
            accessibilityRole="button"
            aria-selected={props.directButton[index]}
            onPress={() => addQuickAmount(amount)}
            style={[styles.chip, props.directButton[index] && styles.chosen]}
          >
            <TextView smallBold>+ ₹{amount}</TextView>
          </Pressable>
        ))}
      </View>
      {isPayable(text) && (
        <Button
          primary
          disabled={isDecimal(addMoney)}
          label="ADD MONEY"
          onPress={props.onAddMoneyClick}
        />
      )}
      {offers.length > 0 && <TextView smallBold> OFFERS </TextView>}
      {offers.map(({ id, description, range, amount }) => (
        <Pressable
          key={id}
          accessibilityRole="button"
          onPress={() => amount && onAmountSelect(amount, true)}
          style={styles.offer}
        >
          <TextView small>{description}</TextView>
          <TextView extraSmallLight>{range}</TextView>
        </Pressable>
      ))}
    </Scroll>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, padding: 16 },
  bonus: {
    overflow: 'hidden',
    padding: 8,
    borderRadius: 8,
    color: palette.ink,
    backgroundColor: palette.secondary,
  },
  chips: { flexDirection: 'row', gap: 12 },
  chip: {
    flex: 1,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 12,
    backgroundColor: palette.emptyState,
  },
  chosen: { borderColor: palette.secondary, backgroundColor: 'black' },
  offer: { gap: 4, padding: 12, borderRadius: 12, backgroundColor: palette.card },
});
