import { PanResponder, View } from 'react-native';

import type { SwipeRightProps } from './swipeRightProps';

const stopPropagation = (event: Event) => event.stopPropagation();

/** A mouse that lets go of what it has pulled clicks on it as well. */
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
    // A list that scrolls does not take the finger away once it pulls a message.
    onPanResponderTerminationRequest: () => false,
  });
  return <View {...panHandlers}>{children}</View>;
}
