import { Image } from 'expo-image';
import Animated from 'react-native-reanimated';

import { useLoopingAnimation } from '../../../../ui/hooks/useLoopingAnimation';

const animations = [
  {
    '0%, 60%, 100%': { transform: [{ rotate: '0deg' }] },
    '70%, 90%': { transform: [{ rotate: '-6deg' }] },
    '80%': { transform: [{ rotate: '6deg' }] },
  },
  {
    '0%, 60%, 100%': { transform: [{ translateY: 0 }] },
    '75%': { transform: [{ translateY: -12 }] },
    '90%': { transform: [{ translateY: -4 }] },
  },
  {
    '0%, 60%, 100%': { transform: [{ scale: 1 }] },
    '80%': { transform: [{ scale: 1.1 }] },
  },
] as const;

export const pickRandomGift = (): number => Math.floor(Math.random() * animations.length);

interface GiftProps {
  size: number;
  /** Index of the animation. */
  kind?: number;
}

export function Gift({ size, kind = 0 }: GiftProps) {
  const loop = useLoopingAnimation();
  const animation = {
    animationName: animations[kind],
    animationDuration: 2000,
  } as const;
  return (
    <Animated.View style={[{ width: size, height: size }, loop(animation)]}>
      <Image source={require('../../../../imagesv2/leagues/offers_gift.svg')} style={{ flex: 1 }} />
    </Animated.View>
  );
}
