/*
 * Takes the mobile number and the age confirmation, asks the server about the number and then
 * moves on or shows why the user can't continue. The number can be typed, picked from the phone's
 * own list on Android, or bypassed with caller ID. Typed and picked numbers go through the same
 * parser and share the same state. A press on NEXT leads through `onLoginSubmit` to
 * `checkMobileExistence`, which receives `onReply` for refusals and `sendOtp` for requesting a
 * code.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native';

import { endSession } from '../../api/http/client';
import type { NumberRefusal } from '../../api/session/postSignIn';
import { callAllEvents } from '../../core/analytics';
import { validationMessage } from '../../core/validation/validationMessage';
import { validateFormSubmit } from '../../core/validation/validators';
import { device } from '../../platform/device';
import { phoneHint } from '../../platform/phoneHint';
import { smsCode } from '../../platform/smsCode';
import type { AuthScreenProps } from '../../shell/wrappers';
import { AccountBlockedModal } from '../../ui/account/AccountBlockedModal';
import { Button } from '../../ui/Button';
import { Checkbox } from '../../ui/forms/Checkbox';
import { InputBox } from '../../ui/forms/InputBox';
import { useTimedFlag } from '../../ui/hooks/useTimedFlag';
import { TextView } from '../../ui/TextView';
import { CallerIdButton } from './number/CallerIdButton';
import {
  getMissingInput,
  invalidNumber,
  isComplete,
  parseMobileNumber,
} from './number/mobileNumber';
import { MultipleAccountsModal } from './number/MultipleAccountsModal';
import { useCallerId } from './number/useCallerId';
import { logSignInStep } from './step/logSignInStep';
import { SignInStep } from './step/SignInStep';

/**
 * Any other result code is treated as the list having closed without a number.
 */
const NUMBER_SELECTED = -1;

/**
 * Holds one reason at a time. 'signUpsStopped' has its own modal; the other two share one.
 */
type Refusal = 'blocked' | 'restricted' | 'signUpsStopped';

const CLOSE_ANIMATION_MS = 300;

/**
 * The sign-up and all kinds of sign-in start here. The server's response decides which screen opens
 * next.
 */
