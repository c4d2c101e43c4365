import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Keyboard, View } from 'react-native';

import { useInsets } from '../hooks/useInsets';

/**
 * In ms. A screen that still slides in is measured at its start position, so it is measured again
 * after this time.
 */
const SLIDE_IN_DURATION = 600;

/**
 * Ends above the keyboard while that is open. For a footer at the bottom of a screen. Scrolling
 * forms use `KeyboardAware`.
 */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const frame = useRef<View>(null);
  const { bottom } = useInsets();
  const [coveredHeight, setCoveredHeight] = useState(0);

  const updateCoveredHeight = () => {
    // The keyboard may have been open before this component was mounted.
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
