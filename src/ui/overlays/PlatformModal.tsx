import { Modal, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { dispatchBackPress } from '../hooks/useBackButton';
import { blockParentDrag } from '../layout/responders';
import { column } from '../theme/column';
import type { PlatformModalProps } from './platformModalProps';

/** Hidden and shown together with its screen. */
export const PlatformModal = ({ isShown, children }: PlatformModalProps) => (
  // Keeps touches in this modal from dragging a sheet that contains it.
  <View {...blockParentDrag} style={styles.place}>
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={dispatchBackPress}
    >
      {/* Hidden with its screen, or it would cover the next one during the transition. */}
      <GestureHandlerRootView style={[column, !isShown && styles.hidden]}>
        {children}
      </GestureHandlerRootView>
    </Modal>
  </View>
);

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  hidden: { opacity: 0 },
});
