import { Image, type ImageProps } from 'expo-image';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useImageFallback } from './hooks/useImageFallback';
import { TextView } from './TextView';
import { palette } from './theme/palette';

interface TitledImageProps extends Pick<ImageProps, 'priority'> {
  source?: string | number;
  /** Shown if the image is missing, cannot be loaded or takes long. */
  title?: string;
  style: StyleProp<ViewStyle>;
}

/** For banners, whose text is part of the image. */
export function TitledImage({ source, title, style, priority }: TitledImageProps) {
  const { isMissing, ...handlers } = useImageFallback(source);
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
          priority={priority}
          contentFit="cover"
          {...handlers}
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
