import { StyleSheet, View } from 'react-native';

import type { InertProps } from './inertProps';

/**
 * For what lies under a card or beside the page in view: only who sees that would know to leave it alone.
 * Android would have a view for it only while it is hidden, and move all that it holds each time.
 */
export const Inert = ({ when, children }: InertProps) => (
  <View aria-hidden={when} collapsable={false} style={styles.full}>
    {children}
  </View>
);

const styles = StyleSheet.create({ full: { flex: 1 } });
