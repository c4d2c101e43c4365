import { Modal, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import type { PlatformModalProps } from './platformModalProps';
import { blockParentDrag } from './responders';
import { dispatchBackPress } from './useBackButton';

/** The phone takes it away with the screen that holds it, and shows it again with it. */
export const PlatformModal = ({ isShown, children }: PlatformModalProps) => (
  // A sheet that opens a window would be pulled from within that.
  <View {...blockParentDrag} style={styles.place}>
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={dispatchBackPress}
    >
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
