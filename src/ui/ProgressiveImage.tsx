import { Image, type ImageProps } from 'expo-image';

interface ProgressiveImageProps extends Omit<ImageProps, 'source' | 'placeholder'> {
  thumbnailSource?: ImageProps['source'];
  source: ImageProps['source'];
  /** A spinner until the picture is there, in place of the thumbnail. */
  withIndicator?: boolean;
}

export function ProgressiveImage(props: ProgressiveImageProps) {
  const { thumbnailSource: _thumbnail, withIndicator: _spinner, ...image } = props;
  return <Image {...image} />;
}
