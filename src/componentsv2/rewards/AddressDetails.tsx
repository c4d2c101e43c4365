/*
 * Collects a delivery address and uses it to buy the reward whose id came with the navigation
 * params. Every edit goes through a pure update of one form object, which supplies the values, the
 * error flags and the state of the submit button. The purchase is tied to an operation key made
 * from the id: submitting notifies under that key, and the hook that watches the key marks the
 * reward as purchased and leaves for the store. The state is picked in a sheet, so the focus chain
 * between the inputs makes a detour through it.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native';

import { buyingReward, notifyScreens } from '../../api/payments/moneyOperations';
import { stateList } from '../../core/constants';
import { validationMessage } from '../../core/validation/validationMessage';
import type { Routes } from '../../shell/NavigationService';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { Checkbox } from '../../ui/forms/Checkbox';
import { FieldError } from '../../ui/forms/FieldError';
import { InputBox } from '../../ui/forms/InputBox';
import { InputDropDown } from '../../ui/forms/InputDropDown';
import { StateListSheet } from '../../ui/forms/StateListSheet';
import { useIsInProgress } from '../../ui/hooks/useIsInProgress';
import { useUnsavedChangesGuard } from '../../ui/hooks/useUnsavedChangesGuard';
import { useWhenFocused } from '../../ui/hooks/useWhenFocused';
import { FooterButton } from '../../ui/layout/FooterButton';
import { KeyboardAware } from '../../ui/layout/KeyboardAware';
import { Screen } from '../../ui/layout/Screen';
import { UnsavedAlert } from '../../ui/overlays/UnsavedAlert';
import {
  emptyForm,
  isReady,
  updateAgreement,
  updateField,
  type AddressField,
} from './store/addressForm';
import { RewardUnavailable } from './store/RewardUnavailable';

const declaration =
  "I hereby declare that provided address is correct & it's Reachable. I also agree that Zorvani won't be responsible for the product if incorrect address is provided.";

/** In ms. Android shows no keyboard until the window of the sheet has disappeared. */
const WINDOW_CLOSE_TIME = 200;

/**
 * The state has no text input, so it can be the `next` of a field but not a field of these lists.
 */
type TextField = Exclude<AddressField, 'state'>;

interface Field {
  name: TextField;
  label: string;
  isNumber?: boolean;
  errors?: { emptyError: string; validationError?: string };
  /** The field that gets the focus next. */
  next?: AddressField;
}

const { contactName, address, city, Pincode, mobile, state: stateErrors } = validationMessage;
/**
 * Leaves out any validation message, so these fields can only complain about being empty.
 * `Pincode` and `mobile` are passed whole below and keep both messages.
 */
const emptyOnly = ({ emptyError }: { emptyError: string }) => ({ emptyError });

/**
 * The fields are split in two lists because the state dropdown is drawn between them. The focus
 * runs from the name to the street, then to the state sheet, and goes on with the city once the
 * sheet has closed.
 */
const beforeState: readonly Field[] = [
  {
    name: 'contactName',
    label: 'Contact Person Name',
    errors: emptyOnly(contactName),
    next: 'addressLine',
  },
  { name: 'addressLine', label: 'Door number & street', errors: emptyOnly(address), next: 'state' },
];
/**
 * The landmark is optional and so has no errors. The contact number has no `next`, which makes its
 * return key close the keyboard.
 */
const afterState: readonly Field[] = [
  { name: 'city', label: 'City name', errors: emptyOnly(city), next: 'pinCode' },
  { name: 'pinCode', label: 'Pincode', isNumber: true, errors: Pincode, next: 'landmark' },
  { name: 'landmark', label: 'Enter Landmark(Optional)', next: 'contactNumber' },
  { name: 'contactNumber', label: 'Contact Mobile number', isNumber: true, errors: mobile },
];

