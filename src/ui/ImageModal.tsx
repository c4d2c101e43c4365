import { Image } from 'expo-image';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Icon } from './Icon';
import { IconButton } from './IconButton';
import { icons } from './icons';
import { useInsets } from './useInsets';
import { Veil } from './Veil';

interface ImageModalProps {
  visible: boolean;
  src?: string;
  cancelAction: () => void;
}

/** One picture over the whole screen. */
export function ImageModal({ visible, src, cancelAction }: ImageModalProps) {
  const { bottom } = useInsets();
  if (!visible) return null;
  return (
    <Veil onBack={cancelAction} style={styles.veil}>
      {/* Behind the picture, which covers it when it has come. */}
      <View style={[StyleSheet.absoluteFill, styles.centred]}>
        <ActivityIndicator size="large" color="#fff" />
      </View>
      {!!src && <Image source={src} contentFit="contain" style={styles.picture} />}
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
    </Veil>
  );
}

const styles = StyleSheet.create({
  veil: { alignItems: 'center', padding: 0 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  picture: { width: '100%', height: 400 },
  close: { position: 'absolute', borderRadius: 25 },
});
