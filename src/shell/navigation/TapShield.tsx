import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { hasSwitchedTab } from './navigator';

/** In ms. */
const DOUBLE_TAP_INTERVAL = 250;

/**
 * Covers a screen for a moment after it gets the focus, so that the second tap of a double tap
 * doesn't press one of its buttons. Not after a change of tabs, since users may switch quickly.
 */
export function TapShield() {
  const [isUp, setUp] = useState(() => !hasSwitchedTab());
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), DOUBLE_TAP_INTERVAL);
    return () => clearTimeout(timer);
  }, []);
  // Android would remove an empty view.
  return isUp && <View aria-hidden collapsable={false} style={StyleSheet.absoluteFill} />;
}
