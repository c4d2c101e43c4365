import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Keyboard, View } from 'react-native';

import { useInsets } from './useInsets';

/** A screen that slides in is measured where it began. After so many milliseconds it has arrived. */
const ARRIVED = 600;

/**
 * Fills its place, and ends above the keyboard while that is open: for what stands at the foot of a
 * screen, whatever lies around it. For forms that scroll there is `KeyboardAware`.
 */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const frame = useRef<View>(null);
  const { bottom } = useInsets();
  const [covered, setCovered] = useState(0);

  const adapt = () => {
    // It may have been open before this was there.
    const keyboard = Keyboard.isVisible() ? Keyboard.metrics() : undefined;
    if (!keyboard) return setCovered(0);
    frame.current?.measure((_x, _y, _width, height, _left, top) => {
      const overlap = Math.max(0, top + height - keyboard.screenY);
      setCovered(Math.min(overlap, keyboard.height + bottom));
    });
  };
  const follow = useEffectEvent(adapt);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const opening = Keyboard.addListener('keyboardDidShow', () => {
      follow();
      clearTimeout(timer);
      timer = setTimeout(() => follow(), ARRIVED);
    });
    const closing = Keyboard.addListener('keyboardDidHide', () => follow());
    return () => {
      clearTimeout(timer);
      opening.remove();
      closing.remove();
    };
  }, []);

  return (
    <View
      ref={frame}
      collapsable={false}
      onLayout={adapt}
      style={{ flex: 1, paddingBottom: covered }}
    >
      {children}
    </View>
  );
}
