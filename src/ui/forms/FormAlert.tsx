import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

import { TextView } from '../TextView';

export function FormAlert({ text }: { text: string }) {
  // Screen readers on phones ignore the role of a text that appears by itself.
  useEffect(() => AccessibilityInfo.announceForAccessibility(text), [text]);
  return (
    <TextView extraSmall accessibilityRole="alert" style={{ color: '#FA4D4D' }}>
      {text}
    </TextView>
  );
}

export const TooYoungAlert = () => (
  <FormAlert text="You should be above 18 years old to play in zorvani" />
);
