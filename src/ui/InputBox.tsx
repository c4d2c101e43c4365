import type { Ref } from 'react';
import { TextInput, View, type StyleProp, type TextInputProps, type ViewStyle } from 'react-native';

import { TextView } from './TextView';

type Report = (text: string, name: string, isError: boolean) => void;

interface InputBoxProps extends Omit<
  TextInputProps,
  'onChange' | 'onBlur' | 'onFocus' | 'onChangeText' | 'value' | 'style' | 'multiline' | 'editable'
> {
  type?: string;
  name?: string;
  label?: string;
  value?: string;
  onChange?: Report;
  onBlur?: Report;
  onFocused?: () => void;
  showValidationError?: boolean;
  validationError?: string;
  emptyError?: string;
  min?: number;
  max?: number;
  dontAllowSpace?: boolean;
  validationType?: string;
  isOTP?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  mb?: number;
  inputRef?: Ref<TextInput>;
  showMultiLine?: boolean;
  ifscMessage?: string;
  apiCheck?: boolean;
  teamNameCheck?: boolean;
  referral?: boolean;
  suggestionClick?: boolean;
  searchSuccess?: boolean;
  showClearButton?: boolean;
  clearCallback?: () => void;
  callback?: (action: 'clear' | 'paste') => void;
}

export function InputBox(props: InputBoxProps) {
  const { name = '', label, value, onChange, onBlur, disabled, style, mb = 0, inputRef } = props;
  return (
    <View style={style ?? { width: '100%', marginBottom: mb }}>
      <TextInput
        ref={inputRef}
        accessibilityLabel={label}
        placeholder={label}
        placeholderTextColor="rgba(255, 255, 255, 0.6)"
        value={value}
        editable={!disabled}
        onChangeText={(text) => onChange?.(text, name, !text.trim())}
        onEndEditing={({ nativeEvent: { text } }) => onBlur?.(text, name, !text.trim())}
        style={{ height: 50, paddingHorizontal: 18, color: '#FFF' }}
      />
      {props.showValidationError && <TextView extraSmall>{props.validationError}</TextView>}
    </View>
  );
}
