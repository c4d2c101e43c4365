import { Modal, StyleSheet, View } from 'react-native';

import { pressBack } from './useBackButton';
import type { WindowProps } from './windowProps';

/** The phone takes it away with the screen that holds it, and shows it again with it. */
export const Window = ({ isShown, children }: WindowProps) => (
  <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={pressBack}>
    {/* Until a covered screen has gone, the next one would move in behind its windows. */}
    <View style={[styles.full, !isShown && styles.hidden]}>{children}</View>
  </Modal>
);

const styles = StyleSheet.create({ full: { flex: 1 }, hidden: { opacity: 0 } });
