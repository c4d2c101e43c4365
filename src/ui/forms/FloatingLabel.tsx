import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { TextView } from '../TextView';
import { palette } from '../theme/palette';

interface FloatingLabelProps {
  text: string;
  isRaised: boolean;
}

const animation = { duration: 200, easing: Easing.inOut(Easing.ease) };

export function FloatingLabel({ text, isRaised }: FloatingLabelProps) {
  const position = useSharedValue(isRaised ? 1 : 0);
  const movingStyle = useAnimatedStyle(() => ({
    transform: [
      { translateY: interpolate(position.value, [0, 1], [16, 4]) },
      { scale: interpolate(position.value, [0, 1], [1, 12 / 14]) },
    ],
  }));

  useEffect(() => {
    position.set(withTiming(isRaised ? 1 : 0, animation));
  }, [isRaised, position]);

  return (
    // Hidden from screen readers, since the field has the same label.
    <Animated.View aria-hidden style={[styles.label, movingStyle]}>
      <TextView small truncate style={styles.text}>
        {text}
      </TextView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  label: {
    position: 'absolute',
    top: 0,
    left: 20,
    right: 0,
    pointerEvents: 'none',
    transformOrigin: '0 0',
  },
  text: { color: palette.quiet },
});
