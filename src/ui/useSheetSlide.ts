import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  Platform,
  type GestureResponderHandlers,
  type LayoutChangeEvent,
} from 'react-native';

import { lessMotion } from './lessMotion';
import { palette } from './palette';

/** In points, or as a share of the phone's height. */
export type SheetHeight = number | `${number}%`;

interface Slide {
  isOpen: boolean;
  onClose: () => void;
  /** It has left the screen. */
  onGone: () => void;
  snapPoints?: readonly SheetHeight[];
}

const inPoints = (height: SheetHeight): number =>
  typeof height === 'number' ? height : (parseFloat(height) / 100) * palette.windowHeight;

/** How far the sheet stands below its full height at each of its snap points, the lowest first. */
export function placesOf(snapPoints: readonly SheetHeight[] = [0]): number[] {
  const heights = snapPoints.map(inPoints);
  const full = heights.at(-1) ?? 0;
  return heights.map((height) => full - height);
}

/** A quick pull counts for more than its way. */
const MOMENT_AHEAD = 150;
const PULLED_DOWN = 80;

/** Where a sheet goes that was let go there: to the nearest place, or away. */
export function nextPlace(places: readonly number[], at: number, speed: number): number | 'away' {
  const aim = at + speed * MOMENT_AHEAD;
  if (aim > Math.max(...places) + PULLED_DOWN) return 'away';
  return places.reduce((best, place) =>
    Math.abs(place - aim) < Math.abs(best - aim) ? place : best,
  );
}

/** Moves a sheet in, out, and under the user's finger. */
export function useSheetSlide({ isOpen, onClose, onGone, snapPoints }: Slide) {
  const places = placesOf(snapPoints);
  const [below, setBelow] = useState(places[0] ?? 0);
  const [offset] = useState(() => new Animated.Value(palette.windowHeight));
  const [veil] = useState(() => new Animated.Value(0));
  const height = useRef(palette.windowHeight);

  const slide = (value: Animated.Value, toValue: number) =>
    Animated.timing(value, {
      toValue,
      duration: lessMotion() ? 0 : 250,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });

  const start = useEffectEvent(() => {
    const motion = Animated.parallel([
      slide(veil, isOpen ? 1 : 0),
      slide(offset, isOpen ? below : height.current),
    ]);
    motion.start(({ finished }) => {
      if (finished && !isOpen) onGone();
    });
    return motion;
  });
  useEffect(() => {
    const motion = start();
    return () => motion.stop();
  }, [isOpen]);

  const letGo = (way: number, speed: number) => {
    const next = nextPlace(places, below + way, speed);
    const place = next === 'away' ? below : next;
    setBelow(place);
    // Whoever keeps it open sees it return.
    slide(offset, place).start();
    if (next === 'away') onClose();
  };

  const touch = useRef({ pageX: 0, pageY: 0, timestamp: 0 });
  const dragging: GestureResponderHandlers = {
    onStartShouldSetResponderCapture: ({ nativeEvent }) => {
      touch.current = nativeEvent;
      return false;
    },
    onMoveShouldSetResponder: ({ nativeEvent: { pageX, pageY } }) => {
      const way = Math.abs(pageY - touch.current.pageY);
      return way > 8 && way > Math.abs(pageX - touch.current.pageX);
    },
    onResponderMove: ({ nativeEvent: { pageY } }) =>
      offset.setValue(Math.max(0, below + pageY - touch.current.pageY)),
    onResponderRelease: ({ nativeEvent: { pageY, timestamp } }) => {
      const way = pageY - touch.current.pageY;
      letGo(way, way / Math.max(1, timestamp - touch.current.timestamp));
    },
    onResponderTerminate: () => letGo(0, 0),
  };

  return {
    below,
    dragging,
    veil,
    style: { transform: [{ translateY: offset }] },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      height.current = nativeEvent.layout.height;
    },
  };
}
