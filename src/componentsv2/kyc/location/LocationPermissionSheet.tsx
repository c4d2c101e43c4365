/*
 * Shows the sheet that explains why the location is needed and offers one button. It keeps no
 * state: the parent decides whether it is open, what the button says and what pressing or closing
 * does.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../ui/Button';
import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';

interface LocationPermissionSheetProps {
  isOpen: boolean;
  /**
   * Lets the same sheet serve two steps: `LocationGate` passes "TURN ON LOCATION" once location
   * was found to be off, and "ALLOW PERMISSION" before.
   */
  buttonText?: string;
  buttonPressed: () => void;
  /**
   * The parent has to set `isOpen` to false here; `LocationGate` also leaves the screen, since the
   * check was not passed.
   */
  onClosed: () => void;
}

export function LocationPermissionSheet(props: LocationPermissionSheetProps) {
  const { isOpen, buttonText = 'Allow Permission', buttonPressed, onClosed } = props;
  return (
    <Sheet
      isOpen={isOpen}
      onClose={onClosed}
      bgColor="#2C59FF"
      radius={26}
      noHandle
      noDragging
      noOutsideTap
    >
      <View style={styles.page}>
        <Image
          source={require('../../../imagesv2/kyc/location_pin.svg')}
          contentFit="contain"
          style={styles.pin}
        />
        <TextView smallBold fontSize={20} align="center">
          We need your permission to access your Location
        </TextView>
        <TextView align="center" opacity={0.9} lineHeight={20}>
          As per the State Governments’ law, we need to verify that you are not from a restricted
          state.
        </TextView>
        <Button
          primary
          style={styles.button}
          label={buttonText}
          textTransform="uppercase"
          onPress={buttonPressed}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, alignItems: 'center', padding: 24 },
  pin: { width: 120, height: 120 },
  button: { marginTop: 8, backgroundColor: '#002FDB' },
});