export function EnterMobile({ actions, navigation, commonReducer }: AuthScreenProps) {
  const [number, setNumber] = useState('');
  const [isError, setError] = useState(false);
  const [termsAgreed, setTermsAgreed] = useState(false);
  const [refusal, setRefusal] = useState<Refusal>();
  const loading = useTimedFlag(2000);
  const field = useRef<TextInput>(null);
  // The phone's list is offered only once per mount: the first focus moves this from 'unused' to
  // 'open', and its result moves it to 'used'. It is a ref because nothing on the screen is drawn
  // from it.
  const hint = useRef<'unused' | 'open' | 'used'>('unused');
  // Only while focused: the hidden field would receive the first digits of the OTP.
  const openKeyboard = useEffectEvent(() => {
    if (navigation.isFocused()) field.current?.focus();
  });

  // Used by both ways in, the number form and caller ID, so that a stop of sign-ups shows the same
  // modal.
  const checkSignUpsStopped = (reply?: NumberRefusal) => {
    if (reply?.signup_service_stopped) setRefusal('signUpsStopped');
  };
  const callerId = useCallerId(actions, navigation, checkSignUpsStopped);

  useEffect(() => {
    actions.setCoachMarks();
    // What `subscribe` returns becomes the effect's cleanup, so the listener doesn't outlive the
    // screen.
    return phoneHint.subscribe(({ credential = '', resultCode }) => {
      hint.current = 'used';
      if (resultCode === NUMBER_SELECTED) {
        // A credential that can't be parsed empties the field, and the user types the number
        // instead. Setting the state directly bypasses `handleChange`, so an old error has to be
        // cleared here.
        setNumber(parseMobileNumber(credential) ?? '');
        setError(false);
      } else {
        // The keyboard does not open while the phone's list of numbers closes.
        setTimeout(() => openKeyboard(), CLOSE_ANIMATION_MS);
      }
    });
  }, [actions]);

  useEffect(() => {
    // Compared with false on purpose: while it isn't known yet whether caller ID can be used, the
    // keyboard stays closed. It also stays closed if caller ID is usable.
    if (callerId.isUsable !== false) return;
    // After the screen's opening animation.
    const timer = setTimeout(() => openKeyboard(), 700);
    return () => clearTimeout(timer);
  }, [callerId.isUsable]);

  const openPhoneHint = () => {
    if (device.os !== 'android' || hint.current !== 'unused') return;
    hint.current = 'open';
    // Focusing the field has brought up the keyboard, which would compete with the phone's list
    // for the screen.
    Keyboard.dismiss();
    phoneHint.phoneSelection();
  };

  const handleChange = (text: string, _name: string, isInvalid: boolean) => {
    const digits = parseMobileNumber(text);
    // Text that can't be part of a number is ignored, and the field keeps its previous value.
    if (digits === undefined) return;
    // Ignores late responses for the previous number.
    if (digits !== number) endSession();
    setNumber(digits);
    // The field judges the text as entered, while `digits` is the parsed result. If the parsed
    // number is complete, it counts as valid even if the field objects to the raw text.
    setError(isInvalid && !isComplete(digits));
  };

  const handleBlur = (_text: string, _name: string, isInvalid: boolean) => {
    // Opening the phone's list takes the focus away. Without this test the still empty field would
    // show an error behind the list.
    if (hint.current !== 'open') setError(isInvalid);
  };

  const sendOtp = (hasPassword?: boolean) => {
    void actions.sendOTP(number, 'LoginWithOtp', navigation, 'LoginWithPassword', hasPassword);
    // Someone who returns to this screen later has to confirm their age again.
    setTimeout(() => setTermsAgreed(false), 2000);
  };

  const onReply = (reply?: NumberRefusal) => {
    // If both flags are set, 'blocked' wins. The loading state ends at once, so the button is
    // usable again when the modal closes.
    if (reply?.is_user_blocked || reply?.restricted) {
      setRefusal(reply.is_user_blocked ? 'blocked' : 'restricted');
      loading.end();
    }
    // Runs last, so stopped sign-ups replace a refusal set just above.
    checkSignUpsStopped(reply);
  };

  const onLoginSubmit = () => {
    // The keyboard's submit key calls this directly and bypasses the disabled button, so the
    // inputs are checked again.
    const missingInput = getMissingInput(number, termsAgreed);
    if (missingInput) {
      actions.showErrorMessage({ ...missingInput, isSuccess: false });
      return;
    }
    // Catches only what is thrown synchronously. The server request is not awaited, so its outcome
    // arrives through the callbacks.
    try {
      logSignInStep('mobile_number_submit', { mobile_number: number });
      const { validForm } = validateFormSubmit({ number }, { number: isError });
      if (!validForm) return;
      loading.begin();
      // Has to come before the request, so that the app is ready when a code arrives. The check
      // itself is sent with `disable_otp`; the code is requested through `sendOtp`.
      smsCode.prepare();
      const body = { mobile_number: number, disable_otp: true, deviceId: device.getUniqueId() };
      void actions.checkMobileExistence(body, navigation, onReply, sendOtp);
    } catch (error) {
      callAllEvents('catch-error', false, {
        function: 'onLoginSubmit',
        message: error instanceof Error ? error.message : String(error),
        file: 'EnterMobile.android',
      });
    }
  };

  // Explains a press on the disabled button. With a complete number and the box ticked nothing is
  // missing, so the remaining reason is `isError`, and `invalidNumber` supplies the text.
  const missing = getMissingInput(number, termsAgreed) ?? invalidNumber;

  return (
    <>
      <SignInStep
        color="#2C2FB9"
        picture={require('../../imagesv2/authentication/number_pic.svg')}
        title="Enter mobile number to save game progress."
        subtitle="God promise! We won't share with anyone"
        input={number}
        disablesBackButton
        scrollsToEnd={isComplete(number)}
        maintenanceStatus={commonReducer.serverMaintenances}
        retry={() => void actions.onServiceMaintanenceCheck(loading.end)}
        action={
          <Button
            tertiary
            label="NEXT"
            enablethrottle
            loading={loading.isOn}
            onPress={onLoginSubmit}
            disabled={!number || isError || !termsAgreed}
            disabledWithFeedBack
            disabledToastTitle={missing.title}
            disabledToastBody={missing.description}
          />
        }
        extras={
          <>
            {callerId.isUsable && <CallerIdButton onPress={callerId.trueCallerLogin} />}
            <TextView extraSmallLight align="center" mt={12} lineHeight={16}>
              By continuing to use this application, I hereby agree to the T&amp;C and privacy
              policy, understand that under-age use of this app may be illegal.
            </TextView>
          </>
        }
      >
        <View style={styles.field}>
          <InputBox
            type="mobile"
            label="Enter mobile number"
            inputRef={field}
            value={number}
            onFocused={openPhoneHint}
            onChange={handleChange}
            onBlur={handleBlur}
            onSubmitEditing={onLoginSubmit}
            showValidationError={isError}
            {...validationMessage.mobile}
          />
        </View>
        <Checkbox
          label="I confirm that I am 18+ years old."
          active={termsAgreed}
          onChange={setTermsAgreed}
        />
      </SignInStep>
      {refusal === 'signUpsStopped' && (
        <AccountBlockedModal confirmAction={() => setRefusal(undefined)} />
      )}
      {(refusal === 'blocked' || refusal === 'restricted') && (
        <MultipleAccountsModal
          userBlocked={refusal === 'blocked'}
          confirmAction={() => setRefusal(undefined)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // Leaves room for an error message, so that the checkbox below does not move.
  field: { minHeight: 84 },
});
