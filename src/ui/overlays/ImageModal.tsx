import { Image } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useInsets } from '../hooks/useInsets';
import { Icon } from '../Icon';
import { IconButton } from '../IconButton';
import { TextView } from '../TextView';
import { icons } from '../theme/icons';
import { Backdrop } from './Backdrop';

interface ImageModalProps {
  visible: boolean;
  src?: string;
  cancelAction: () => void;
}

export const ImageModal = ({ visible, ...picture }: ImageModalProps) =>
  visible && <Picture {...picture} />;

function Picture({ src, cancelAction }: Omit<ImageModalProps, 'visible'>) {
  const { bottom } = useInsets();
  const [hasFailed, setFailed] = useState(false);
  return (
    <Backdrop onBack={cancelAction} style={styles.veil}>
      {/* Covered by the image once that is loaded. */}
      <View style={[StyleSheet.absoluteFill, styles.centred]}>
        {hasFailed ? (
          <TextView>The picture could not be loaded.</TextView>
        ) : (
          <ActivityIndicator size="large" color="#fff" />
        )}
      </View>
      {!!src && (
        <Image
          source={src}
          contentFit="contain"
          onError={() => setFailed(true)}
          style={styles.picture}
        />
      )}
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
  centred: { alignItems: 'center', justifyContent: 'center' },
  picture: { width: '100%', height: 400 },
  close: { position: 'absolute', borderRadius: 25 },
});
