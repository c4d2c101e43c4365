/*
 * Renders an underlined text link, white unless `color` is given, on a throttled button that is
 * centred and stays at least 44 high for fingers.
 */
import { StyleSheet } from 'react-native';

import { Button } from '../../../ui/Button';
import { TextView } from '../../../ui/TextView';

interface StepLinkProps {
  label: string;
  color?: string;
  onPress: () => void;
}

export const StepLink = ({ label, color = '#FFF', onPress }: StepLinkProps) => (
  <Button hyperlink enablethrottle style={styles.link} onPress={onPress}>
    <TextView smallBold underline style={{ color }}>
      {label}
    </TextView>
  </Button>
);

const styles = StyleSheet.create({ link: { minHeight: 44, alignSelf: 'center' } });
