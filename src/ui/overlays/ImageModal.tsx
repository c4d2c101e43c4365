import { StyleSheet } from 'react-native';

import { useInsets } from '../hooks/useInsets';
import { Icon } from '../Icon';
import { IconButton } from '../IconButton';
import { icons } from '../theme/icons';
import { Backdrop } from './Backdrop';
import { LargeImage } from './LargeImage';

interface ImageModalProps {
  visible: boolean;
  src?: string;
  cancelAction: () => void;
}

export const ImageModal = ({ visible, ...picture }: ImageModalProps) =>
  visible && <Picture {...picture} />;

function Picture({ src, cancelAction }: Omit<ImageModalProps, 'visible'>) {
  const { bottom } = useInsets();
  return (
    <Backdrop onBack={cancelAction} style={styles.veil}>
      <LargeImage src={src} style={styles.picture} />
      <IconButton
        accessibilityLabel="Close"
        width={50}
        height={50}
        bgColor="#fff"
        onPress={() => cancelAction()}
        style={[styles.close, { bottom: 36 + bottom }]}
      >
        <Icon name={icons.close} width={24} height={24} fillColor="#000" />
      </IconButton>
    </Backdrop>
  );
}

const styles = StyleSheet.create({
  veil: { alignItems: 'center', padding: 0 },
  picture: { width: '100%', height: 400 },
  close: { position: 'absolute', borderRadius: 25 },
});
