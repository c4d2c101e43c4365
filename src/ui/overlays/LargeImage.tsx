import { Image } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { TextView } from '../TextView';

interface LargeImageProps {
  src?: string;
  style: StyleProp<ViewStyle>;
}

export function LargeImage({ src, style }: LargeImageProps) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  return (
    <View style={[styles.centred, style]}>
      {state === 'loading' && <ActivityIndicator size="large" color="#fff" />}
      {state === 'failed' && <TextView>The picture could not be loaded.</TextView>}
      {!!src && (
        <Image
          source={src}
          contentFit="contain"
          onLoad={() => setState('loaded')}
          onError={() => setState('failed')}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });
