import { Image } from 'expo-image';
import { useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { TRY_AGAIN } from '../../../api/toast';
import { callAllEvents } from '../../../core/analytics';
import { RESTRICTED_STATES } from '../../../core/money/restrictedStates';
import type { RootState } from '../../../core/store';
import { validationMessage } from '../../../core/validation/validationMessage';
import {
  extractAccountNumber,
  validateBankAccountNumber,
  validateIfscCode,
  validateNameRegex,
} from '../../../core/validation/validators';
import { Button } from '../../../ui/Button';
import { InputBox } from '../../../ui/forms/InputBox';
import { useUnsavedChangesGuard } from '../../../ui/hooks/useUnsavedChangesGuard';
import { UnsavedAlert } from '../../../ui/overlays/UnsavedAlert';
import { TextView } from '../../../ui/TextView';
import { AccountVerifyStatus } from './AccountVerifyStatus';

type Field = 'name' | 'number' | 'confirmation' | 'ifsc';

const texts = {
  name: validationMessage.name,
  number: validationMessage.bankAccounctNumber,
  confirmation: validationMessage.confirmBankAccountNumber,
  ifsc: validationMessage.ifscCode,
};
const IFSC_LENGTH = 11;
/** Shown when a field ignores a letter. Without them, a Hindi keyboard would seem broken. */
const refusals = {
  name: 'Use English letters and spaces only.',
  ifsc: 'Use English letters and digits only.',
};

interface AddBankFormProps {
  onCloseSheet: () => void;
  startAddAccountAnimation: (kind: 'bank') => void;
}

/** The bank branch of the IFSC code. `hasFailed` is true if the server could not check the code. */
interface Branch {
  text?: string;
  isFound?: boolean;
  isChecking?: boolean;
  hasFailed?: boolean;
}

export function AddBankForm({ onCloseSheet, startAddAccountAnimation }: AddBankFormProps) {
  const isAdding = useSelector(
    (state: RootState) => state.withdrawReducer.addWithdrawAccount.start,
  );
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  const [values, setValues] = useState({ name: '', number: '', confirmation: '', ifsc: '' });
  const [errors, setErrors] = useState<Partial<Record<Field, string>>>({});
  const [active, setActive] = useState<Field>();
  const [branch, setBranch] = useState<Branch>({});
  const latestCode = useRef('');
  const inputs = useRef<Partial<Record<Field, TextInput | null>>>({});
  const guard = useUnsavedChangesGuard(!isAdding && Object.values(values).some(Boolean));

  const setValue = (field: Field, text: string) =>
    setValues((current) => ({ ...current, [field]: text }));
  const setError = (field: Field, error?: string) =>
    setErrors((current) => ({ ...current, [field]: error }));

  const checkConfirmation = (number: string, confirmation: string) =>
    setError(
      'confirmation',
      number === confirmation ? undefined : texts.confirmation.validationError,
    );

  const checkIfsc = (code: string) => {
    setError('ifsc');
    setBranch({ isChecking: true });
    void actions.kycIFSC(code, (found, status) => {
      // The user has changed the code since then.
      if (latestCode.current !== code) return;
      const { message, bankState = '' } = found?.data ?? {};
      const isRestricted = RESTRICTED_STATES.includes(bankState);
      // Only a 4xx response means that the code is wrong.
      const hasFailed = !found && !(Number(status) < 500);
      setBranch({ text: message, isFound: !!message && !isRestricted, hasFailed });
      if (hasFailed) setError('ifsc', TRY_AGAIN);
      else if (!message) setError('ifsc', texts.ifsc.validationError);
      else if (isRestricted)
        setError('ifsc', 'You cannot add bank account from a restricted state ');
    });
  };
  const changeIfsc = (text: string) => {
    if (text && !/^[\w-]+$/.test(text)) return setError('ifsc', refusals.ifsc);
    latestCode.current = text;
    setValue('ifsc', text);
    setError('ifsc');
    setBranch({});
    if (text.length !== IFSC_LENGTH) return;
    if (validateIfscCode(text)) checkIfsc(text);
    else setError('ifsc', texts.ifsc.validationError);
  };
  const changeHandlers: Record<Field, (text: string) => void> = {
    name(text) {
      if (text && !validateNameRegex(text)) return setError('name', refusals.name);
      setValue('name', text);
      setError('name');
    },
    number(text) {
      const digits = extractAccountNumber(text);
      if (digits === undefined) return;
      setValue('number', digits);
      setError('number');
      if (values.confirmation) checkConfirmation(digits, values.confirmation);
    },
    confirmation(text) {
      const digits = extractAccountNumber(text);
      if (digits === undefined) return;
      setValue('confirmation', digits);
      checkConfirmation(values.number, digits);
    },
    ifsc: changeIfsc,
  };
  const validators: Record<Field, () => boolean> = {
    name: () => true,
    number: () => validateBankAccountNumber(values.number),
    confirmation: () => values.confirmation === values.number,
    ifsc: () => validateIfscCode(values.ifsc),
  };
  const handleBlur = (field: Field) => {
    setActive(undefined);
    if (!values[field]) setError(field, texts[field].emptyError);
    else if (!validators[field]()) setError(field, texts[field].validationError);
    // The error was about an ignored letter.
    else if (field === 'name' || branch.isFound) setError(field);
  };

  const isReady =
    Object.values(values).every(Boolean) &&
    // The other fields may show an error about an ignored letter, and still be valid.
    !errors.number &&
    values.confirmation === values.number &&
    !!branch.isFound;
  const submit = async () => {
    if (branch.hasFailed) return checkIfsc(values.ifsc);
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
    onChange: changeHandlers[name],
    onFocused: () => setActive(name),
    onBlur: () => handleBlur(name),
    showValidationError: !!errors[name],
    validationError: errors[name],
    inputRef: (input: TextInput | null) => {
      inputs.current[name] = input;
    },
  });
  /** Moves to the next field without closing the keyboard. */
  const focusNext = (next: Field) => ({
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
        {...focusNext('number')}
        label="Enter your name"
        autoFocus
        autoCapitalize="words"
      />
      <InputBox
        {...field('number')}
        {...focusNext('confirmation')}
        label="Bank Account Number"
        keyboardType="number-pad"
        value={isHidden ? values.number.replaceAll(/\d/g, '*') : values.number}
      />
      <InputBox
        {...field('confirmation')}
        {...focusNext('ifsc')}
        label="Confirm Bank Account Number"
        keyboardType="number-pad"
      />
      <View>
        <InputBox
          {...field('ifsc')}
          type="ifsc"
          label="IFSC Code"
          autoCapitalize="characters"
          maxLength={IFSC_LENGTH}
          apiCheck={branch.isChecking}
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
        disabled={!isReady && !branch.hasFailed}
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
