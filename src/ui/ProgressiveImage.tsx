// No screen uses this component. It shows a thumbnail or a spinner until the image is loaded.
import { Image, type ImageProps } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

interface ProgressiveImageProps extends Omit<ImageProps, 'source' | 'placeholder'> {
  thumbnailSource?: ImageProps['source'];
  source: ImageProps['source'];
  /** Shows a spinner instead of the thumbnail. */
  withIndicator?: boolean;
}

const fade = { duration: 500, timing: 'ease-in-out', effect: 'cross-dissolve' } as const;

export const ProgressiveImage = (props: ProgressiveImageProps) => (
  // Resets the state if a list row is reused for another image.
  <LoadingImage key={JSON.stringify(props.source)} {...props} />
);

function LoadingImage(props: ProgressiveImageProps) {
  const { thumbnailSource, source, withIndicator, ...image } = props;
  const [isLoading, setLoading] = useState(true);

  if (withIndicator) {
    return (
      <View>
        <Image {...image} source={source} onLoadEnd={() => setLoading(false)} />
        {isLoading && (
          <ActivityIndicator color="#fff" style={[image.style, StyleSheet.absoluteFill]} />
        )}
      </View>
    );
  }
  return (
    <View>
      <Image {...image} source={thumbnailSource} blurRadius={1} transition={fade} />
      <Image
        {...image}
        source={source}
        transition={fade}
        style={[image.style, StyleSheet.absoluteFill]}
      />
    </View>
  );
}
