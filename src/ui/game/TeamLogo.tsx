import { Image } from 'expo-image';
import { useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';

import { Jersey } from './Jersey';

interface TeamLogoProps {
  uri?: string;
  size: number;
  style?: StyleProp<ImageStyle>;
}

/** A team's logo, or a jersey if it is missing or cannot be loaded. */
export function TeamLogo({ uri, size, style }: TeamLogoProps) {
  const [failedUri, setFailedUri] = useState<string>();
  const box = [{ width: size, height: size, marginRight: 0 }, style];
  if (!uri || uri === failedUri) return <Jersey width={size} height={size} style={box} />;
  return (
    <Image
      source={uri}
      contentFit="contain"
      recyclingKey={uri}
      onError={() => setFailedUri(uri)}
      style={box}
    />
  );
}
