import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { useInsets } from '../../../ui/hooks/useInsets';
import { useLoopingAnimation } from '../../../ui/hooks/useLoopingAnimation';

const rolling = {
  animationName: { to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 10_000,
  animationTimingFunction: 'linear',
} as const;

/** Positions that are free on all screen sizes: beside the ring and the timer. */
const balls: readonly ViewStyle[] = [
  { left: -6, top: 80, width: 80, height: 80 },
  { right: -12, top: 56, width: 80, height: 80 },
  { left: 31, top: 276, width: 50, height: 50 },
  { right: 35, top: 252, width: 50, height: 50 },
];

/** The background of the daily game. */
export function Arena() {
  const loop = useLoopingAnimation();
  const { top, bottom } = useInsets();
  return (
    <View style={styles.full}>
      <LinearGradient
        colors={['#3B1FA0', '#1D1763', '#0E1527']}
        locations={[0, 0.45, 0.78]}
        style={StyleSheet.absoluteFill}
      />
      <Image
        source={require('../../../imagesv2/profile/check-in-ground.svg')}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
      <View style={[StyleSheet.absoluteFill, { top, bottom }]}>
        {balls.map((position, index) => (
          <Animated.View key={index} style={[styles.ball, position, loop(rolling)]}>
            <Image source={require('../../../imagesv2/profile/ball.svg')} style={styles.picture} />
          </Animated.View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  full: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  ball: { position: 'absolute', opacity: 0.6 },
  picture: { width: '100%', height: '100%' },
});
