/*
 * Draws the outlined one-click login button and leaves the login itself to `onPress`.
 */
import { StyleSheet } from 'react-native';

import { callerIdIcon } from '../../../imagesv2/authentication/callerIdIcon';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';

export const CallerIdButton = ({ onPress }: { onPress: () => void }) => (
  <Button enablethrottle style={styles.button} onPress={onPress}>
    <Icon name={callerIdIcon} width={24} height={24} mr={8} />
    <TextView btnLight>ONE CLICK LOGIN</TextView>
  </Button>
);

/**
 * The radius is half the height (25 of 50), which makes the ends semicircles. Change the two
 * together.
 */
const styles = StyleSheet.create({
  button: {
    height: 50,
    marginTop: 12,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.6)',
    borderRadius: 25,
  },
});
