/*
 * Builds a stand-alone navigation object, so that screens can be rendered outside a navigator.
 */
import type { Navigation } from '../../shell/NavigationService';

/** A navigation prop that does nothing. */
export const createNavigation = (routeName: string): Navigation => ({
  navigate() {},
  push() {},
  leaveFor() {},
  goBack() {},
  pop() {},
  popToTop() {},
  dispatch() {},
  // Gives back the caller's fallback for every name. The exclamation mark only satisfies the type:
  // without a fallback the result is undefined.
  getParam: (_name, fallback) => fallback!,
  state: { routeName, key: 'gallery' },
  isFocused: () => true,
  // Returns an object with remove, so that an effect's cleanup can call it.
  addListener: () => ({ remove() {} }),
});
