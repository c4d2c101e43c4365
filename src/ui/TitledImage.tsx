import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { TextView } from './TextView';
import { palette } from './theme/palette';

interface TitledImageProps {
  source?: string | number;
  /** Shown if the image is missing or cannot be loaded. */
  title?: string;
  style: StyleProp<ViewStyle>;
}

/** For banners, whose text is part of the image. */
export function TitledImage({ source, title, style }: TitledImageProps) {
  const [failedSource, setFailedSource] = useState<string | number>();
  const isMissing = !source || source === failedSource;
  return (
    <View style={[styles.panel, isMissing && styles.filled, style]}>
      {isMissing && (
        <TextView smallBold truncate3 align="center">
          {title}
        </TextView>
      )}
      {/* Stays after a failure, since Android loads it again once it is online. */}
      {!!source && (
        <Image
          key={source}
          source={source}
          contentFit="cover"
          onLoad={() => setFailedSource(undefined)}
          onError={() => setFailedSource(source)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { justifyContent: 'center', padding: 8, overflow: 'hidden' },
  // Not behind images, which may be transparent.
  filled: { backgroundColor: palette.lightforeground },
});
