import { useState } from 'react';
import { TextInput, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import type { Navigation } from '../shell/NavigationService';

interface OTPTextViewProps {
  handleTextChange?: (code: string) => void;
  /** Called without a code when the code came by SMS. */
  verifyOTPClick: (code?: string) => void;
  navigation?: Navigation;
  textInputStyle?: StyleProp<TextStyle>;
  offTintColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

export function OTPTextView({ handleTextChange, verifyOTPClick }: OTPTextViewProps) {
  const [code, setCode] = useState('');
  return (
    <TextInput
      accessibilityLabel="One-time code"
      autoFocus
      inputMode="numeric"
      maxLength={4}
      value={code}
      onChangeText={(text) => {
        setCode(text);
        handleTextChange?.(text);
        if (text.length === 4) verifyOTPClick(text);
      }}
      style={{ height: 44, color: '#FFF' }}
    />
  );
}
