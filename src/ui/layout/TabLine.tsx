import { Animated, StyleSheet } from 'react-native';

import { palette } from '../theme/palette';

interface TabLineProps {
  index: number;
  /** The index of the visible page, with fractions during a swipe. */
  position: Animated.AnimatedInterpolation<number>;
}

export const TabLine = ({ index, position }: TabLineProps) => {
  const opacity = position.interpolate({
    inputRange: [index - 1, index, index + 1],
    outputRange: [0, 1, 0],
    extrapolate: 'clamp',
  });
  return <Animated.View style={[styles.line, { opacity }]} />;
};

const styles = StyleSheet.create({
  line: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: 2,
    backgroundColor: palette.secondary,
  },
});
