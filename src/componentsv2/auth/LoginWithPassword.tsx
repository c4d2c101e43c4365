import { useState } from 'react';

import { endSession } from '../../api/http/client';
import { smsCode } from '../../platform/smsCode';
import type { AuthScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { useIfFocused } from '../../ui/useIfFocused';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { MultipleAccountsModal } from './number/MultipleAccountsModal';
import { isUsable, noPassword, PasswordField } from './password/PasswordField';
import { backToNumber } from './step/leave';
import { logSignInStep } from './step/logSignInStep';
import { SignInStep } from './step/SignInStep';
import { StepLink } from './step/StepLink';

/** Signs in a returning user with the password. */
export function LoginWithPassword({ actions, navigation, userReducer }: AuthScreenProps) {
  const { mobile_number = '', team_name = '', profile_photo_small } = userReducer.userData;
  const [password, setPassword] = useState(noPassword);
  const [isBlocked, setBlocked] = useState(false);
  const loading = useTimedFlag(2000);
  const [ifFocused, cancelPending] = useIfFocused(password.text);

  const submit = () => {
    logSignInStep('login_with_pass_submit');
    if (!isUsable(password)) return;
    loading.begin();
    cancelPending();
    const block = ifFocused(() => setBlocked(true));
    void actions.loginWithPassword(mobile_number, password.text, navigation, block);
  };

  /** Leads to the code, unless the user has remembered the password by the time it is sent. */
  const sendCode = (route: 'Otp' | 'LoginWithOtp', from: string) => {
    endSession();
    const navigate = ifFocused(navigation.navigate);
    void actions.sendOTP(mobile_number, route, { navigate }, from);
  };
  const resetPassword = () => {
    logSignInStep('forgot_password_submit');
    smsCode.prepare();
    sendCode('Otp', 'forgotPassword');
  };
  const askForCode = () => {
    logSignInStep('password_login_with_otp');
    sendCode('LoginWithOtp', 'LoginWithPassword');
  };

  return (
    <>
      <SignInStep
        color="#2C2FB9"
        onLogout={() => backToNumber(navigation)}
        picture={profile_photo_small}
        isPhoto
        title={`Welcome back, ${team_name}. Enter Password`}
        line="We hope you remember it!"
        about={password.text}
        blocksBack
        showsEnd={password.isError}
        action={
          <>
            <Button
              tertiary
              label="LOGIN"
              loading={loading.isOn}
              onPress={submit}
              disabled={!isUsable(password)}
            />
            <StepLink label="Login with OTP" onPress={askForCode} />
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
