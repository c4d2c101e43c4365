import { StyleSheet, View } from 'react-native';

import type { InertProps } from './inertProps';

/**
 * Hides covered content from screen readers, such as the pages beside the selected tab. Without
 * `collapsable`, Android would add and remove the view at each change, and move all its children.
 */
export const Inert = ({ when, children }: InertProps) => (
  <View aria-hidden={when} collapsable={false} style={styles.full}>
    {children}
  </View>
);

const styles = StyleSheet.create({ full: { flex: 1 } });
