import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

interface UserPhotoProps {
  src?: string | null;
  style: StyleProp<ViewStyle>;
}

/** A user's photo, with a placeholder until it is loaded, or if it is missing or cannot be loaded. */
export function UserPhoto({ src, style }: UserPhotoProps) {
  const [loadedSrc, setLoadedSrc] = useState<string>();
  return (
    <View style={[styles.photo, style]}>
      {(!src || src !== loadedSrc) && (
        <Image source={require('../../imagesv2/ui/avatar.svg')} style={StyleSheet.absoluteFill} />
      )}
      {!!src && (
        // Keeps a reused list row from showing the previous user until the new image is loaded.
        <Image
          source={src}
          recyclingKey={src}
          onLoad={() => setLoadedSrc(src)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ photo: { overflow: 'hidden' } });
