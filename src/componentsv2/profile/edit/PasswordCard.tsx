import type { Dispatch, SetStateAction } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { Button } from '../../../ui/Button';
import { InputBox } from '../../../ui/forms/InputBox';
import { usePending } from '../../../ui/hooks/usePending';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { getPasswordErrors, type Passwords } from './passwords';

interface PasswordCardProps {
  /** True if the user has a password. */
  isChange: boolean;
  passwords: Passwords;
  onChange: Dispatch<SetStateAction<Passwords>>;
  /** Returns the ref of a text field, so that the screen can focus it. `index` is 0 or 1. */
  keepInput: (index: number) => (input: TextInput | null) => void;
  onSave: (first: string, second: string) => Promise<void>;
}

export function PasswordCard({
  isChange,
  passwords,
  onChange,
  keepInput,
  onSave,
}: PasswordCardProps) {
  const [first, second] = passwords;
  const errors = getPasswordErrors(passwords, isChange);
  const labels = isChange ? ['Old Password', 'New Password'] : ['New Password', 'Confirm Password'];
  const canSave = !!first?.text && !!second?.text && !errors[0] && !errors[1];
  const [isSaving, save] = usePending(() => onSave(first?.text ?? '', second?.text ?? ''));

  return (
    <>
      <TextView h3 mh={16} mt={8} accessibilityRole="header">
        {`${isChange ? 'Change' : 'Add'}  Password`}
      </TextView>
      <View style={styles.card}>
        {labels.map((label, index) => (
          <InputBox
            key={label}
            type="password"
            label={label}
            min={6}
            max={15}
            // The old password may contain spaces, since sign-up and "Forgot Password ?" accept
            // them.
            dontAllowSpace={!isChange || index === 1}
            value={passwords[index]?.text ?? ''}
            inputRef={keepInput(index)}
            onChange={(text, _name, isMistake) => {
              const entry = { text, isMistake };
              // Password managers fill both fields at once.
              onChange((current) => (index === 0 ? [entry, current[1]] : [current[0], entry]));
            }}
            showValidationError={!!errors[index]}
            validationError={errors[index]}
          />
        ))}
        <Button
          quaternary
          disabled={!canSave}
          loading={isSaving}
          label={isChange ? 'CHANGE PASSWORD' : 'SAVE PASSWORD'}
          onPress={save}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { ...card, gap: 8, marginTop: 12, marginHorizontal: 16, marginBottom: 24, padding: 12 },
});
