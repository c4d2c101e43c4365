/*
 * Lets a new user choose a password, confirm age and terms, and opt in to promotions. The
 * password's validity decides whether the button is enabled, while the missing consent is caught
 * in `submit`, so the checkbox can show its error. The referral step opens only after the server
 * reports that the profile was created.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../core/analytics';
import { device } from '../../platform/device';
import type { AuthScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { Checkbox } from '../../ui/forms/Checkbox';
import { useIfFocused } from '../../ui/hooks/useIfFocused';
import { useTimedFlag } from '../../ui/hooks/useTimedFlag';
import { getPasswordError } from './password/getPasswordError';
import { emptyPassword, isValidPassword, PasswordField } from './password/PasswordField';
import { leaveSignUp } from './step/leaveSignUp';
import { SignInStep } from './step/SignInStep';

export function CreatePassword({ actions, navigation }: AuthScreenProps) {
  const [password, setPassword] = useState(emptyPassword);
  const [termsAgreed, setTermsAgreed] = useState(false);
  const [termsAgreedError, setTermsAgreedError] = useState(false);
  const [promotionsAgreed, setPromotionsAgreed] = useState(false);
  const loading = useTimedFlag(400);
  const [ifFocused] = useIfFocused(password.text);

  const submit = () => {
    // Counts each press that gets here, including those stopped below for lack of consent.
    callAllEvents('create_password_submit');
    loading.begin();
    // No request is sent without consent. The error marks the checkbox and makes the step scroll
    // to its end, where the checkbox is. `loading` has already begun, which is why the button also
    // tests `termsAgreed` before it shows it.
    if (!termsAgreed) return setTermsAgreedError(true);
    const fields = {
      password: password.text,
      is_promotional_subscribed: promotionsAgreed,
      deviceId: device.getUniqueId(),
    };
    // Wrapped at the time of the press, before the request goes out, and called only from the
    // reply.
    const openNextStep = ifFocused(() =>
      navigation.navigate('ReferralCode', { transition: 'bottomTransition' }),
    );
    void actions.addProfileFields(fields, ({ data }) => {
      // Without `profile_created` the user stays on this screen.
      if (data.profile_created) openNextStep();
    });
  };

  return (
    <SignInStep
      color="#2C2FB9"
      picture={require('../../imagesv2/authentication/password_pic.svg')}
      title="Create that top secret password"
      subtitle="Don't even share it with your Bae !"
      input={password.text}
      onLogout={() => leaveSignUp(navigation, actions)}
      disablesBackButton
      scrollsToEnd={termsAgreedError}
      action={
        <Button
          tertiary
          label="NEXT"
          loading={termsAgreed && loading.isOn}
          onPress={submit}
          disabled={!isValidPassword(password)}
          disabledWithFeedBack
          disabledToastTitle="Invalid Request"
          disabledToastBody={getPasswordError(password.text)}
        />
      }
    >
      <PasswordField autoFocus password={password} onChange={setPassword} />
      <View style={styles.boxes}>
        <Checkbox
          label="I am 18+ years old & not part of Andhra Pradesh, Assam, Odissa,Sikkim, Nagaland or Telangana and agree to Terms & Conditions"
          active={termsAgreed}
          onChange={(isChecked) => {
            setTermsAgreed(isChecked);
            setTermsAgreedError(false);
            // A press without consent has already begun `loading`. If it stayed on, ticking the
            // box would make the button look busy although nothing was sent.
            loading.end();
          }}
          isError={termsAgreedError}
        />
        <Checkbox
          label="I would like to get promotional SMS & Email."
          active={promotionsAgreed}
          onChange={(isChecked) => {
            // Sent on ticking and unticking alike; the event doesn't carry the choice.
            callAllEvents('create_password_promotional');
            setPromotionsAgreed(isChecked);
          }}
        />
      </View>
    </SignInStep>
  );
}

const styles = StyleSheet.create({
  boxes: { marginTop: 16, gap: 4 },
});
