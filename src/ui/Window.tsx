import { Modal, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { keepsMovements } from './pulling';
import { pressBack } from './useBackButton';
import type { WindowProps } from './windowProps';

/** The phone takes it away with the screen that holds it, and shows it again with it. */
export const Window = ({ isShown, children }: WindowProps) => (
  // A sheet that opens a window would be pulled from within that.
  <View {...keepsMovements} style={styles.place}>
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={pressBack}>
      {/* Until a covered screen has gone, the next one would move in behind its windows. */}
      <GestureHandlerRootView style={[styles.full, !isShown && styles.hidden]}>
        {children}
      </GestureHandlerRootView>
    </Modal>
  </View>
);

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  full: { flex: 1 },
  hidden: { opacity: 0 },
});
