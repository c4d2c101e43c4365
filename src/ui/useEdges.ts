import { useContext } from 'react';

import { WindowContext } from './openWindows';
import { none, useInsets } from './useInsets';

/** What the system's bars cover of what lies around: something of a window, but nothing of a screen. */
export function useEdges() {
  const insets = useInsets();
  return useContext(WindowContext) === 0 ? none : insets;
}
