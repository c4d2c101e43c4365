import { Image } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

interface JerseyProps {
  width?: number | string;
  height?: number | string;
  style?: StyleProp<ImageStyle>;
}

/** The placeholder for teams without a logo. */
export function Jersey({ width = 25, height = 25, style }: JerseyProps) {
  const size = { width: Number(width), height: Number(height), marginRight: 4 };
  return (
    <Image
      source={require('../../imagesv2/ui/jersey.svg')}
      contentFit="contain"
      style={[size, style]}
    />
  );
}
