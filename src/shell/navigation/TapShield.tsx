import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { hasSwitchedTab } from './navigator';

/** Within this time the second tap of a double tap comes. */
const DOUBLE_TAP_INTERVAL = 250;

/**
 * Lies for a moment over a screen that has just come into view. Most are there at once, and what they have
 * under the finger must not get the second tap on a button of the screen before. Tabs may be changed fast.
 */
export function TapShield() {
  const [isUp, setUp] = useState(() => !hasSwitchedTab());
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), DOUBLE_TAP_INTERVAL);
    return () => clearTimeout(timer);
  }, []);
  // Android would leave out a view that draws nothing.
  return isUp && <View aria-hidden collapsable={false} style={StyleSheet.absoluteFill} />;
}
