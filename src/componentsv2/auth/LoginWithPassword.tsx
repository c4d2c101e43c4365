import { useState } from 'react';

import { endSession } from '../../api/http/client';
import { smsCode } from '../../platform/smsCode';
import type { AuthScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { useIfFocused } from '../../ui/hooks/useIfFocused';
import { useTimedFlag } from '../../ui/hooks/useTimedFlag';
import { MultipleAccountsModal } from './number/MultipleAccountsModal';
import { emptyPassword, isValidPassword, PasswordField } from './password/PasswordField';
import { returnToEnterMobile } from './step/leaveSignUp';
import { logSignInStep } from './step/logSignInStep';
import { SignInStep } from './step/SignInStep';
import { StepLink } from './step/StepLink';

export function LoginWithPassword({ actions, navigation, userReducer }: AuthScreenProps) {
  const { mobile_number = '', team_name = '', profile_photo_small } = userReducer.userData;
  const [password, setPassword] = useState(emptyPassword);
  const [isBlocked, setBlocked] = useState(false);
  const loading = useTimedFlag(2000);
  const [ifFocused, cancelPending] = useIfFocused(password.text);

  const submit = () => {
    logSignInStep('login_with_pass_submit');
    if (!isValidPassword(password)) return;
    loading.begin();
    cancelPending();
    const showBlocked = ifFocused(() => setBlocked(true));
    void actions.loginWithPassword(mobile_number, password.text, navigation, showBlocked);
  };

  /** Ignores the response if the user has typed a password in the meantime. */
  const sendOtp = (route: 'Otp' | 'LoginWithOtp', from: string) => {
    endSession();
    const navigate = ifFocused(navigation.navigate);
    void actions.sendOTP(mobile_number, route, { navigate }, from);
  };
  const resetPassword = () => {
    logSignInStep('forgot_password_submit');
    smsCode.prepare();
    sendOtp('Otp', 'forgotPassword');
  };
  const requestOtp = () => {
    logSignInStep('password_login_with_otp');
    sendOtp('LoginWithOtp', 'LoginWithPassword');
  };

  return (
    <>
      <SignInStep
        color="#2C2FB9"
        onLogout={() => returnToEnterMobile(navigation)}
        picture={profile_photo_small}
        isPhoto
        title={`Welcome back, ${team_name}. Enter Password`}
        subtitle="We hope you remember it!"
        input={password.text}
        disablesBackButton
        scrollsToEnd={password.isError}
        action={
          <>
            <Button
              tertiary
              label="LOGIN"
              loading={loading.isOn}
              onPress={submit}
              disabled={!isValidPassword(password)}
            />
            <StepLink label="Login with OTP" onPress={requestOtp} />
          </>
        }
      >
        <PasswordField autoFocus password={password} onChange={setPassword} onSubmit={submit} />
        <StepLink label="Forgot Password ?" onPress={resetPassword} />
      </SignInStep>
      {isBlocked && <MultipleAccountsModal userBlocked confirmAction={() => setBlocked(false)} />}
    </>
  );
}
