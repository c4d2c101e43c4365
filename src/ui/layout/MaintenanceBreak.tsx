/*
 * Renders a centred column with a logo, a picture, a message and a button. It keeps no state: the
 * parent decides when it is visible and what a retry does.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Button } from '../Button';
import { TextView } from '../TextView';
import { palette } from '../theme/palette';

interface MaintenanceBreakProps {
  /**
   * Called without arguments, so the press event doesn't reach it.
   */
  retry: () => void;
  description?: string;
  btnText?: string;
}

/**
 * The line break splits the message after the comma.
 */
const text = "We are out for a quick maintenance break, \n we'll be back shortly";

export function MaintenanceBreak(props: MaintenanceBreakProps) {
  // The defaults replace only undefined. An empty `description` is kept and leaves the message
  // blank.
  const { retry, description = text, btnText = 'RETRY' } = props;
  return (
    <View style={styles.column}>
      <Image
        accessibilityLabel="Zorvani"
        source={require('../../imagesv2/shell/logo.svg')}
        contentFit="contain"
        style={styles.logo}
      />
      <Image source={require('../../imagesv2/ui/fix.svg')} style={styles.picture} />
      <TextView body align="center" mv={16} mh={8}>
        {description}
      </TextView>
      <Button
        primary
        width={200}
        borderRadius={4}
        style={styles.button}
        label={btnText}
        onPress={() => retry()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.card,
  },
  logo: { width: 200, height: 80 },
  picture: { width: 220, height: 140, marginTop: 16 },
  button: { height: 45 },
});
