/*
 * Sets a new password after a code has been entered. The code comes from the navigation parameters
 * and the number from the stored user data; `save` sends both with the password to
 * `resetPassword`, which also receives `navigation`.
 */
import { useState } from 'react';

import { callUserExperiorEvents } from '../../core/analytics';
import type { Routes } from '../../shell/NavigationService';
import type { AuthScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { useTimedFlag } from '../../ui/hooks/useTimedFlag';
import { emptyPassword, isValidPassword, PasswordField } from './password/PasswordField';
import { returnToEnterMobile } from './step/leaveSignUp';
import { SignInStep } from './step/SignInStep';

export function ForgotPassword({
  actions,
  navigation,
  userReducer,
}: AuthScreenProps<Routes['ForgotPassword']>) {
  const { mobile_number = '', profile_photo_small } = userReducer.userData;
  // The screen can be opened without parameters; the code is then sent as an empty string.
  const { otp = '' } = navigation.state.params ?? {};
  const [password, setPassword] = useState(emptyPassword);
  const loading = useTimedFlag(2000);

  const save = () => {
    callUserExperiorEvents('reset_password');
    // The button is disabled for an invalid password, but the field's `onSubmit` calls `save`
    // directly, so the check is repeated before a request is made.
    if (!isValidPassword(password)) return;
    loading.begin();
    void actions.resetPassword({ otp, mobile_number, password: password.text }, navigation);
  };

  return (
    <SignInStep
      color="#2C2FB9"
      onLogout={() => returnToEnterMobile(navigation)}
      picture={profile_photo_small}
      isPhoto
      title="Now enter your new password"
      subtitle="We hope you don't forget it again."
      input={password.text}
      action={
        <Button
          tertiary
          label="SAVE & LOGIN"
          enablethrottle
          loading={loading.isOn}
          onPress={save}
          disabled={!isValidPassword(password)}
        />
      }
    >
      <PasswordField autoFocus password={password} onChange={setPassword} onSubmit={save} />
    </SignInStep>
  );
}
