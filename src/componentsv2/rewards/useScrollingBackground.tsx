import { Image } from 'expo-image';
import { useState } from 'react';
import { Animated, StyleSheet, type ScrollViewProps } from 'react-native';

const HEIGHT = 300;

/** Returns an image behind the header and the top of the page. It scrolls with the page. */
export function useScrollingBackground(source: number) {
  const [offset] = useState(() => new Animated.Value(0));
  const translateY = offset.interpolate({
    inputRange: [0, HEIGHT],
    outputRange: [0, -HEIGHT],
    extrapolate: 'clamp',
  });
  const onScroll: ScrollViewProps['onScroll'] = ({ nativeEvent }) =>
    offset.setValue(nativeEvent.contentOffset.y);

  return {
    onScroll,
    background: (
      <Animated.View style={[styles.ground, { transform: [{ translateY }] }]}>
        <Image
          source={source}
          contentFit="cover"
          contentPosition="top"
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    ),
  };
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: HEIGHT },
});
