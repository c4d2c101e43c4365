import type { GestureResponderEvent } from 'react-native';

/**
 * For what lies inside of something that can be pulled, but never around a list. In a window, a phone gives
 * each touch that begins on nothing pressable to the window: whatever does not take it there at once never
 * hears that it moves.
 */
export const claimResponder = { onStartShouldSetResponder: () => true };

/** A finger that moves here pulls nothing that lies around. */
export const blockParentDrag = {
  onMoveShouldSetResponder: (event: GestureResponderEvent) => {
    event.stopPropagation();
    return false;
  },
};
