import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Keyboard, View } from 'react-native';

import { useInsets } from './useInsets';

/** A screen that slides in is measured where it began. After so many milliseconds it has arrived. */
const SLIDE_IN_DURATION = 600;

/**
 * Fills its place, and ends above the keyboard while that is open: for what stands at the foot of a
 * screen, whatever lies around it. For forms that scroll there is `KeyboardAware`.
 */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const frame = useRef<View>(null);
  const { bottom } = useInsets();
  const [coveredHeight, setCoveredHeight] = useState(0);

  const updateCoveredHeight = () => {
    // It may have been open before this was there.
    const keyboard = Keyboard.isVisible() ? Keyboard.metrics() : undefined;
    if (!keyboard) return setCoveredHeight(0);
    frame.current?.measure((_x, _y, _width, height, _left, top) => {
      const overlap = Math.max(0, top + height - keyboard.screenY);
      setCoveredHeight(Math.min(overlap, keyboard.height + bottom));
    });
  };
  const handleKeyboardChange = useEffectEvent(updateCoveredHeight);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const showListener = Keyboard.addListener('keyboardDidShow', () => {
      handleKeyboardChange();
      clearTimeout(timer);
      timer = setTimeout(() => handleKeyboardChange(), SLIDE_IN_DURATION);
    });
    const hideListener = Keyboard.addListener('keyboardDidHide', () => handleKeyboardChange());
    return () => {
      clearTimeout(timer);
      showListener.remove();
      hideListener.remove();
    };
  }, []);

  return (
    <View
      ref={frame}
      collapsable={false}
      onLayout={updateCoveredHeight}
      style={{ flex: 1, paddingBottom: coveredHeight }}
    >
      {children}
    </View>
  );
}
