import { StyleSheet } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';
import { TouchOpacity } from '../../../ui/touchables';

const RED = '#FF6A6A';

interface DeleteSheetProps {
  isOpen: boolean;
  onClose: () => void;
  onDelete: () => void;
}

export const DeleteSheet = ({ isOpen, onClose, onDelete }: DeleteSheetProps) => (
  <Sheet isOpen={isOpen} onClose={onClose} noHandle>
    <TouchOpacity onPress={onDelete} style={styles.row}>
      <Icon name={icons.deleteIcon} width={20} height={20} fillColor={RED} />
      <TextView small ml={8} style={{ color: RED }}>
        Delete
      </TextView>
    </TouchOpacity>
  </Sheet>
);

const styles = StyleSheet.create({ row: { height: 50, justifyContent: 'center' } });
