import { StyleSheet, View } from 'react-native';

import type { OutOfReachProps } from './outOfReachProps';

/** The tab key passes over what is inert, too. */
export const OutOfReach = ({ when, children }: OutOfReachProps) => (
  <View
    ref={(view: unknown) => {
      (view as HTMLElement | null)?.toggleAttribute('inert', when);
    }}
    style={styles.full}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ full: { flex: 1 } });
