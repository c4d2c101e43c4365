import { useEffect, useState, type ReactNode } from 'react';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { useScreenFocus } from '../../../shell/NavigationService';

interface RotationProps<Item> {
  items: readonly Item[];
  children: (item: Item) => ReactNode;
}

const TURN = 4000;

const fade = {
  animationName: {
    '0%': { opacity: 0 },
    '15%': { opacity: 1 },
    '90%': { opacity: 1 },
    '100%': { opacity: 0 },
  },
  animationDuration: TURN,
  animationFillMode: 'forwards',
} as const;

/** Shows one item after the other. It begins anew whenever the user comes back to the screen. */
export function Rotation<Item>(props: RotationProps<Item>) {
  const isFocused = useScreenFocus();
  return <Turns key={String(isFocused)} isOn={isFocused} {...props} />;
}

function Turns<Item>({ items, isOn, children }: RotationProps<Item> & { isOn: boolean }) {
  const [turn, setTurn] = useState(0);
  const isStill = useReducedMotion();
  useEffect(() => {
    if (!isOn) return;
    const timer = setInterval(() => setTurn((last) => last + 1), TURN);
    return () => clearInterval(timer);
  }, [isOn]);

  const item = items[turn % items.length];
  if (item === undefined) return null;
  return (
    <Animated.View key={turn} style={!isStill && isOn && fade}>
      {children(item)}
    </Animated.View>
  );
}
