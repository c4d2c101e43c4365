import { Image } from 'expo-image';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useReducedMotion, type CSSAnimationKeyframes } from 'react-native-reanimated';

const width = 390;
const height = 844;

const loop = { animationDuration: 4000, animationIterationCount: 'infinite' } as const;

const turn = (degrees: number) => ({ transform: [{ rotate: `${degrees}deg` }] });
const moveX = (translateX: number) => ({ transform: [{ translateX }] });
const moveY = (translateY: number) => ({ transform: [{ translateY }] });

const backLift = 130;
const swing: CSSAnimationKeyframes = {
  '0%': turn(backLift),
  '14%': { ...turn(backLift + 8), animationTimingFunction: 'ease-in' },
  '20%': turn(-20),
  '27%': { ...turn(-135), animationTimingFunction: 'ease-out' },
  '55%': { ...turn(-140), animationTimingFunction: 'ease-in-out' },
  '80%': turn(backLift),
  '100%': turn(backLift),
};

// Bowled from the right, hit when the bat comes down, and out over the stand in an arc.
const across: CSSAnimationKeyframes = {
  '0%': moveX(180),
  '19%': moveX(0),
  '60%': moveX(150),
  '100%': moveX(150),
};
const upAndAway: CSSAnimationKeyframes = {
  '0%': moveY(-40),
  '19%': { ...moveY(0), animationTimingFunction: 'ease-out' },
  '60%': moveY(-620),
  '100%': moveY(-620),
};

/** A night match: the batsman hits the ball out of the stadium, over and over. */
export function OnboardingScene() {
  const window = useWindowDimensions();
  const isStill = useReducedMotion();
  const play = (animationName: CSSAnimationKeyframes) => !isStill && { ...loop, animationName };
  const scale = Math.max(window.width / width, window.height / height);
  const left = (window.width - width) / 2;
  const top = (window.height - height) / 2;

  return (
    <View aria-hidden style={[styles.scene, { left, top, transform: [{ scale }] }]}>
      <Image source={require('../../imagesv2/authentication/stadium.svg')} style={styles.scene} />
      <Image source={require('../../imagesv2/authentication/batsman.svg')} style={styles.batsman} />
      <Animated.View style={[styles.bat, turn(backLift), play(swing)]}>
        <Image source={require('../../imagesv2/authentication/bat.svg')} style={styles.full} />
      </Animated.View>
      {!isStill && (
        <Animated.View style={[styles.ball, play(across)]}>
          <Animated.View style={[styles.seam, play(upAndAway)]} />
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  scene: { position: 'absolute', width, height },
  full: { width: '100%', height: '100%' },
  batsman: { position: 'absolute', left: 60, top: 290, width: 240, height: 384 },
  // Turns about the shoulder.
  bat: {
    position: 'absolute',
    left: 151,
    top: 412,
    width: 72,
    height: 228,
    transformOrigin: '36px 24px',
  },
  ball: { position: 'absolute', left: 262, top: 598 },
  seam: { width: 20, height: 20, borderRadius: 10, backgroundColor: '#FED301' },
});
