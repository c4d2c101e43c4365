import { Image } from 'expo-image';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { lazyComponent } from '../../../ui/layout/lazyComponent';
import { palette } from '../../../ui/theme/palette';
import { batAngle, batPicture, batStyle, rotate } from './bat';

const width = 390;
const height = 844;

// Shows the bat without its animation until that is loaded.
const Swing = lazyComponent(
  () => import('./Swing').then((file) => file.Swing),
  <Image source={batPicture} style={[batStyle, rotate(batAngle)]} />,
);

/** A batsman at night who hits the ball out of the stadium. */
export function OnboardingScene() {
  const window = useWindowDimensions();
  const scale = Math.max(palette.windowWidth / width, window.height / height);
  const left = (palette.windowWidth - width) / 2;
  const top = (window.height - height) / 2;

  return (
    <View aria-hidden style={[styles.scene, { left, top, transform: [{ scale }] }]}>
      <Image
        source={require('../../../imagesv2/authentication/stadium.svg')}
        style={styles.scene}
      />
      <Image
        source={require('../../../imagesv2/authentication/batsman.svg')}
        style={styles.batsman}
      />
      <Swing />
    </View>
  );
}

const styles = StyleSheet.create({
  scene: { position: 'absolute', width, height },
  batsman: { position: 'absolute', left: 60, top: 290, width: 240, height: 384 },
});
