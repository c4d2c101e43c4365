import type { ImageSource } from 'expo-image';
import type { DimensionValue } from 'react-native';

import { palette } from './theme/palette';
import { TitledImage } from './TitledImage';

interface CustomImageProps {
  source: ImageSource | number;
  title?: string;
  style: { width: DimensionValue; height: number };
}

const scaled = (size: number) => Math.round((size * palette.windowHeight) / 680);

export function CustomImage({ source, title, style }: CustomImageProps) {
  const width = typeof style.width === 'number' ? scaled(style.width) : style.width;
  return (
    <TitledImage
      source={typeof source === 'number' ? source : source.uri}
      title={title}
      style={{ width, height: scaled(style.height), borderRadius: 4 }}
    />
  );
}