/** The delivery address for a reward. Submitting it buys the reward. */
export function AddressDetails(props: LeagueScreenProps<Routes['AddressDetails']>) {
  const { navigation, actions } = props;
  const { id } = navigation.state.params ?? {};
  const [form, setForm] = useState(emptyForm);
  const [stateOpen, setStateOpen] = useState(false);
  // Holds the mounted inputs by field name for `focusNext`. A ref is enough, since storing an
  // input must not cause a render.
  const inputs = useRef<Partial<Record<AddressField, TextInput | null>>>({});
  const operation = buyingReward(id ?? '');
  const whenFocused = useWhenFocused();
  // Remains true after the purchase. It blocks a second submit and turns off the warning about
  // unsaved changes while the screen is being left.
  const [isPurchased, setPurchased] = useState(false);
  const isBuying = useIsInProgress(operation, () => {
    setPurchased(true);
    // `route: 1` selects the second tab of the store, where the bought rewards are listed.
    whenFocused(() => navigation.leaveFor('RedeemPerqsOffers', { route: 1 }));
  });
  const { values, isWrong } = form;
  // Asks before leaving only if some field has text. A ticked declaration alone does not count,
  // because it is kept outside `values`.
  const guard = useUnsavedChangesGuard(
    !isBuying && !isPurchased && Object.values(values).some(Boolean),
  );

  // Works on the latest form rather than the one of this render, so a blur and a change that
  // arrive together do not overwrite each other.
  const change = (field: AddressField, text: string) =>
    setForm((current) => updateField(current, field, text));
  const openStates = () => {
    Keyboard.dismiss();
    // Passes a state that is still empty through the same update that a blurred text input goes
    // through. A state already chosen is left alone.
    if (!values.state) change('state', '');
    setStateOpen(true);
  };
  // Moves on only if the next field is still empty. With a pincode already entered, for example,
  // the return key in the city field leaves the focus where it is and does not search further down
  // the chain.
  const focusNext = (next?: AddressField) => {
    if (!next || values[next]) return;
    if (next === 'state') openStates();
    else inputs.current[next]?.focus();
  };
  const submit = () => {
    // Repeats the conditions in code, so a second press during or after the purchase cannot start
    // another one.
    if (!id || isBuying || isPurchased) return;
    void actions.purchaseRedeemPerqsOffer(id, () => notifyScreens(operation, 'bought'), values);
  };

  // This is a plain function called in `map`, not a component. A component defined in here would
  // be a new type on every render, and React would mount the inputs again and lose the focus while
  // typing.
  const renderInput = ({ name, label, isNumber, errors, next }: Field) => (
    <InputBox
      key={name}
      type={isNumber ? 'number' : 'text'}
      name={name}
      label={label}
      value={values[name]}
      autoCapitalize="words"
      onChange={(text) => change(name, text)}
      onBlur={(text) => change(name, text)}
      showValidationError={isWrong[name]}
      emptyError={errors?.emptyError}
      validationError={errors?.validationError}
      inputRef={(box) => {
        // The braces keep the callback from returning the assigned input, as React may treat the
        // result of a ref callback as a cleanup function.
        inputs.current[name] = box;
      }}
      submitBehavior={next ? 'submit' : 'blurAndSubmit'}
      onSubmitEditing={() => focusNext(next)}
    />
  );

  // Has to stay below the hooks, because React needs the same hooks in the same order on every
  // render, with or without an id.
  if (!id) {
    return (
      <Screen title="Enter delivery address">
        <RewardUnavailable navigation={navigation} />
      </Screen>
    );
  }

  return (
    <Screen title="Enter delivery address" onBack={guard.goBack}>
      <KeyboardAware
        footer={
          <FooterButton
            label="SUBMIT"
            disabled={!isReady(form)}
            loading={isBuying}
            onPress={submit}
          />
        }
      >
        <View style={styles.form}>
          {beforeState.map(renderInput)}
          <View>
            <InputDropDown
              stateList={stateList}
              defaultValue={values.state}
              label="Select State"
              onPress={openStates}
            />
            <FieldError text={isWrong.state && stateErrors.emptyError} />
          </View>
          {afterState.map(renderInput)}
          <Checkbox
            label={declaration}
            active={form.agreement}
            onChange={(isTicked) => setForm((current) => updateAgreement(current, isTicked))}
          />
        </View>
      </KeyboardAware>
      <StateListSheet
        header="Select States"
        selectedValue={values.state}
        stateList={stateList}
        isOpen={stateOpen}
        onPick={({ value }) => change('state', value)}
        onClose={() => setStateOpen(false)}
        onClosed={() => {
          // Continues the focus chain after the sheet, whether or not a state was picked. The
          // input is looked up when the timer fires, and nothing happens if it is gone by then.
          if (!values.city) setTimeout(() => inputs.current.city?.focus(), WINDOW_CLOSE_TIME);
        }}
      />
      <UnsavedAlert guard={guard} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12, padding: 16 },
});
