import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CircularProgressBar } from '../../../ui/CircularProgressBar';
import { palette } from '../../../ui/palette';

interface GifProps {
  url: string;
  /** Without it, it is as wide as its place and as high as its picture asks for. */
  size?: number;
}

/** Shapes by address: a message that is seen again has its height at once, and moves nothing. */
const shapes = new Map<string, number>();

/** Until the picture says what shape it has. */
const USUAL = 200 / 80;
const TALLEST = 0.7;

/** A moving picture, and how much of it has come. */
export function Gif({ url, size }: GifProps) {
  const [shape, setShape] = useState(shapes.get(url));
  const [loaded, setLoaded] = useState<number>();
  return (
    <View
      style={size ? { width: size, height: size } : [styles.wide, { aspectRatio: shape ?? USUAL }]}
    >
      <Image
        source={url}
        recyclingKey={url}
        priority="high"
        cachePolicy="disk"
        contentFit="contain"
        accessibilityLabel="GIF"
        onProgress={({ loaded: part, total }) => setLoaded(total > 0 ? (100 * part) / total : 0)}
        onLoad={({ source }) => {
          const measured = Math.max(source.width / source.height || USUAL, TALLEST);
          shapes.set(url, measured);
          setShape(measured);
          setLoaded(100);
        }}
        onError={() => setLoaded(100)}
        style={styles.picture}
      />
      {loaded !== undefined && loaded < 100 && (
        <View style={styles.ring}>
          <CircularProgressBar
            sqSize={50}
            strokeWidth={4}
            percentage={loaded}
            stroke="#8AA8FF"
            strokeOuter={palette.hairline}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  wide: {
    width: '100%',
    // No wider than a bubble on a narrow phone.
    minWidth: Math.min(190, 0.53 * palette.windowWidth),
    borderRadius: 8,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
  ring: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
