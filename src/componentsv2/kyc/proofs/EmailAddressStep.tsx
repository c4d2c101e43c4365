/*
 * Asks for an email address twice and requests a code for it. The parent owns both texts, so they
 * survive when this step is closed and shown again, while the errors and the state of the button
 * last only as long as the step. When the request succeeds, `onSent` gets the address and the
 * parent moves on.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import { InputBox } from '../../../ui/forms/InputBox';
import { useSubmit } from '../../../ui/hooks/usePending';
import { FooterButton } from '../../../ui/layout/FooterButton';
import { KeyboardAware } from '../../../ui/layout/KeyboardAware';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { nextKeyProps } from './nextKeyProps';
import type { EmailFields } from './proofFields';
import { useFieldErrors } from './useFieldErrors';
import type { Edit } from './useFormDraft';

interface EmailAddressStepProps {
  userId?: Id;
  actions: Actions;
  formDataEmail: EmailFields;
  setFormDataEmail: Edit<EmailFields>;
  onSent: (email: string) => void;
}

export function EmailAddressStep(props: EmailAddressStepProps) {
  const { userId, actions, formDataEmail: fields, setFormDataEmail, onSent } = props;
  const { email, confirmEmail } = fields;
  const fieldErrors = useFieldErrors();
  // True from the start if the parent already has a matching pair, as after a return from the code
  // step. Two empty texts are equal as well, hence the test of `confirmEmail`.
  const [canSend, setCanSend] = useState(!!confirmEmail && confirmEmail === email);
  const confirmation = useRef<TextInput>(null);

  // Serves both fields, with `name` telling which one changed. The pair is compared in `next`,
  // because `fields` has the old text until the next render. If both match and the user adds a
  // letter to the first, the confirmation is marked as wrong and the button is disabled.
  const handleChange = (text: string, name: string, isMistake: boolean) => {
    const next = { ...fields, [name]: text };
    const isSame = next.confirmEmail === next.email;
    setFormDataEmail({ [name]: text });
    fieldErrors.setErrors({
      [name]: isMistake,
      ...(next.confirmEmail && { confirmEmail: !isSame }),
    });
    if (next.confirmEmail) setCanSend(isSame);
  };

  const [isSending, send] = useSubmit(async () => {
    callAllEvents('email_verification_link', userId);
    // The keyboard's submit key in the second field calls `send` without regard to `canSend`, so
    // the pair is compared again here.
    if (!fieldErrors.validate(fields) || !email || email !== confirmEmail) return;
    // If the request is not accepted, the step stays open with both texts in place.
    if (await actions.kycEmail(email)) onSent(email);
  });

  // Both fields are locked while the request runs, so the address on screen remains the one the
  // code is sent to.
  return (
    <KeyboardAware
      footer={
        <FooterButton
          label="SEND VERIFICATION OTP"
          disabled={!canSend}
          loading={isSending}
          onPress={send}
        />
      }
    >
      <View style={[card, styles.card]}>
        <TextView h2 align="center" accessibilityRole="header">
          Verify Email address
        </TextView>
        <TextView small align="center" opacity={0.8} lineHeight={20}>
          We&apos;ll email you an OTP. It usually comes within a minute.
        </TextView>
        <InputBox
          type="email"
          {...fieldErrors.field('email')}
          label="Enter your email id"
          value={email}
          disabled={isSending}
          autoComplete="email"
          {...nextKeyProps}
          onSubmitEditing={() => confirmation.current?.focus()}
          onChange={handleChange}
        />
        <InputBox
          type="email"
          {...fieldErrors.field('confirmEmail')}
          label="Confirm email id"
          value={confirmEmail}
          disabled={isSending}
          autoComplete="off"
          inputRef={confirmation}
          onSubmitEditing={send}
          onChange={handleChange}
          onBlur={(text, name) => fieldErrors.handleBlur(text, name, text !== email || !text)}
          validationError="Email id doesn't match"
        />
      </View>
    </KeyboardAware>
  );
}

const styles = StyleSheet.create({ card: { gap: 16, margin: 16, padding: 16 } });
