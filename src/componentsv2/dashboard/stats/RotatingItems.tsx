import { useState, type ReactNode } from 'react';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { FocusEvents } from '../../../shell/NavigationService';
import { useIntervalCount } from '../../../ui/useIntervalCount';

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
export function RotatingItems<Item>(props: RotationProps<Item>) {
  const [visits, setVisits] = useState(0);
  return (
    <>
      <FocusEvents onWillFocus={() => setVisits((count) => count + 1)} />
      <Turns key={visits} {...props} />
    </>
  );
}

function Turns<Item>({ items, children }: RotationProps<Item>) {
  const turn = useIntervalCount(TURN);
  const isStill = useReducedMotion();

  const item = items[turn % items.length];
  if (item === undefined) return null;
  return (
    <Animated.View key={turn} style={!isStill && fade}>
      {children(item)}
    </Animated.View>
  );
}
