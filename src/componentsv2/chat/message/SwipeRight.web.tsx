import { PanResponder, View } from 'react-native';

import type { SwipeRightProps } from './swipeRightProps';

const ignore = (event: Event) => event.stopPropagation();

/** A mouse that lets go of what it has pulled clicks on it as well. */
function ignoreClick() {
  window.addEventListener('click', ignore, true);
  setTimeout(() => window.removeEventListener('click', ignore, true));
}

export function SwipeRight({ onMove, onLetGo, children }: SwipeRightProps) {
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => dx > 8 && dx > 2 * Math.abs(dy),
    onPanResponderMove: (_, { dx }) => onMove(dx),
    onPanResponderRelease(_, { dx }) {
      ignoreClick();
      onLetGo(dx);
    },
    onPanResponderTerminate: () => onLetGo(0),
    // A list that scrolls does not take the finger away once it pulls a message.
    onPanResponderTerminationRequest: () => false,
  });
  return <View {...panHandlers}>{children}</View>;
}
