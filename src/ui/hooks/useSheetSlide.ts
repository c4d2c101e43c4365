import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  Platform,
  type GestureResponderHandlers,
  type LayoutChangeEvent,
} from 'react-native';

import { prefersReducedMotion } from '../animations/prefersReducedMotion';
import { isInScrollable } from '../layout/isInScrollable';
import { nextSnapOffset, type SheetHeight, snapOffsets } from '../overlays/snapOffsets';
import { palette } from '../theme/palette';

/** In ms. */
const SLIDE_DURATION = 250;

interface SheetSlideOptions {
  isOpen: boolean;
  onClose: () => void;
  onClosed: () => void;
  snapPoints?: readonly SheetHeight[];
}

export function useSheetSlide({ isOpen, onClose, onClosed, snapPoints }: SheetSlideOptions) {
  const [availableHeight, setAvailableHeight] = useState(Infinity);
  const offsets = snapOffsets(snapPoints, palette.windowHeight, availableHeight);
  const [snapIndex, setSnapIndex] = useState(0);
  const hiddenHeight = offsets[snapIndex] ?? 0;
  const [offset] = useState(() => new Animated.Value(palette.windowHeight));
  const [backdropOpacity] = useState(() => new Animated.Value(0));
  const height = useRef(palette.windowHeight);

  const animate = (value: Animated.Value, toValue: number) =>
    Animated.timing(value, {
      toValue,
      duration: prefersReducedMotion() ? 0 : SLIDE_DURATION,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });

  const startAnimation = useEffectEvent(() => {
    const animation = Animated.parallel([
      animate(backdropOpacity, isOpen ? 1 : 0),
      animate(offset, isOpen ? hiddenHeight : height.current),
      // Without the animation, the second half of a double tap would press a button of the page.
      Animated.delay(SLIDE_DURATION),
    ]);
    let isReplaced = false;
    // A drag ends the animation early. The sheet must not stay then, since nothing could close it.
    animation.start(() => {
      if (!isOpen && !isReplaced) onClosed();
    });
    return () => {
      isReplaced = true;
      animation.stop();
    };
  });
  useEffect(() => startAnimation(), [isOpen, hiddenHeight]);

  const release = (distance: number, speed: number) => {
    const next = nextSnapOffset(offsets, hiddenHeight + distance, speed);
    // The sheet also returns to its position if its parent keeps it open after `onClose`.
    if (next === 'closed' || next === hiddenHeight) animate(offset, hiddenHeight).start();
    else setSnapIndex(offsets.indexOf(next));
    if (next === 'closed') onClose();
  };

  const touch = useRef({ identifier: '', pageX: 0, pageY: 0, timestamp: 0 });
  const isDragging = useRef(false);
  const dragHandlers: GestureResponderHandlers = {
    onStartShouldSetResponderCapture: ({ nativeEvent }) => {
      touch.current = nativeEvent;
      isDragging.current = false;
      return false;
    },
    onMoveShouldSetResponder: ({ nativeEvent: { pageX, pageY, target } }) => {
      const distance = Math.abs(pageY - touch.current.pageY);
      // On phones, a list claims the touch with the first movement like this, and the sheet would
      // only twitch. So the sheet waits for the second one.
      const wasDragging = isDragging.current;
      isDragging.current = distance > 8 && distance > Math.abs(pageX - touch.current.pageX);
      return wasDragging && isDragging.current && !isInScrollable(target);
    },
    // Other fingers on the screen, such as the thumb that holds the phone, are reported here, too.
    onResponderMove: ({ nativeEvent: { identifier, pageY } }) => {
      if (identifier !== touch.current.identifier) return;
      offset.setValue(Math.max(0, hiddenHeight + pageY - touch.current.pageY));
    },
    onResponderRelease: ({ nativeEvent: { identifier, pageY, timestamp } }) => {
      if (identifier !== touch.current.identifier) return release(0, 0);
      const distance = pageY - touch.current.pageY;
      release(distance, distance / Math.max(1, timestamp - touch.current.timestamp));
    },
    onResponderTerminate: () => release(0, 0),
  };

  return {
    hiddenHeight,
    dragHandlers,
    backdropOpacity,
    style: { transform: [{ translateY: offset }] },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      height.current = nativeEvent.layout.height;
      setAvailableHeight(nativeEvent.layout.height);
    },
  };
}
