import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, ZoomIn } from 'react-native-reanimated';

import { Backdrop } from '../../../ui/overlays/Backdrop';
import { TextView } from '../../../ui/TextView';

interface PromoAppliedModalProps {
  visible: boolean;
  text?: string;
}

export function PromoAppliedModal({ visible, text }: PromoAppliedModalProps) {
  if (!visible) return null;
  return (
    <Backdrop style={styles.veil}>
      <Animated.View entering={ZoomIn.duration(300)}>
        <Image
          source={require('../../../imagesv2/joinleague/promo-applied.svg')}
          style={styles.lock}
        />
      </Animated.View>
      <Animated.View entering={FadeIn.delay(300).duration(200)}>
        <TextView h1 align="center">
          {text}
        </TextView>
      </Animated.View>
    </Backdrop>
  );
}

const styles = StyleSheet.create({
  veil: { alignItems: 'center', gap: 24, padding: 32 },
  lock: { width: 200, height: 200 },
});
