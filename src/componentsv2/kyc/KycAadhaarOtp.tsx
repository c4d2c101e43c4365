import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { sendAadhaarCode, verifyAadhaarCode } from '../../api/aadhaar';
import { exitApp } from '../../api/clubTalk/exitApp';
import { callAllEvents } from '../../core/analytics';
import { formatSeconds } from '../../core/format/countDown';
import { asString } from '../../core/validation/textChecks';
import { validationMessage } from '../../core/validation/validationMessage';
import type { Routes } from '../../shell/NavigationService';
import type { AppScreenProps } from '../../shell/wrappers';
import { RestrictedStateModal } from '../../ui/account/RestrictedStateModal';
import { Button } from '../../ui/Button';
import { InputBox } from '../../ui/forms/InputBox';
import { useSubmit } from '../../ui/hooks/usePending';
import { useWhenFocused } from '../../ui/hooks/useWhenFocused';
import { Delayed } from '../../ui/layout/Delayed';
import { FooterButton } from '../../ui/layout/FooterButton';
import { HelpButton } from '../../ui/layout/HelpButton';
import { KeyboardAware } from '../../ui/layout/KeyboardAware';
import { Screen } from '../../ui/layout/Screen';
import { LiveRegion } from '../../ui/LiveRegion';
import { ScreenModal } from '../../ui/overlays/ScreenModal';
import { TextView } from '../../ui/TextView';
import { tabular } from '../../ui/theme/fonts';
import { palette } from '../../ui/theme/palette';

const DOWNTIME = 'We are experiencing downtime. Please try after some time';
const CODE_LENGTH = 6;

/** Verifies an Aadhaar with the code that was sent to its registered phone number. */
export function KycAadhaarOtp(props: AppScreenProps<Routes['KycAadhaarOtp']>) {
  const { navigation, actions, userReducer } = props;
  const { userData, restrictedStates } = userReducer;
  const [params] = useState(navigation.state.params ?? {});
  const { aadhaarNumber, timeOpened } = params;
  const [reference, setReference] = useState(params.ref_id);
  const [otp, setOtp] = useState('');
  const [hasError, setError] = useState(false);
  const [countdown, restartCountdown] = useResendCountdown();
  const [restriction, setRestriction] = useState<'age' | 'state'>();
  const whenFocused = useWhenFocused();

  const resend = async () => {
    restartCountdown();
    callAllEvents('aadhaar_resend_otp_pressed', userData.id);
    if (!aadhaarNumber) return;
    const response = await sendAadhaarCode(aadhaarNumber);
    if (response.ok) setReference(response.data.ref_id);
    else
      actions.showErrorMessage({
        title: asString(response.data?.message) || DOWNTIME,
        description: '',
      });
  };

  const [isVerifying, verify] = useSubmit(async () => {
    void actions.getProfile();
    callAllEvents('aadhaar_verify_button_pressed', userData.id, { timeOpened });
    if (!otp || !reference) return;
    const { ok, failed, status, data } = await verifyAadhaarCode(otp, reference);
    if (ok) {
      callAllEvents('aadhaar_verify_success', userData.id, { timeOpened });
      void actions.getProfile();
      actions.showErrorMessage({
        title: asString(data.message) || 'Aadhaar verified successfully.',
        description: 'You Aadhaar details are successfully verified.',
        isSuccess: true,
      });
      whenFocused(() => navigation.pop(2));
    } else if (status === 400 && data?.state_restriction) {
      setRestriction('state');
    } else if (status === 400 && data?.age_restriction) {
      setRestriction('age');
    } else if (failed) {
      actions.showErrorMessage({ title: asString(data?.message) || DOWNTIME, description: '' });
    } else {
      const wrong = 'Wrong OTP entered';
      actions.showErrorMessage(
        data.title === wrong
          ? { title: wrong, description: asString(data.message) || '' }
          : {
              title: asString(data.message) || wrong,
              description: 'Please check your OTP and try again',
            },
      );
    }
  });

  return (
    <Screen title="Verify OTP" onBack={navigation.goBack} right={<HelpButton />}>
      <KeyboardAware
        footer={
          <FooterButton
            label="VERIFY OTP"
            disabled={otp.length !== CODE_LENGTH}
            loading={isVerifying}
            onPress={verify}
          />
        }
      >
        <View style={styles.form}>
          <TextView h3>OTP sent to Aadhaar registered Number</TextView>
          <InputBox
            name="otp"
            label="Enter OTP"
            isOTP
            min={CODE_LENGTH}
            max={CODE_LENGTH}
            maxLength={CODE_LENGTH}
            value={otp}
            keyboardType="number-pad"
            autoComplete="one-time-code"
            autoFocus
            onChange={(text) => {
              setOtp(text);
              if (text.length === CODE_LENGTH) Keyboard.dismiss();
            }}
            onBlur={(_text, _name, isMistake) => setError(isMistake)}
            onFocused={() => setError(false)}
            showValidationError={hasError}
            emptyError={validationMessage.aadhaarOtp.emptyError}
            validationError={validationMessage.aadhaarOtp.validationError}
          />
          {countdown === undefined ? (
            <Button
              hyperlink
              style={styles.resend}
              label="Resend OTP"
              fontSize={14}
              onPress={() => void resend()}
            />
          ) : (
            <TextView small style={styles.countdown}>
              {formatSeconds(countdown)}
            </TextView>
          )}
          {isVerifying && <SlowResponseHint />}
        </View>
      </KeyboardAware>
      {restriction && (
        <ScreenModal onBack={navigation.goBack}>
          <RestrictedStateModal
            ageRestriction={restriction}
            restrictedStates={restrictedStates.restricted_states}
            buttonLabel={restriction === 'age' ? 'Exit Game' : 'Play Free League'}
            confirmAction={exitApp}
          />
        </ScreenModal>
      )}
    </Screen>
  );
}

const TICKS = 45;

/**
 * Counts down until the user can request another code, then returns undefined. Each step takes 1.4
 * seconds.
 */
function useResendCountdown(): [left: number | undefined, restart: () => void] {
  const [ticks, setTicks] = useState(0);
  const isRunning = ticks <= TICKS;
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setTicks((current) => current + 1), 1400);
    return () => clearInterval(timer);
  }, [isRunning]);
  return [isRunning ? TICKS - ticks : undefined, () => setTicks(0)];
}

const SlowResponseHint = () => (
  <LiveRegion>
    <Delayed waitBeforeShow={4000}>
      <TextView small lineHeight={20} style={styles.slow}>
        Hold tight! It takes less than a minute for us to verify your Aadhaar details.
      </TextView>
    </Delayed>
  </LiveRegion>
);

const styles = StyleSheet.create({
  form: { gap: 16, padding: 16 },
  resend: { alignSelf: 'flex-start' },
  countdown: { height: 44, lineHeight: 44, ...tabular },
  slow: { color: palette.yellow },
});
