import { Image } from 'expo-image';
import { Modal, View } from 'react-native';

import { Icon } from './Icon';
import { IconButton } from './IconButton';
import { icons } from './icons';

interface ImageModalProps {
  visible: boolean;
  src?: string;
  cancelAction: () => void;
}

/** One picture over the whole screen. */
export function ImageModal({ visible, src, cancelAction }: ImageModalProps) {
  return (
    <Modal transparent visible={visible} onRequestClose={() => cancelAction()}>
      <View
        style={{
          flex: 1,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: 'rgba(0,0,0,0.8)',
        }}
      >
        {!!src && (
          <Image source={src} contentFit="contain" style={{ width: '100%', height: 400 }} />
        )}
        <IconButton
          accessibilityLabel="Close"
          width={50}
          height={50}
          bgColor="#FFF"
          onPress={() => cancelAction()}
          style={{ position: 'absolute', bottom: 36, borderRadius: 25 }}
        >
          <Icon name={icons.close} width={24} height={24} fillColor="#000" />
        </IconButton>
      </View>
    </Modal>
  );
}
