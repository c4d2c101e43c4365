import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import Animated, { SlideInDown } from 'react-native-reanimated';

import { Button } from '../../../ui/Button';
import { Backdrop } from '../../../ui/overlays/Backdrop';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

interface FairPlayRestrictionModalProps {
  /** The account type as used in a sentence. */
  account: string;
  confirmAction: () => void;
  onContact: () => void;
}

/** Explains why a new account cannot be unlinked yet. */
export const FairPlayRestrictionModal = (props: FairPlayRestrictionModalProps) => (
  <Backdrop onBack={props.confirmAction} style={styles.veil}>
    <Animated.View entering={SlideInDown.duration(300)} style={styles.card}>
      <Image
        source={require('../../../imagesv2/leagues/banner/fairplay.svg')}
        style={styles.picture}
      />
      <TextView h2 accessibilityRole="header">
        Fair Play Restriction
      </TextView>
      <TextView align="center" lineHeight={20}>
        {`To provide fairplay for all users we only allow unlinking the\n${props.account} after 14 days from the ${props.account} verification date.`}
      </TextView>
      <TextView align="center" lineHeight={20}>
        {'In case if you have any questions, please '}
        <TextView
          underline
          accessibilityRole="link"
          onPress={() => {
            props.confirmAction();
            props.onContact();
          }}
          style={styles.green}
        >
          Contact us.
        </TextView>
      </TextView>
      <Button primary label="OKAY!" onPress={props.confirmAction} />
    </Animated.View>
  </Backdrop>
);

const styles = StyleSheet.create({
  veil: { padding: 24 },
  card: {
    alignItems: 'center',
    gap: 16,
    padding: 20,
    borderRadius: 16,
    backgroundColor: palette.card,
  },
  picture: { width: 96, height: 96 },
  green: { color: palette.secondary },
});
