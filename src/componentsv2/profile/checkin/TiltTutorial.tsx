import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import { LottieLoader } from '../../../ui/animations/LottieLoader';
import { Button } from '../../../ui/Button';
import { ScreenModal } from '../../../ui/overlays/ScreenModal';
import { TextView } from '../../../ui/TextView';
import { tiltTutorialAnimation } from './tiltTutorialAnimation';

export const tiltHint = 'Tilt your phone left or right to control the player.';

/** Explains the controls before the first game. */
export const TiltTutorial = ({ onDone }: { onDone: () => void }) => (
  <ScreenModal onBack={onDone}>
    <Animated.View aria-modal entering={FadeIn} style={styles.veil}>
      <View style={styles.picture}>
        <LottieLoader source={tiltTutorialAnimation} loop />
      </View>
      <TextView h3 align="center" lineHeight={24}>
        {tiltHint}
      </TextView>
      <Button primary width={200} label="GOT IT" onPress={onDone} />
    </Animated.View>
  </ScreenModal>
);

const styles = StyleSheet.create({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 24,
    backgroundColor: 'rgba(0, 0, 0, 0.9)',
  },
  picture: { width: 300, height: 300, flexShrink: 1 },
});
