import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import type { SwipeRightProps } from './swipeRightProps';

/** The pages that chats stand in take a finger away from React Native's own responders, but not from this. */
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
