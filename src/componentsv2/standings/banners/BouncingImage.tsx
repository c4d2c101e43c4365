import { Image } from 'expo-image';
import Animated, { useReducedMotion } from 'react-native-reanimated';

interface BouncingImageProps {
  source: number;
  size: number;
}

const bounces = {
  animationName: {
    '0%': { transform: [{ scale: 0.6 }] },
    '50%': { transform: [{ scale: 1.1 }] },
    '75%': { transform: [{ scale: 0.96 }] },
    '100%': { transform: [{ scale: 1 }] },
  },
  animationDuration: 600,
} as const;

/** Bounces once when it is first shown. */
export const BouncingImage = ({ source, size }: BouncingImageProps) => (
  <Animated.View style={!useReducedMotion() && bounces}>
    <Image source={source} style={{ width: size, height: size }} />
  </Animated.View>
);
