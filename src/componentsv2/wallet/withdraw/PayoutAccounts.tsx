import { StyleSheet, View } from 'react-native';

import type { WithdrawalAccount } from '../../../core/records/wallet';
import { palette } from '../../../ui/palette';
import { TextView } from '../../../ui/TextView';
import { AccountRow } from './AccountRow';
import { NewAccount } from './NewAccount';
import { type AccountKind, bankLabel } from './withdrawal';

interface PayoutAccountsProps {
  accounts: Readonly<Record<AccountKind, WithdrawalAccount>>;
  /** Why the bank has refused the account. */
  refusal?: string;
  /** The selected account. */
  target?: AccountKind;
  /** The account that was just added, for its animation. */
  justLinked?: AccountKind;
  disabled: boolean;
  onPick: (kind: AccountKind) => void;
  onAdd: (kind: AccountKind) => void;
  onCelebrationEnd: () => void;
}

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

export function PayoutAccounts(props: PayoutAccountsProps) {
  const { accounts, refusal, target, justLinked, disabled, onPick, onAdd } = props;
  const linked = kinds.filter((kind) => accounts[kind].beneId);
  // The user can replace a refused bank account.
  const addable = kinds.filter((kind) => !accounts[kind].beneId || (kind === 'bank' && refusal));
  return (
    <>
      {linked.length > 0 && (
        <>
          <TextView smallBold>Withdraw money to</TextView>
          <View accessibilityRole="radiogroup" style={styles.box}>
            {linked.map((kind, at) => {
              const row = (
                <AccountRow
                  kind={kind}
                  {...getAccountTexts(kind, accounts[kind], refusal)}
                  isChosen={target === kind}
                  isInactive={kind === 'bank' && !accounts.bank.is_active}
                  disabled={disabled}
                  onPress={() => onPick(kind)}
                />
              );
              return (
                <View key={kind} style={at > 0 && styles.next}>
                  {justLinked === kind ? (
                    <NewAccount kind={kind} onCelebrationEnd={props.onCelebrationEnd}>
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
          onPress={() => onAdd(kind)}
        />
      ))}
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
