import { useState, type ReactNode } from 'react';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { FocusEvents } from '../../../shell/NavigationService';
import { useIntervalCount } from '../../../ui/hooks/useIntervalCount';

interface RotatingItemsProps<Item> {
  items: readonly Item[];
  children: (item: Item) => ReactNode;
}

const ITEM_DURATION = 4000;

const fadeIn = { from: { opacity: 0 }, to: { opacity: 1 } };
const fadeOut = { from: { opacity: 1 }, to: { opacity: 0 } };

// Two short animations, since the phone processes the whole page for each frame of an animation.
const fade = {
  animationName: [fadeIn, fadeOut],
  animationDuration: [600, 400],
  animationDelay: [0, ITEM_DURATION - 400],
  animationFillMode: 'forwards' as const,
};

/** Shows one item after the other, and starts again each time the screen gets focus. */
export function RotatingItems<Item>(props: RotatingItemsProps<Item>) {
  const [visits, setVisits] = useState(0);
  return (
    <>
      <FocusEvents onWillFocus={() => setVisits((count) => count + 1)} />
      <Rotation key={visits} {...props} />
    </>
  );
}

function Rotation<Item>({ items, children }: RotatingItemsProps<Item>) {
  const turn = useIntervalCount(ITEM_DURATION);
  const isReducedMotion = useReducedMotion();

  const item = items[turn % items.length];
  if (item === undefined) return null;
  return (
    <Animated.View key={turn} style={!isReducedMotion && fade}>
      {children(item)}
    </Animated.View>
  );
}
