import { useEffect, useState, type ReactNode } from 'react';
import {
  Animated,
  StyleSheet,
  View,
  type LayoutRectangle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { palette } from '../../../ui/palette';
import { bannerPieces } from './StatusBanner';
import type { StatusWords } from './statusWords';

/** Where the pieces stand at first, from the middle of the screen. */
const rows = [-50, 8, 34];

/**
 * Tells that a withdrawal takes longer, before there is anything else to read. Then its pieces fly to
 * their places in the banner below.
 */
export function PendingIntroOverlay({ words, top }: { words: StatusWords; top: number }) {
  const [room, setRoom] = useState<LayoutRectangle>();
  const [isThere, setThere] = useState(true);
  const [flight] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() => new Animated.Value(1));
  const isStill = useReducedMotion();

  useEffect(() => {
    const turn = (value: Animated.Value, toValue: number, duration: number) =>
      Animated.timing(value, { toValue, duration, useNativeDriver: true });
    const show = Animated.sequence([
      Animated.delay(3000),
      ...(isStill ? [] : [turn(flight, 1, 600)]),
      turn(opacity, 0, 500),
      Animated.delay(100),
    ]);
    show.start(({ finished }) => finished && setThere(false));
    return () => show.stop();
  }, [flight, opacity, isStill]);

  if (!isThere) return null;
  return (
    <Animated.View accessibilityLiveRegion="polite" style={[styles.cover, { opacity }]}>
      <View
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}
        style={[styles.room, { top }]}
      >
        {bannerPieces(words).map(({ place, piece }, at) => (
          <Flying key={at} flight={flight} room={room} row={rows[at]} style={place}>
            {piece}
          </Flying>
        ))}
      </View>
    </Animated.View>
  );
}

interface FlyingProps {
  flight: Animated.Value;
  room?: LayoutRectangle;
  row?: number;
  /** Where it arrives. */
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

function Flying({ flight, room, row = 0, style, children }: FlyingProps) {
  const [own, setOwn] = useState<LayoutRectangle>();
  const fly = (start: number) =>
    flight.interpolate({ inputRange: [0, 1], outputRange: [start, 0] });
  const start = room &&
    own && {
      x: (room.width - own.width) / 2 - own.x,
      y: (room.height - own.height) / 2 - own.y + row,
    };

  return (
    <Animated.View
      onLayout={({ nativeEvent }) => setOwn(nativeEvent.layout)}
      style={[
        style,
        start
          ? { transform: [{ translateX: fly(start.x) }, { translateY: fly(start.y) }] }
          : styles.unplaced,
      ]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: palette.background },
  room: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  unplaced: { opacity: 0 },
});
