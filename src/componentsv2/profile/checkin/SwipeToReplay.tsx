import { Image } from 'expo-image';
import { useRef, useState } from 'react';
import {
  Animated,
  Platform,
  StyleSheet,
  View,
  type GestureResponderHandlers,
  type ViewStyle,
} from 'react-native';

import { device } from '../../../platform/device';
import { LightSweep } from '../../../ui/animations/LightSweep';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

const trackWidth = Math.min(palette.windowWidth * 0.8, 400);
const trackLeft = (palette.windowWidth - trackWidth) / 2;
/** In points. The ball follows the finger from `minX` to `maxX`, where the swipe is complete. */
const minX = 30;
const maxX = Math.min(330, palette.windowWidth - minX);

export function SwipeToReplay({ onArrive }: { onArrive: () => void }) {
  const [offset] = useState(() => new Animated.Value(0));
  const touch = useRef({ pageX: 0, position: 0 });

  const returnToStart = () =>
    Animated.spring(offset, { toValue: 0, useNativeDriver: Platform.OS !== 'web' }).start();
  const finish = () => {
    device.vibrate(40);
    onArrive();
  };
  const dragHandlers: GestureResponderHandlers = {
    onStartShouldSetResponder: () => true,
    onMoveShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: ({ nativeEvent: { pageX, locationX } }) => {
      touch.current = { pageX, position: trackLeft + locationX };
    },
    onResponderMove: ({ nativeEvent: { pageX } }) => {
      const moved = pageX - touch.current.pageX;
      const position = touch.current.position + moved;
      if (position > maxX) finish();
      else if (position < minX) returnToStart();
      else offset.setValue(moved);
    },
    onResponderRelease: returnToStart,
    onResponderTerminate: returnToStart,
  };

  return (
    <View style={styles.track}>
      <View style={styles.ground}>
        <TextView smallBold opacity={0.8}>
          Swipe to play again
        </TextView>
        <LightSweep distance={trackWidth} />
      </View>
      <Animated.View
        {...dragHandlers}
        accessible
        accessibilityRole="button"
        accessibilityLabel="Swipe to play again"
        // Screen reader users double-tap instead of swiping.
        accessibilityActions={[{ name: 'activate' }]}
        onAccessibilityAction={onArrive}
        style={[styles.handle, webStyle, { transform: [{ translateX: offset }] }]}
      >
        <View style={styles.picture}>
          <Image source={require('../../../imagesv2/profile/ball.svg')} style={styles.ball} />
        </View>
      </Animated.View>
    </View>
  );
}

/** In browsers, the page would scroll, or its images would be dragged. */
const webStyle = Platform.select({
  web: { touchAction: 'none', userSelect: 'none' } as ViewStyle,
});

const handleSize = 110;

const styles = StyleSheet.create({
  track: { width: trackWidth, height: handleSize, justifyContent: 'center' },
  ground: {
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    paddingLeft: 80,
    borderRadius: 40,
    backgroundColor: palette.primary,
  },
  handle: { position: 'absolute', left: 0, width: handleSize, height: handleSize },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  ball: { width: 84, height: 84 },
});
