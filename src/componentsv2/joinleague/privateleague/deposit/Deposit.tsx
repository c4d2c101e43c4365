/*
 * Lets a user type or pick an amount, requests a payment page for it and shows that page in a
 * modal until the payment ends. The form's button hands the amount to `addMoney` with
 * `setPaymentUrl` as a callback, so a stored URL is what opens the modal. While the page is open,
 * its navigations pass through `verifyPayment`, which ends the screen and starts the order check
 * once an order id appears. Going back from the page asks for confirmation first.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../../api';
import { getQueryValueFromString } from '../../../../core/queryValue';
import type { BonusTree, UserData } from '../../../../core/records/user';
import { useInsets } from '../../../../ui/hooks/useInsets';
import { AboveKeyboard } from '../../../../ui/layout/AboveKeyboard';
import { Header } from '../../../../ui/layout/Header';
import { Screen } from '../../../../ui/layout/Screen';
import { WebPage } from '../../../../ui/layout/WebPage';
import { AlertModal } from '../../../../ui/overlays/AlertModal';
import { ScreenModal } from '../../../../ui/overlays/ScreenModal';
import { palette } from '../../../../ui/theme/palette';
import { isPayable } from '../../../wallet/deposit/depositAmount';
import { AddMoneyForm } from './AddMoneyForm';
import { type Amount, quickAmounts } from './depositForm';

interface DepositProps {
  actions: Pick<Actions, 'addMoney' | 'verifyOrder' | 'showErrorMessage'>;
  userReducer: { userData: UserData; bonusTree: BonusTree };
  /**
   * Called when the user goes back and also when a payment has produced an order id, so it says
   * nothing about success.
   */
  onEnd: () => void;
}

/** Not opened by any screen: `CreatePrivateLeague` sends users to `AddMoney` instead. */
export function Deposit({ actions, userReducer, onEnd }: DepositProps) {
  const { id: userId = '' } = userReducer.userData;
  const [amount, setAmount] = useState<Amount>('');
  // Starts as false so that the untouched, empty field shows no error.
  const [hasAmountError, setAmountError] = useState(false);
  // While undefined, it equals none of the quick amounts, so no button is marked.
  const [quickAmount, setQuickAmount] = useState<number>();
  const [paymentUrl, setPaymentUrl] = useState<string>();
  const [isConfirmingCancel, setConfirmingCancel] = useState(false);
  const { top, bottom } = useInsets();

  // Text that is not a number is dropped and the previous amount stays: "12a" changes nothing. An
  // empty string passes, since `Number('')` is 0, so the field can be cleared.
  const changeAmount = (next: Amount) => {
    if (Number.isNaN(Number(next))) return;
    setAmount(next);
    if (!isPayable(String(next))) setAmountError(true);
  };
  const selectAmount = (chosen: number) => {
    setAmount(chosen);
    setAmountError(false);
    setQuickAmount(chosen);
  };
  // Addresses without the order marker or without an id are ignored. `onEnd` runs before the check
  // and does not wait for it, and the empty callbacks mean that its result is not handled here.
  const verifyPayment = (url: string) => {
    if (!url.includes('verify-order?orderid')) return;
    const orderId = getQueryValueFromString('orderid', url);
    if (!orderId) return;
    onEnd();
    void actions.verifyOrder(
      userId,
      orderId,
      () => {},
      () => {},
    );
  };
  // The confirmation must be reset along with the URL. Otherwise it would already be open when the
  // next payment page appears.
  const cancel = () => {
    setConfirmingCancel(false);
    setPaymentUrl(undefined);
    actions.showErrorMessage({
      title: 'Unable to add money',
      description: 'Sorry your transaction has been cancelled.',
      isSuccess: false,
    });
  };

  // `directButton` has one flag for each quick amount, in the same order: picking 500 gives false,
  // true, false.
  return (
    <Screen header={null} onBack={onEnd}>
      <AboveKeyboard>
        <AddMoneyForm
          addMoney={amount}
          addMoneyError={hasAmountError}
          directButton={quickAmounts.map((option) => option === quickAmount)}
          userReducer={userReducer}
          onFieldChange={changeAmount}
          onAmountSelect={selectAmount}
          onAddMoneyClick={() => void actions.addMoney(amount, 'addMoney', setPaymentUrl, userId)}
        />
      </AboveKeyboard>
      {paymentUrl !== undefined && (
        <ScreenModal onBack={() => setConfirmingCancel(true)}>
          <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
            <Header />
            <AboveKeyboard>
              <WebPage source={{ uri: paymentUrl }} onNavigate={verifyPayment} />
            </AboveKeyboard>
          </View>
          {isConfirmingCancel && (
            <AlertModal
              alertModalText="Are you sure you want to cancel the transaction?"
              cancelText="Cancel"
              confirmText="OK"
              cancelAction={() => setConfirmingCancel(false)}
              confirmAction={cancel}
            />
          )}
        </ScreenModal>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: palette.background } });
