import { Image } from 'expo-image';
import { useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { TRY_AGAIN } from '../../../api/toast';
import { callAllEvents } from '../../../core/analytics';
import { RESTRICTED_STATES } from '../../../core/restrictedStates';
import type { RootState } from '../../../core/store';
import { validationMessage } from '../../../core/validationMessage';
import {
  extractAccountNumber,
  validateBankAccountNumber,
  validateIfscCode,
  validateNameRegex,
} from '../../../core/validators';
import { Button } from '../../../ui/Button';
import { InputBox } from '../../../ui/InputBox';
import { TextView } from '../../../ui/TextView';
import { UnsavedAlert } from '../../../ui/UnsavedAlert';
import { useUnsavedChangesGuard } from '../../../ui/useUnsavedChangesGuard';
import { AccountVerifyStatus } from './AccountVerifyStatus';

type Field = 'name' | 'number' | 'confirmation' | 'ifsc';

const texts = {
  name: validationMessage.name,
  number: validationMessage.bankAccounctNumber,
  confirmation: validationMessage.confirmBankAccountNumber,
  ifsc: validationMessage.ifscCode,
};
const IFSC_LENGTH = 11;

interface AddBankFormProps {
  onCloseSheet: () => void;
  startAddAccountAnimation: (kind: 'bank') => void;
}

/** What is known of the branch. `isLost`: nobody has answered. */
interface Branch {
  text?: string;
  isFound?: boolean;
  isAsked?: boolean;
  isLost?: boolean;
}

/** Links a bank account: its holder, its number twice, and its branch. */
export function AddBankForm({ onCloseSheet, startAddAccountAnimation }: AddBankFormProps) {
  const isAdding = useSelector(
    (state: RootState) => state.withdrawReducer.addWithdrawAccount.start,
  );
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  const [values, setValues] = useState({ name: '', number: '', confirmation: '', ifsc: '' });
  const [mistakes, setMistakes] = useState<Partial<Record<Field, string>>>({});
  const [active, setActive] = useState<Field>();
  const [branch, setBranch] = useState<Branch>({});
  const latestCode = useRef('');
  const inputs = useRef<Partial<Record<Field, TextInput | null>>>({});
  const guard = useUnsavedChangesGuard(!isAdding && Object.values(values).some(Boolean));

  const put = (field: Field, text: string) => setValues((known) => ({ ...known, [field]: text }));
  const blame = (field: Field, mistake?: string) =>
    setMistakes((known) => ({ ...known, [field]: mistake }));

  const compare = (number: string, confirmation: string) =>
    blame('confirmation', number === confirmation ? undefined : texts.confirmation.validationError);

  const lookUp = (code: string) => {
    blame('ifsc');
    setBranch({ isAsked: true });
    void actions.kycIFSC(code, (found, status) => {
      // It was corrected meanwhile.
      if (latestCode.current !== code) return;
      const { message, bankState = '' } = found?.data ?? {};
      const isBarred = RESTRICTED_STATES.includes(bankState);
      // Where nobody could say anything about the code, it may well be right.
      const isLost = !found && !(Number(status) < 500);
      setBranch({ text: message, isFound: !!message && !isBarred, isLost });
      if (isLost) blame('ifsc', TRY_AGAIN);
      else if (!message) blame('ifsc', texts.ifsc.validationError);
      else if (isBarred) blame('ifsc', 'You cannot add bank account from a restricted state ');
    });
  };
  const typeIfsc = (text: string) => {
    if (text && !/^[\w-]+$/.test(text)) return;
    latestCode.current = text;
    put('ifsc', text);
    blame('ifsc');
    setBranch({});
    if (text.length !== IFSC_LENGTH) return;
    if (validateIfscCode(text)) lookUp(text);
    else blame('ifsc', texts.ifsc.validationError);
  };
  const type: Record<Field, (text: string) => void> = {
    name(text) {
      if (text && !validateNameRegex(text)) return;
      put('name', text);
      blame('name');
    },
    number(text) {
      const digits = extractAccountNumber(text);
      if (digits === undefined) return;
      put('number', digits);
      blame('number');
      if (values.confirmation) compare(digits, values.confirmation);
    },
    confirmation(text) {
      const digits = extractAccountNumber(text);
      if (digits === undefined) return;
      put('confirmation', digits);
      compare(values.number, digits);
    },
    ifsc: typeIfsc,
  };
  const isRight: Record<Field, () => boolean> = {
    name: () => true,
    number: () => validateBankAccountNumber(values.number),
    confirmation: () => values.confirmation === values.number,
    ifsc: () => validateIfscCode(values.ifsc),
  };
  const leave = (field: Field) => {
    setActive(undefined);
    if (!values[field]) blame(field, texts[field].emptyError);
    else if (!isRight[field]()) blame(field, texts[field].validationError);
  };

  const isReady =
    Object.values(values).every(Boolean) &&
    !Object.values(mistakes).some(Boolean) &&
    values.confirmation === values.number &&
    !!branch.isFound;
  const submit = async () => {
    if (branch.isLost) return lookUp(values.ifsc);
    if (!isReady) return;
    callAllEvents('bank_account_continue', userId);
    const { name, number, ifsc } = values;
    const isAdded = await actions.addBankWithdrawAccountAsync(name, number, ifsc, userId);
    if (!isAdded) return;
    startAddAccountAnimation('bank');
    onCloseSheet();
  };

  if (isAdding) return <AccountVerifyStatus addAccount type="bank account" />;
  const field = (name: Field) => ({
    name,
    value: values[name],
    onChange: type[name],
    onFocused: () => setActive(name),
    onBlur: () => leave(name),
    showValidationError: !!mistakes[name],
    validationError: mistakes[name],
    inputRef: (input: TextInput | null) => {
      inputs.current[name] = input;
    },
  });
  /** The keyboard stays open on the way. */
  const leadsTo = (next: Field) => ({
    returnKeyType: 'next' as const,
    submitBehavior: 'submit' as const,
    onSubmitEditing: () => inputs.current[next]?.focus(),
  });
  const isHidden = active !== 'number';
  return (
    <View style={styles.form}>
      <View style={styles.title}>
        <Image source={require('../../../imagesv2/wallet/withdrawal.svg')} style={styles.picture} />
        <View style={styles.texts}>
          <TextView h3 accessibilityRole="header">
            Add Bank Account
          </TextView>
          <TextView extraSmall opacity={0.8}>
            We support all banks including Paytm bank
          </TextView>
        </View>
      </View>
      <InputBox
        {...field('name')}
        {...leadsTo('number')}
        label="Enter your name"
        autoFocus
        autoCapitalize="words"
      />
      <InputBox
        {...field('number')}
        {...leadsTo('confirmation')}
        label="Bank Account Number"
        keyboardType="number-pad"
        value={isHidden ? values.number.replaceAll(/\d/g, '*') : values.number}
      />
      <InputBox
        {...field('confirmation')}
        {...leadsTo('ifsc')}
        label="Confirm Bank Account Number"
        keyboardType="number-pad"
      />
      <View>
        <InputBox
          {...field('ifsc')}
          type="search"
          label="IFSC Code"
          autoCapitalize="characters"
          maxLength={IFSC_LENGTH}
          apiCheck={branch.isAsked}
          searchSuccess={branch.isFound}
          onSubmitEditing={submit}
        />
        {!!branch.text && (
          <TextView extraSmall mt={4} ml={12}>
            {branch.text}
          </TextView>
        )}
      </View>
      <TextView extraSmall opacity={0.6} lineHeight={16}>
        Note : Once your Bank account details are verified, you cannot unlink your bank account for
        14 days and you can&apos;t use the same Bank account details to a different account in
        Zorvani
      </TextView>
      <Button
        primary
        borderRadius={4}
        disabled={!isReady && !branch.isLost}
        label="CONTINUE"
        onPress={submit}
      />
      <UnsavedAlert guard={guard} />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12, padding: 16 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 36, height: 36 },
  texts: { flex: 1, gap: 2 },
});
