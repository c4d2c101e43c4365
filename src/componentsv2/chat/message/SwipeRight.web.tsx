import { PanResponder, View } from 'react-native';

import type { SwipeRightProps } from './swipeRightProps';

const stopPropagation = (event: Event) => event.stopPropagation();

/** Browsers send a click when the mouse is released after a drag. */
function ignoreNextClick() {
  window.addEventListener('click', stopPropagation, true);
  setTimeout(() => window.removeEventListener('click', stopPropagation, true));
}

export function SwipeRight({ onMove, onRelease, children }: SwipeRightProps) {
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => dx > 8 && dx > 2 * Math.abs(dy),
    onPanResponderMove: (_, { dx }) => onMove(dx),
    onPanResponderRelease(_, { dx }) {
      ignoreNextClick();
      onRelease(dx);
    },
    onPanResponderTerminate: () => onRelease(0),
    // Keeps the scrolling list from taking over the swipe.
    onPanResponderTerminationRequest: () => false,
  });
  return <View {...panHandlers}>{children}</View>;
}
