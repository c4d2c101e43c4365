import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import Animated, { useReducedMotion, type CSSAnimationKeyframes } from 'react-native-reanimated';

import { useLoopingAnimation } from '../../../ui/hooks/useLoopingAnimation';
import { palette } from '../../../ui/theme/palette';
import { batAngle, batPicture, batStyle, rotate } from './bat';

const moveX = (translateX: number) => ({ transform: [{ translateX }] });
const moveY = (translateY: number) => ({ transform: [{ translateY }] });

const swing: CSSAnimationKeyframes = {
  '0%': rotate(batAngle),
  '14%': { ...rotate(batAngle + 8), animationTimingFunction: 'ease-in' },
  '20%': rotate(-20),
  '27%': { ...rotate(-135), animationTimingFunction: 'ease-out' },
  '55%': { ...rotate(-140), animationTimingFunction: 'ease-in-out' },
  '80%': rotate(batAngle),
  '100%': rotate(batAngle),
};

// The ball comes from the right, is hit when the bat is down, and flies in an arc over the stand.
const ballX: CSSAnimationKeyframes = {
  '0%': moveX(180),
  '19%': moveX(0),
  '60%': moveX(150),
  '100%': moveX(150),
};
const ballY: CSSAnimationKeyframes = {
  '0%': moveY(-40),
  '19%': { ...moveY(0), animationTimingFunction: 'ease-out' },
  '60%': moveY(-620),
  '100%': moveY(-620),
};

const getAnimation = (animationName: CSSAnimationKeyframes) => ({
  animationName,
  animationDuration: 4000,
});

export function Swing() {
  const loop = useLoopingAnimation();
  if (useReducedMotion()) return <Image source={batPicture} style={[batStyle, rotate(batAngle)]} />;
  return (
    <>
      <Animated.View style={[batStyle, rotate(batAngle), loop(getAnimation(swing))]}>
        <Image source={batPicture} style={styles.full} />
      </Animated.View>
      <Animated.View style={[styles.ball, loop(getAnimation(ballX))]}>
        <Animated.View style={[styles.seam, loop(getAnimation(ballY))]} />
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  full: { width: '100%', height: '100%' },
  ball: { position: 'absolute', left: 262, top: 598 },
  seam: { width: 20, height: 20, borderRadius: 10, backgroundColor: palette.yellow },
});
