import { useState } from 'react';

import { callUserExperiorEvents } from '../../core/analytics';
import type { Routes } from '../../shell/NavigationService';
import type { AuthScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { isUsable, noPassword, PasswordField } from './password/PasswordField';
import { backToNumber } from './step/leave';
import { SignInStep } from './step/SignInStep';

/** Takes a new password and signs the user in. */
export function ForgotPassword({
  actions,
  navigation,
  userReducer,
}: AuthScreenProps<Routes['ForgotPassword']>) {
  const { mobile_number = '', profile_photo_small } = userReducer.userData;
  const { otp = '' } = navigation.state.params ?? {};
  const [password, setPassword] = useState(noPassword);
  const loading = useTimedFlag(2000);

  const save = () => {
    callUserExperiorEvents('reset_password');
    if (!isUsable(password)) return;
    loading.begin();
    void actions.resetPassword({ otp, mobile_number, password: password.text }, navigation);
  };

  return (
    <SignInStep
      color="#2C2FB9"
      onLogout={() => backToNumber(navigation)}
      picture={profile_photo_small}
      isPhoto
      title="Now enter your new password"
      line="We hope you don't forget it again."
      about={password.text}
      action={
        <Button
          tertiary
          label="SAVE & LOGIN"
          enablethrottle
          loading={loading.isOn}
          onPress={save}
          disabled={!isUsable(password)}
        />
      }
    >
      <PasswordField autoFocus password={password} onChange={setPassword} onSubmit={save} />
    </SignInStep>
  );
}
