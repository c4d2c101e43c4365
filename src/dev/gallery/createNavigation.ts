import type { Navigation } from '../../shell/NavigationService';

/** For a screen's parts, in a gallery that leads nowhere. */
export const createNavigation = (routeName: string): Navigation => ({
  navigate() {},
  push() {},
  leaveFor() {},
  goBack() {},
  pop() {},
  popToTop() {},
  dispatch() {},
  getParam: (_name, fallback) => fallback!,
  state: { routeName, key: 'gallery' },
  isFocused: () => true,
  addListener: () => ({ remove() {} }),
});
