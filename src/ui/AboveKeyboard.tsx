import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Keyboard, View } from 'react-native';

/**
 * Fills its place, and ends above the keyboard while that is open: for what stands at the foot of a
 * screen, whatever lies around it. For forms that scroll there is `KeyboardAware`.
 */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const frame = useRef<View>(null);
  const [covered, setCovered] = useState(0);

  useEffect(() => {
    const opening = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
      frame.current?.measure((_x, _y, _width, height, _left, top) =>
        setCovered(Math.max(0, top + height - endCoordinates.screenY)),
      ),
    );
    const closing = Keyboard.addListener('keyboardDidHide', () => setCovered(0));
    return () => {
      opening.remove();
      closing.remove();
    };
  }, []);

  return (
    <View ref={frame} collapsable={false} style={{ flex: 1, paddingBottom: covered }}>
      {children}
    </View>
  );
}
