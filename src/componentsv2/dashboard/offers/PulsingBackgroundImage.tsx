import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { FocusEvents } from '../../../shell/NavigationService';

const pulse = {
  animationName: {
    '0%': { opacity: 0.7 },
    '25%': { opacity: 0.65 },
    '50%': { opacity: 0.4 },
    '75%': { opacity: 0.65 },
    '100%': { opacity: 0.7 },
  },
  animationDuration: 4000,
  animationTimingFunction: 'linear',
} as const;

/**
 * A strip of light at the top of its parent. It pulses once each time the user returns to the
 * screen.
 */
export function PulsingBackgroundImage({ style }: { style?: StyleProp<ViewStyle> }) {
  const [visits, setVisits] = useState(0);
  const isReducedMotion = useReducedMotion();
  return (
    <>
      <FocusEvents
        onWillFocus={({ action }) => {
          if (action === 'back' || action === 'navigate') setVisits((count) => count + 1);
        }}
      />
      <Animated.View key={visits} style={[styles.strip, !isReducedMotion && pulse, style]}>
        <Image
          source={require('../../../imagesv2/dashboard/ipl.svg')}
          contentFit="fill"
          style={styles.picture}
        />
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', top: 0, left: 0, right: 0, height: 80, opacity: 0.7 },
  picture: { flex: 1 },
});
