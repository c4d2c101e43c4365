import { useRef, type Ref } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import type { DateParts } from '../../core/validation/birthDate';
import { validationMessage } from '../../core/validation/validationMessage';
import { InputBox } from './InputBox';

const fields = [
  { name: 'date', label: 'DD', length: 2 },
  { name: 'month', label: 'MM', length: 2 },
  { name: 'year', label: 'YYYY', length: 4 },
] as const;

type Part = keyof DateParts;

interface BirthDateFieldsProps {
  parts: DateParts;
  isErrorShown: (name: Part) => boolean;
  /** `text` contains only digits. */
  onChange: (text: string, name: Part, isError: boolean) => void;
  onBlur?: (text: string, name: Part, isError: boolean) => void;
  disabled?: boolean;
  inputRef?: Ref<TextInput>;
  /** Called after "done" on the keyboard in the last field. */
  onSubmit?: () => void;
}

/**
 * Three fields for day, month and year. The focus moves to the next field when one is complete, and
 * back when it is empty.
 */
export function BirthDateFields(props: BirthDateFieldsProps) {
  const { parts, isErrorShown, onChange, onBlur, disabled, inputRef, onSubmit } = props;
  const inputs = useRef<Partial<Record<Part, TextInput | null>>>({});
  const focusField = (index: number) => {
    const field = fields[index];
    if (field) inputs.current[field.name]?.focus();
  };

  return (
    <View style={styles.row}>
      {fields.map(({ name, label, length }, index) => (
        <InputBox
          key={name}
          style={styles.part}
          type={name}
          name={name}
          label={label}
          value={parts[name]}
          disabled={disabled}
          keyboardType="numeric"
          inputRef={(input) => {
            inputs.current[name] = input;
            if (index > 0) return;
            if (typeof inputRef === 'function') inputRef(input);
            else if (inputRef) inputRef.current = input;
          }}
          returnKeyType={length === 4 ? 'done' : 'next'}
          onSubmitEditing={() => (length === 4 ? onSubmit?.() : focusField(index + 1))}
          onChange={(text, _name, isError) => {
            if (text.length > length) return;
            const digits = text.replaceAll(/\D/g, '');
            onChange(digits, name, isError);
            // "5-" or "5." ends the day, too.
            if (digits.length === length || /^\d\D$/.test(text)) focusField(index + 1);
          }}
          onBlur={(text, _name, isError) => {
            // Many users type "5" for the fifth.
            if (length === 2 && /^[1-9]\D?$/.test(text)) onChange(`0${text[0]}`, name, false);
            else onBlur?.(text, name, isError);
          }}
          onKeyPress={({ nativeEvent }) => {
            if (nativeEvent.key === 'Backspace' && !parts[name]) focusField(index - 1);
          }}
          showValidationError={isErrorShown(name)}
          validationError={validationMessage[name].validationError}
          emptyError={validationMessage[name].emptyError}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  part: { width: '31%' },
});
