/*
 * Places a sheet by one vertical offset: 0 shows it whole, and larger values push it down. The
 * measured height and the snap points give the resting places, and a change of place or of
 * `isOpen` runs the effect that animates there. A drag writes the offset directly; letting go
 * picks a place, slides back or asks the owner to close.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  Platform,
  type GestureResponderHandlers,
  type LayoutChangeEvent,
} from 'react-native';

import { isInScrollable } from './isInScrollable';
import { palette } from './palette';
import { prefersReducedMotion } from './prefersReducedMotion';
import { nextSnapOffset, type SheetHeight, snapOffsets } from './snapOffsets';

interface Slide {
  isOpen: boolean;
  onClose: () => void;
  /** It has left the screen. */
  onClosed: () => void;
  snapPoints?: readonly SheetHeight[];
}

/** Moves a sheet in, out, and under the user's finger. */
export function useSheetSlide({ isOpen, onClose, onClosed, snapPoints }: Slide) {
  const [room, setRoom] = useState(Infinity);
  const places = snapOffsets(snapPoints, palette.windowHeight, room);
  const [chosen, setChosen] = useState(0);
  const hiddenHeight = places[chosen] ?? 0;
  const [offset] = useState(() => new Animated.Value(palette.windowHeight));
  const [backdropOpacity] = useState(() => new Animated.Value(0));
  // Until a layout has measured the sheet, the whole window's height stands in, which is far
  // enough to hide it.
  const height = useRef(palette.windowHeight);

  const slide = (value: Animated.Value, toValue: number) =>
    Animated.timing(value, {
      toValue,
      duration: prefersReducedMotion() ? 0 : 250,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });

  const start = useEffectEvent(() => {
    const motion = Animated.parallel([
      slide(backdropOpacity, isOpen ? 1 : 0),
      slide(offset, isOpen ? hiddenHeight : height.current),
    ]);
    // A stopped motion reports `finished` as false, so a sheet reopened on its way out does not
    // call `onClosed`.
    motion.start(({ finished }) => {
      if (finished && !isOpen) onClosed();
    });
    return motion;
  });
  useEffect(() => {
    const motion = start();
    return () => motion.stop();
  }, [isOpen, hiddenHeight]);

  const letGo = (way: number, speed: number) => {
    // Resting at 300 and pulled down by 120, it is judged from 420. Choosing the same place again
    // would change no state and run no effect, so that way back is started by hand.
    const next = nextSnapOffset(places, hiddenHeight + way, speed);
    // Whoever keeps it open sees it return.
    if (next === 'away' || next === hiddenHeight) slide(offset, hiddenHeight).start();
    else setChosen(places.indexOf(next));
    if (next === 'away') onClose();
  };

  const touch = useRef({ pageX: 0, pageY: 0, timestamp: 0 });
  const isPulled = useRef(false);
  const dragHandlers: GestureResponderHandlers = {
    onStartShouldSetResponderCapture: ({ nativeEvent }) => {
      touch.current = nativeEvent;
      isPulled.current = false;
      // Only notes where the touch began; the buttons inside still get their taps.
      return false;
    },
    onMoveShouldSetResponder: ({ nativeEvent: { pageX, pageY, target } }) => {
      const way = Math.abs(pageY - touch.current.pageY);
      // A phone's list takes the finger with the first such movement, and the sheet would only twitch.
      const wasPulled = isPulled.current;
      // Two such moves in a row are needed: 10 down and 4 across counts, 10 down and 12 across
      // starts over.
      isPulled.current = way > 8 && way > Math.abs(pageX - touch.current.pageX);
      return wasPulled && isPulled.current && !isInScrollable(target);
    },
    onResponderMove: ({ nativeEvent: { pageY } }) =>
      offset.setValue(Math.max(0, hiddenHeight + pageY - touch.current.pageY)),
    onResponderRelease: ({ nativeEvent: { pageY, timestamp } }) => {
      const way = pageY - touch.current.pageY;
      // Points per millisecond, negative upwards; the floor of 1 prevents a division by zero.
      letGo(way, way / Math.max(1, timestamp - touch.current.timestamp));
    },
    onResponderTerminate: () => letGo(0, 0),
  };

  return {
    hiddenHeight,
    dragHandlers,
    backdropOpacity,
    style: { transform: [{ translateY: offset }] },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      height.current = nativeEvent.layout.height;
      setRoom(nativeEvent.layout.height);
    },
  };
}
