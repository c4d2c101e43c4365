import { Animated, StyleSheet } from 'react-native';

import { palette } from './palette';

interface TabLineProps {
  /** The place of the tab. */
  index: number;
  /** Which page is in view; between two while they are being swiped. */
  position: Animated.AnimatedInterpolation<number>;
}

/** Marks the tab of the page in view. */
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
