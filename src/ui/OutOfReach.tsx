import { StyleSheet, View } from 'react-native';

import type { OutOfReachProps } from './outOfReachProps';

/** For what lies under a card or beside the page in view: only who sees that would know to leave it alone. */
export const OutOfReach = ({ when, children }: OutOfReachProps) => (
  <View aria-hidden={when} style={styles.full}>
    {children}
  </View>
);

const styles = StyleSheet.create({ full: { flex: 1 } });
