import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import type { SwipeRightProps } from './swipeRightProps';

/**
 * Uses a gesture handler, since the pager around chats takes touches away from React Native's
 * `PanResponder`.
 */
export function SwipeRight({ onMove, onRelease, children }: SwipeRightProps) {
  const pan = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX(8)
    .failOffsetY([-8, 8])
    .onUpdate(({ translationX }) => onMove(translationX))
    .onEnd(({ translationX }, isReleased) => onRelease(isReleased ? translationX : 0));
  return (
    <GestureDetector gesture={pan}>
      <View collapsable={false}>{children}</View>
    </GestureDetector>
  );
}
