import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useLoopingAnimation } from '../../../ui/hooks/useLoopingAnimation';
import { palette } from '../../../ui/theme/palette';

const sliding = {
  animationName: { to: { transform: [{ translateX: 500 }] } },
  animationDuration: 1000,
  animationTimingFunction: 'linear',
} as const;

export function LoadingLine() {
  const loop = useLoopingAnimation();
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.bar, loop(sliding)]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    position: 'absolute',
    top: 0,
    width: '100%',
    height: 4,
    overflow: 'hidden',
    backgroundColor: palette.divider,
  },
  bar: { width: '80%', height: 4, backgroundColor: palette.secondary },
});
