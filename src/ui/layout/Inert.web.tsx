import { StyleSheet, View } from 'react-native';

import type { InertProps } from './inertProps';

/** In browsers, `inert` also keeps the tab key out. */
export const Inert = ({ when, children }: InertProps) => (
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
