import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native';

import { validationMessage } from '../../core/validation/validationMessage';
import { validateEmail, validateFormSubmit } from '../../core/validation/validators';
import { dropLeavePrompt, type Routes } from '../../shell/NavigationService';
import type { AppScreenProps } from '../../shell/wrappers';
import { InputBox } from '../../ui/forms/InputBox';
import { usePending } from '../../ui/hooks/usePending';
import { useUnsavedChangesGuard } from '../../ui/hooks/useUnsavedChangesGuard';
import { useWhenFocused } from '../../ui/hooks/useWhenFocused';
import { FooterButton } from '../../ui/layout/FooterButton';
import { KeyboardAware } from '../../ui/layout/KeyboardAware';
import { Screen } from '../../ui/layout/Screen';
import { UnsavedAlert } from '../../ui/overlays/UnsavedAlert';
import { TextView } from '../../ui/TextView';
import { ContactBand } from './contact/ContactBand';

export function ContactTellUs(props: AppScreenProps<Routes['ContactTellUs']>) {
  const { actions, navigation, userReducer } = props;
  const { title = '', email } = navigation.state.params ?? {};
  const { email: knownEmail } = userReducer.userData;
  const [form, setForm] = useState({
    email: email ?? knownEmail ?? '',
    // Links may open the screen without a title, and there is no field for the reason.
    reason: title || 'Others',
    message: '',
  });
  const [errors, setErrors] = useState({ email: false, reason: false, message: false });
  const message = useRef<TextInput>(null);
  const whenFocused = useWhenFocused();
  const guard = useUnsavedChangesGuard(!!form.message.trim());

  const handleChange = (text: string, name: string, isError: boolean) => {
    setForm((current) => ({ ...current, [name]: text }));
    if (!isError) setErrors((current) => ({ ...current, [name]: false }));
  };
  const handleBlur = (text: string, name: string, isError: boolean) => {
    setForm((current) => ({ ...current, [name]: text }));
    setErrors((current) => ({ ...current, [name]: isError }));
  };
  const [isSending, send] = usePending(async () => {
    Keyboard.dismiss();
    // The focused field has not been validated yet.
    const validation = validateFormSubmit(form, {
      ...errors,
      email: !knownEmail && !validateEmail(form.email),
      message: !form.message.trim(),
    });
    setErrors(validation.errors);
    if (!validation.validForm) return;
    if (!(await actions.contactUs(form))) return;
    dropLeavePrompt(navigation.state.key);
    whenFocused(navigation.goBack);
  });

  return (
    <Screen title="Contact Us" onBack={guard.goBack}>
      <KeyboardAware footer={<FooterButton label="SEND" loading={isSending} onPress={send} />}>
        <ContactBand>
          <TextView h3>Tell us how can we help</TextView>
          <TextView small opacity={0.8}>
            Enter all the details below and send
          </TextView>
          {!!title && <TextView smallBold>{title}</TextView>}
        </ContactBand>
        <View style={styles.form}>
          <InputBox
            type="email"
            name="email"
            label="Enter Your Email ID"
            value={knownEmail || undefined}
            defaultValue={form.email}
            disabled={!!knownEmail}
            style={!!knownEmail && styles.locked}
            returnKeyType="next"
            onSubmitEditing={() => message.current?.focus()}
            onChange={handleChange}
            onBlur={handleBlur}
            showValidationError={errors.email}
            {...validationMessage.email}
          />
          <InputBox
            inputRef={message}
            name="message"
            label="Enter your message"
            showMultiLine
            onChange={handleChange}
            onBlur={handleBlur}
            showValidationError={errors.message}
            {...validationMessage.message}
          />
        </View>
      </KeyboardAware>
      <UnsavedAlert guard={guard} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  form: { gap: 20, paddingVertical: 24, paddingHorizontal: 16 },
  locked: { width: '100%', opacity: 0.6 },
});
