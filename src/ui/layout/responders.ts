import type { GestureResponderEvent } from 'react-native';

/**
 * For the content of a draggable element, but never around a list. In a modal, a phone passes
 * touches that start on nothing pressable to the modal itself, and the draggable element would miss
 * their movement.
 */
export const claimResponder = { onStartShouldSetResponder: () => true };

/** Keeps touches that start here from dragging a parent. */
export const blockParentDrag = {
  onMoveShouldSetResponder: (event: GestureResponderEvent) => {
    event.stopPropagation();
    return false;
  },
};
