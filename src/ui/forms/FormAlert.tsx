import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

import { TextView, type TextViewProps } from '../TextView';

interface FormAlertProps extends TextViewProps {
  children: string;
}

/** `accessibilityLabel` is read instead of a text that is unclear without its place. */
export function FormAlert(props: FormAlertProps) {
  const { accessibilityLabel: spoken = props.children } = props;
  // Screen readers on phones ignore the role of a text that appears by itself.
  useEffect(() => AccessibilityInfo.announceForAccessibility(spoken), [spoken]);
  return <TextView extraSmall accessibilityRole="alert" style={{ color: '#FA4D4D' }} {...props} />;
}

export const TooYoungAlert = () => (
  <FormAlert>You should be above 18 years old to play in zorvani</FormAlert>
);
