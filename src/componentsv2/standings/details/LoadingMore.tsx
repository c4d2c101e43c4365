import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { TextView } from '../../../ui/TextView';
import { useLoopingAnimation } from '../../../ui/useLoopingAnimation';

const pulse = (place: number) =>
  ({
    animationName: { from: { opacity: 0.3 }, to: { opacity: 1 } },
    animationDuration: 400,
    animationDelay: place * 130,
    animationDirection: 'alternate',
  }) as const;

export function LoadingMore() {
  const loop = useLoopingAnimation();
  return (
    <View style={styles.pill}>
      {[0, 1, 2].map((place) => (
        <Animated.View key={place} style={[styles.dot, loop(pulse(place))]} />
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
