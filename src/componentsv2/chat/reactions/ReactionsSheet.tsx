import { StyleSheet, View } from 'react-native';

import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import { Reactions, type ReactionsProps } from './Reactions';

const HEIGHT = [300] as const;

export const ReactionsSheet = (props: ReactionsProps) => (
  <Sheet
    isOpen
    onClose={props.onClose}
    snapPoints={HEIGHT}
    noHandle
    header={
      <TextView h3 style={styles.title}>
        Message Reactions
      </TextView>
    }
  >
    <View style={styles.content}>
      <Reactions {...props} />
    </View>
  </Sheet>
);

const styles = StyleSheet.create({
  title: { padding: 16, paddingBottom: 4 },
  content: { flex: 1 },
});
