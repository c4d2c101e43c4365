/*
 * Wraps the shared input box for passwords and keeps no state: text and error flag travel together
 * in one `Password` that the parent owns.
 */
import { InputBox } from '../../../ui/forms/InputBox';
import { getPasswordError, passwordLength } from './getPasswordError';

interface Password {
  text: string;
  isError: boolean;
}

/**
 * Carries no error, so an untouched field shows none. `isValidPassword` still rejects it because
 * the text is empty.
 */
export const emptyPassword: Password = { text: '', isError: false };

export const isValidPassword = ({ text, isError }: Password): boolean => text !== '' && !isError;

interface PasswordFieldProps {
  password: Password;
  onChange: (password: Password) => void;
  onSubmit?: () => void;
  autoFocus?: boolean;
}

/**
 * The flag comes from the input box, the message from `getPasswordError`. Both use
 * `passwordLength`, so the limits agree.
 */
export function PasswordField({ password, onChange, onSubmit, autoFocus }: PasswordFieldProps) {
  return (
    <InputBox
      type="password"
      label="Enter password in 5+ characters"
      {...passwordLength}
      autoFocus={autoFocus}
      value={password.text}
      onChange={(text, _name, isError) => onChange({ text, isError })}
      onSubmitEditing={onSubmit}
      showValidationError={password.isError}
      validationError={getPasswordError(password.text)}
    />
  );
}
