import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../../api';
import { getQueryValueFromString } from '../../../../core/queryValue';
import type { BonusTree, UserData } from '../../../../core/records/user';
import { AboveKeyboard } from '../../../../ui/AboveKeyboard';
import { AlertModal } from '../../../../ui/AlertModal';
import { Header } from '../../../../ui/Header';
import { palette } from '../../../../ui/palette';
import { Screen } from '../../../../ui/Screen';
import { ScreenModal } from '../../../../ui/ScreenModal';
import { useInsets } from '../../../../ui/useInsets';
import { WebPage } from '../../../../ui/WebPage';
import { isPayable } from '../../../wallet/deposit/depositAmount';
import { AddMoneyForm } from './AddMoneyForm';
import { type Amount, quickAmounts } from './depositForm';

interface DepositProps {
  actions: Pick<Actions, 'addMoney' | 'verifyOrder' | 'showErrorMessage'>;
  userReducer: { userData: UserData; bonusTree: BonusTree };
  onEnd: () => void;
}

/** Pays money into the wallet on the payment service's own page. */
export function Deposit({ actions, userReducer, onEnd }: DepositProps) {
  const { id: userId = '' } = userReducer.userData;
  const [amount, setAmount] = useState<Amount>('');
  const [isWrong, setWrong] = useState(false);
  const [quick, setQuick] = useState<number>();
  const [page, setPage] = useState<string>();
  const [isLeaving, setLeaving] = useState(false);
  const { top, bottom } = useInsets();

  const change = (next: Amount) => {
    if (Number.isNaN(Number(next))) return;
    setAmount(next);
    if (!isPayable(String(next))) setWrong(true);
  };
  const select = (chosen: number) => {
    setAmount(chosen);
    setWrong(false);
    setQuick(chosen);
  };
  const follow = (address: string) => {
    if (!address.includes('verify-order?orderid')) return;
    const orderId = getQueryValueFromString('orderid', address);
    if (!orderId) return;
    onEnd();
    void actions.verifyOrder(
      userId,
      orderId,
      () => {},
      () => {},
    );
  };
  const cancel = () => {
    setLeaving(false);
    setPage(undefined);
    actions.showErrorMessage({
      title: 'Unable to add money',
      description: 'Sorry your transaction has been cancelled.',
      isSuccess: false,
    });
  };

  return (
    <Screen header={null} onBack={onEnd}>
      <AboveKeyboard>
        <AddMoneyForm
          addMoney={amount}
          addMoneyError={isWrong}
          directButton={quickAmounts.map((one) => one === quick)}
          userReducer={userReducer}
          onFieldChange={change}
          onAmountSelect={select}
          onAddMoneyClick={() => void actions.addMoney(amount, 'addMoney', setPage, userId)}
        />
      </AboveKeyboard>
      {page !== undefined && (
        <ScreenModal onBack={() => setLeaving(true)}>
          <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
            <Header />
            <AboveKeyboard>
              <WebPage source={{ uri: page }} onNavigate={follow} />
            </AboveKeyboard>
          </View>
          {isLeaving && (
            <AlertModal
              alertModalText="Are you sure you want to cancel the transaction?"
              cancelText="Cancel"
              confirmText="OK"
              cancelAction={() => setLeaving(false)}
              confirmAction={cancel}
            />
          )}
        </ScreenModal>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: palette.background } });
