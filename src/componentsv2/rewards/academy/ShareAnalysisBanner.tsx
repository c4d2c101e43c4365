/*
 * Draws the banner that invites users to share a link and calls `action` when pressed. The size is
 * worked out once from the window width, and a hand on the left taps in a loop to draw the eye.
 */
import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useLoopingAnimation } from '../../../ui/hooks/useLoopingAnimation';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

/**
 * Leaves 16 on each side, up to a width of 400. The height keeps the ratio of 658 to 118: a window
 * 360 wide gives 328 by about 59.
 */
const width = Math.min(palette.windowWidth - 32, 400);
const height = (118 * width) / 658;

/** One tap every three seconds. */
const tapAnimation = {
  animationName: {
    '0%': { transform: [{ scale: 1 }] },
    '4%': { transform: [{ scale: 0.85 }] },
    '8%': { transform: [{ scale: 1 }] },
  },
  animationDuration: 3000,
} as const;

export function ShareAnalysisBanner({ action }: { action: () => void }) {
  // Turns the animation into a style for the hand. The tap takes the first 8% of the 3000 ms, or
  // 240 ms, and the hand rests for the remainder.
  const loop = useLoopingAnimation();
  return (
    <Pressable
      accessibilityRole="button"
      onPress={action}
      style={({ pressed }) => [styles.banner, pressed && styles.pressed]}
    >
      <Image
        source={require('../../../imagesv2/rewards/share-analysis-ground.svg')}
        contentFit="cover"
        style={[StyleSheet.absoluteFill, styles.ground]}
      />
      <View style={styles.texts}>
        <TextView h3>Share your analysis</TextView>
        <TextView smallBold style={{ color: palette.yellow }}>
          and get rewarded
        </TextView>
      </View>
      <Animated.View style={[styles.hand, loop(tapAnimation)]}>
        <Image
          source={require('../../../imagesv2/rewards/tapping-hand.svg')}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </Pressable>
  );
}

/**
 * The hand is placed absolutely and takes up no room, so the left padding of the texts makes space
 * for it. It reaches past the left and bottom edges, so the banner must not hide its overflow.
 */
const styles = StyleSheet.create({
  banner: { alignSelf: 'center', width, height, justifyContent: 'center', marginVertical: 12 },
  pressed: { opacity: 0.8 },
  ground: { borderRadius: 12 },
  texts: { paddingLeft: 80 },
  hand: { position: 'absolute', left: -10, bottom: -12, width: 100, height: 100 },
});
