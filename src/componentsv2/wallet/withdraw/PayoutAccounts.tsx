import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../../core/analytics';
import type { UserData } from '../../../core/records/user';
import type { WithdrawalAccount } from '../../../core/records/wallet';
import { useAfterRender } from '../../../ui/hooks/useAfterRender';
import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { AccountRow } from './AccountRow';
import { AddBankForm } from './AddBankForm';
import { AddUpiForm } from './AddUpiForm';
import { NewAccount } from './NewAccount';
import { UpiOtpSheet } from './UpiOtpSheet';
import { type AccountKind, bankLabel, bankRefusal } from './withdrawal';

interface PayoutAccountsProps {
  accounts: Readonly<Record<AccountKind, WithdrawalAccount>>;
  user: UserData;
  /** The selected account. */
  target?: AccountKind;
  disabled: boolean;
  onPick: (kind: AccountKind) => void;
  /** Called when the user starts to add an account. */
  onAdd: () => void;
}

/** A UPI ID is confirmed by an OTP. */
type AddStep = AccountKind | 'verifyOtp';

const kinds = ['upi', 'bank'] as const;

const options = {
  upi: { title: 'UPI ID', description: '⚡ Instant Withdrawal' },
  bank: { title: 'Bank Account', description: 'Instant or within 48 hours withdrawal' },
};

const VERIFYING_MESSAGE =
  'please wait while we are verifying your bank details, we will notify you within 12 hrs';

function getAccountTexts(kind: AccountKind, account: WithdrawalAccount, refusal?: string) {
  if (kind === 'upi') return { ...options.upi, title: account.account_number ?? '' };
  return {
    title: bankLabel(account),
    description: account.is_active
      ? 'Instant or within 48 hours Withdrawal'
      : (refusal ?? VERIFYING_MESSAGE),
  };
}

/** Lists the linked accounts, and adds new ones. */
export function PayoutAccounts(props: PayoutAccountsProps) {
  const { accounts, user, target, disabled } = props;
  const pick = useAfterRender(props.onPick);
  const [step, setStep] = useState<AddStep>();
  /** The account that was just added, for its animation. */
  const [justLinked, setJustLinked] = useState<AccountKind>();
  const refusal = bankRefusal(accounts.bank, user);
  const linked = kinds.filter((kind) => accounts[kind].beneId);
  // The user can replace a refused bank account.
  const addable = kinds.filter((kind) => !accounts[kind].beneId || (kind === 'bank' && refusal));

  const add = (kind: AccountKind) => {
    callAllEvents(kind === 'upi' ? 'add_upi_id' : 'add_bank_account', user.id);
    props.onAdd();
    setStep(kind);
  };
  /** A late response must not close a sheet that the user has opened since then. */
  const closeIfOpen = (ended: AddStep) =>
    setStep((current) => (current === ended ? undefined : current));

  return (
    <>
      {linked.length > 0 && (
        <>
          <TextView smallBold>Withdraw money to</TextView>
          <View accessibilityRole="radiogroup" style={styles.box}>
            {linked.map((kind, index) => {
              const row = (
                <AccountRow
                  kind={kind}
                  {...getAccountTexts(kind, accounts[kind], refusal)}
                  isChosen={target === kind}
                  isInactive={kind === 'bank' && !accounts.bank.is_active}
                  disabled={disabled}
                  onPress={() => pick(kind)}
                />
              );
              return (
                <View key={kind} style={index > 0 && styles.next}>
                  {justLinked === kind ? (
                    <NewAccount kind={kind} onCelebrationEnd={() => setJustLinked(undefined)}>
                      {row}
                    </NewAccount>
                  ) : (
                    row
                  )}
                </View>
              );
            })}
          </View>
        </>
      )}
      {addable.length > 0 && <TextView smallBold>Add an account for withdrawal</TextView>}
      {addable.map((kind) => (
        <AccountRow
          key={kind}
          kind={kind}
          {...options[kind]}
          disabled={disabled}
          onPress={() => add(kind)}
        />
      ))}

      <Sheet
        isOpen={step === 'upi' || step === 'bank'}
        onClose={() => setStep(undefined)}
        noOutsideTap
      >
        {step === 'upi' && <AddUpiForm onConfirmed={() => setStep('verifyOtp')} />}
        {step === 'bank' && (
          <AddBankForm
            onCloseSheet={() => closeIfOpen('bank')}
            startAddAccountAnimation={setJustLinked}
          />
        )}
      </Sheet>
      {step === 'verifyOtp' && (
        <UpiOtpSheet
          mobileNumber={user.mobile_number}
          onCloseSheet={() => closeIfOpen('verifyOtp')}
          startAddAccountAnimation={setJustLinked}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  box: {
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: palette.divider,
    borderRadius: 12,
    backgroundColor: palette.card,
  },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: palette.divider },
});
