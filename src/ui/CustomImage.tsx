import { Image, type ImageSource } from 'expo-image';
import type { DimensionValue } from 'react-native';

import { palette } from './theme/palette';

interface CustomImageProps {
  source: ImageSource | number;
  style: { width: DimensionValue; height: number };
}

const scaled = (size: number) => Math.round((size * palette.windowHeight) / 680);

export function CustomImage({ source, style }: CustomImageProps) {
  const width = typeof style.width === 'number' ? scaled(style.width) : style.width;
  return (
    <Image
      key={JSON.stringify(source)}
      source={source}
      style={{ width, height: scaled(style.height), borderRadius: 4 }}
    />
  );
}
