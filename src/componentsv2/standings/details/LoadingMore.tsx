import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useLoopingAnimation } from '../../../ui/hooks/useLoopingAnimation';
import { TextView } from '../../../ui/TextView';

const pulse = (index: number) =>
  ({
    animationName: { from: { opacity: 0.3 }, to: { opacity: 1 } },
    animationDuration: 400,
    animationDelay: index * 130,
    animationDirection: 'alternate',
  }) as const;

export function LoadingMore() {
  const loop = useLoopingAnimation();
  return (
    <View style={styles.pill}>
      {[0, 1, 2].map((index) => (
        <Animated.View key={index} style={[styles.dot, loop(pulse(index))]} />
      ))}
      <TextView extraSmallBold ml={4}>
        Loading
      </TextView>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    marginVertical: 16,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: '#148F17',
  },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: '#fff' },
});
