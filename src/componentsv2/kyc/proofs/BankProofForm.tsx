/*
 * Collects the holder's name, the account number typed twice and an IFSC code, and submits them as
 * the bank proof. The parent owns the field values, while the errors, the branch lookup and the
 * check for barred states are kept here. A well-formed IFSC code starts a lookup, which fills in
 * the state if it recognises one and otherwise may leave the choice to the user. A barred state
 * blocks saving. Saving sends the details first and updates the profile only if they are accepted.
 */
import dayjs from 'dayjs';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { stateList } from '../../../core/constants';
import type { Id } from '../../../core/records/id';
import { isAlpha } from '../../../core/validation/textChecks';
import { validationMessage } from '../../../core/validation/validationMessage';
import { extractAccountNumber } from '../../../core/validation/validators';
import { StateField, StateRestriction } from '../../../ui/account/StateField';
import { InputBox } from '../../../ui/forms/InputBox';
import { useSubmit } from '../../../ui/hooks/usePending';
import { nextKeyProps } from './nextKeyProps';
import { type BankFields, SAVED } from './proofFields';
import { ProofNote, ProofPage } from './ProofPage';
import { useFieldErrors } from './useFieldErrors';
import type { Edit } from './useFormDraft';

interface BankProofFormProps {
  userId?: Id;
  actions: Actions;
  isEditable: boolean;
  /** Why the last proof was refused. */
  refusal?: string | false;
  /** Codes and names of states where paid play is forbidden. */
  restrictedStates: readonly string[];
  formDataBank: BankFields;
  setFormDataBank: Edit<BankFields>;
  changeStatusBank: (status: number) => void;
}

/**
 * Both limits are included: 6 and 18 characters pass, 5 and 19 do not. Only the length is tested
 * here, as `extractAccountNumber` deals with the characters.
 */
const isAccountNumber = (text: string) => text.length >= 6 && text.length <= 18;

