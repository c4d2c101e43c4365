import { StyleSheet } from 'react-native';

import { Button } from '../../../ui/Button';
import { TextView } from '../../../ui/TextView';

interface StepLinkProps {
  label: string;
  onPress: () => void;
}

export const StepLink = ({ label, onPress }: StepLinkProps) => (
  <Button hyperlink enablethrottle style={styles.link} onPress={onPress}>
    <TextView smallBold underline>
      {label}
    </TextView>
  </Button>
);

const styles = StyleSheet.create({ link: { minHeight: 44, alignSelf: 'center' } });