/** Collects the bank account for withdrawals. The server finds its branch by the IFSC code. */
export function BankProofForm(props: BankProofFormProps) {
  const { userId, actions, isEditable, restrictedStates, changeStatusBank } = props;
  const { formDataBank: fields, setFormDataBank } = props;
  const { accountName, bankNumber, reenterbankNumber, ifscCode, state } = fields;
  const [isNumberActive, setNumberActive] = useState(false);
  // `isLoading` blocks saving, and `message` is shown at the IFSC field. An empty object means
  // that there is no result for the current code.
  const [branch, setBranch] = useState<{ isLoading?: boolean; message?: string }>({});
  const [isStateShown, setStateShown] = useState(false);
  // True if `state` is a barred one. It is kept apart from `state`, which is stored even when
  // barred.
  const [isBarred, setBarred] = useState(false);
  /** True if the branch is in a barred state. */
  const [isRestrictionShown, setRestrictionShown] = useState(false);
  const fieldErrors = useFieldErrors();
  // The code typed last. A ref is needed because the callback of a lookup sees `ifscCode` as it
  // was in the render that started it.
  const latestCode = useRef(ifscCode);
  const number = useRef<TextInput>(null);
  const confirmation = useRef<TextInput>(null);
  const ifsc = useRef<TextInput>(null);

  const loadAccounts = useEffectEvent(() => {
    callAllEvents('Kyc_bank_tab', userId);
    // Only this response contains the number of a saved account.
    void actions.fetchPaymentList();
  });
  // The effect event reads the current `userId` and `actions`, so the list can stay empty and a
  // change of either does not load the accounts again.
  useEffect(() => loadAccounts(), []);

  // Stores a barred state too, since the message at the IFSC field needs its name. `isBarred` is
  // what keeps it from being saved.
  const pickState = (code: string) => {
    setFormDataBank({ state: code });
    setBarred(restrictedStates.includes(code));
  };

  // Serves both number fields and compares them in `next`, because `fields` still has the old
  // text. If both contain 123456 and the first becomes 1234567, its length is fine but the
  // confirmation is marked as wrong at once. An empty confirmation is not compared.
  const handleNumberChange = (text: string, name: 'bankNumber' | 'reenterbankNumber') => {
    const digits = extractAccountNumber(text);
    // Undefined means that the text is refused, so the field keeps its previous number. An empty
    // string is not refused here.
    if (digits === undefined) return;
    const next = { ...fields, [name]: digits };
    setFormDataBank({ [name]: digits });
    fieldErrors.setErrors({
      ...(name === 'bankNumber' && { bankNumber: !isAccountNumber(digits) }),
      ...(next.reenterbankNumber && {
        reenterbankNumber: next.reenterbankNumber !== next.bankNumber,
      }),
    });
  };

  // `knownState` is a parameter because `state` still has its value from before the edit that
  // started this lookup.
  const loadBranch = (code: string, knownState: string) => {
    setBranch({ isLoading: true });
    void actions.kycIFSC(code, (response) => {
      // The user has changed the code since the request.
      if (latestCode.current !== code) return;
      // Without a response, the message is undefined and the state empty, so no state is found
      // below.
      const { message, bankState = '' } = response?.data ?? {};
      // Replacing the whole object also ends `isLoading`. The server's message is left out for a
      // barred state, for which the field shows the restriction instead.
      setBranch({ message: restrictedStates.includes(bankState) ? undefined : message });
      // The label is put in capitals but `bankState` is not, so a label "Assam" matches only
      // "ASSAM".
      const found = stateList.find(({ label }) => label.toUpperCase() === bankState);
      // If the branch's state is unknown, the user selects it.
      const isStateUnknown = !found && !knownState;
      // With no response but a known state, the state field stays as it was. Otherwise it appears
      // if there is no message or the state is unknown, and it is hidden if a message came and the
      // state is known.
      if (response || isStateUnknown) setStateShown(!message || isStateUnknown);
      if (!found) return;
      pickState(found.value);
      // Only a lookup gets here, so a state picked in the form does not open this notice.
      setRestrictionShown(restrictedStates.includes(found.value));
    });
  };
  const handleIfscChange = (text: string, name: string, isMistake: boolean) => {
    // Set for incomplete codes too. Otherwise the response for the previous code could still fill
    // in its state while the user is typing a new one.
    latestCode.current = text;
    // A barred state came from the previous code.
    const knownState = isBarred ? '' : state;
    setFormDataBank({ ifscCode: text, state: knownState });
    fieldErrors.setErrors({ [name]: isMistake });
    setBarred(false);
    // Removes the previous code's message. For a correct code, `loadBranch` sets the branch again
    // in the same batch, and its loading state wins.
    setBranch({});
    if (!isMistake) loadBranch(text, knownState);
  };

  const isReady =
    !!accountName && !!bankNumber && !!reenterbankNumber && !!ifscCode && !!state && !isBarred;
  const [isSaving, save] = useSubmit(async () => {
    callAllEvents('bank_submit', userId);
    // The keyboard's submit key in the IFSC field calls `save` even while the button is disabled,
    // so everything is tested again here. A running lookup also stops the save, because its
    // response may still change or bar the state.
    if (!fieldErrors.validate(fields) || !isReady || branch.isLoading) return;
    const body = {
      file_name: `${bankNumber}${dayjs().format()}.png`,
      name: accountName.trim(),
      bankAccount: bankNumber,
      ifsc: ifscCode,
      state,
      bank_photo: 'bankImage',
      ignore_verification: true,
    };
    if (!(await actions.kycAddBankDetails(body))) return;
    await actions.kycUpdateProfile('Bank', () => changeStatusBank(SAVED));
  });

  // The confirmation stays locked until the first number has an acceptable length, so there is
  // something to compare it with.
  const canConfirm = isEditable && isAccountNumber(bankNumber);
  const label = stateList.find(({ value }) => value === state)?.label;
  return (
    <ProofPage
      refusal={props.refusal}
      remedy="Correct the details or enter another account, then save them again."
      isEditable={isEditable}
      canSave={isReady && !branch.isLoading && fieldErrors.isValid(fields)}
      isSaving={isSaving}
      onSave={save}
    >
      <InputBox
        {...fieldErrors.field('accountName')}
        label=" Enter your name as in statement"
        value={accountName}
        disabled={!isEditable}
        autoCapitalize="words"
        {...nextKeyProps}
        onSubmitEditing={() => number.current?.focus()}
        onChange={(text, name) => {
          // Digits are dropped rather than refused: "ab1 c" becomes "ab c". Spaces at the ends
          // stay while the user types and are trimmed when saving.
          const letters = text.replaceAll(/\d/g, '');
          setFormDataBank({ accountName: letters });
          fieldErrors.setErrors({ [name]: !letters.trim() || !isAlpha(letters) });
        }}
        onBlur={(text, name) => fieldErrors.handleBlur(text, name, !text.trim() || !isAlpha(text))}
        validationError="Account Name should contain only alphebets"
      />
      <InputBox
        {...fieldErrors.field('bankNumber')}
        label="Enter Account Number"
        // Masked unless the field has focus.
        value={isNumberActive ? bankNumber : bankNumber.replaceAll(/\d/g, '*')}
        disabled={!isEditable}
        keyboardType="number-pad"
        inputRef={number}
        {...nextKeyProps}
        onSubmitEditing={() => confirmation.current?.focus()}
        onFocused={() => setNumberActive(true)}
        onChange={(text) => handleNumberChange(text, 'bankNumber')}
        onBlur={(text, name) => {
          setNumberActive(false);
          // Tests the stored number rather than `text`, because the field may show asterisks in
          // its place.
          fieldErrors.handleBlur(text, name, !isAccountNumber(bankNumber));
        }}
      />
      <View style={!canConfirm && isEditable && { opacity: 0.5 }}>
        <InputBox
          name="reenterbankNumber"
          label="Confirm Account Number"
          value={reenterbankNumber}
          disabled={!canConfirm}
          keyboardType="number-pad"
          inputRef={confirmation}
          {...nextKeyProps}
          onSubmitEditing={() => ifsc.current?.focus()}
          onChange={(text) => handleNumberChange(text, 'reenterbankNumber')}
          onBlur={(text, name) => fieldErrors.handleBlur(text, name, text !== bankNumber)}
          showValidationError={fieldErrors.isShown('reenterbankNumber')}
          validationError="Bank Account number doesn't match"
        />
      </View>
      <InputBox
        type="ifsc"
        {...fieldErrors.field('ifscCode')}
        label="Enter IFSC code"
        value={ifscCode}
        maxLength={11}
        disabled={!isEditable}
        autoCapitalize="characters"
        inputRef={ifsc}
        onSubmitEditing={save}
        onChange={handleIfscChange}
        apiCheck={branch.isLoading}
        teamNameCheck={!!branch.message}
        ifscMessage={branch.message}
        showValidationError={isBarred || fieldErrors.isShown('ifscCode')}
        validationError={
          isBarred
            ? `Playing from ${label} is restricted.`
            : validationMessage.ifscCode.validationError
        }
      />
      {isStateShown && <StateField {...{ state, restrictedStates }} onPick={pickState} />}
      {isRestrictionShown && (
        <StateRestriction {...{ restrictedStates }} onClose={() => setRestrictionShown(false)} />
      )}
      <ProofNote>
        Once your Bank account details are verified, you cannot unlink your bank account for 14 days
        and you can&apos;t use the same Bank account details to a different account in Zorvani
      </ProofNote>
    </ProofPage>
  );
}
