import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CircularProgressBar } from '../../../ui/CircularProgressBar';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

interface GifProps {
  url: string;
  /** Without a size, the GIF fills the width and keeps its aspect ratio. */
  size?: number;
}

/** Aspect ratios by URL, so that a GIF has its height immediately when it is shown again. */
const aspectRatios = new Map<string, number>();

/** Used until the image is loaded. */
const DEFAULT_RATIO = 200 / 80;
const MIN_RATIO = 0.7;

export function Gif({ url, size }: GifProps) {
  const [aspectRatio, setAspectRatio] = useState(aspectRatios.get(url));
  const [progress, setProgress] = useState<number>();
  const [hasFailed, setFailed] = useState(false);
  return (
    <View
      style={
        size
          ? { width: size, height: size }
          : [styles.wide, { aspectRatio: aspectRatio ?? DEFAULT_RATIO }]
      }
    >
      <Image
        source={url}
        recyclingKey={url}
        priority="high"
        cachePolicy="disk"
        contentFit="contain"
        accessibilityLabel="GIF"
        onProgress={({ loaded, total }) => setProgress(total > 0 ? (100 * loaded) / total : 0)}
        onLoad={({ source }) => {
          const ratio = Math.max(source.width / source.height || DEFAULT_RATIO, MIN_RATIO);
          aspectRatios.set(url, ratio);
          setAspectRatio(ratio);
          setProgress(100);
          setFailed(false);
        }}
        onError={() => {
          setProgress(100);
          setFailed(true);
        }}
        style={styles.picture}
      />
      {progress !== undefined && progress < 100 && (
        <View style={styles.centred}>
          <CircularProgressBar
            sqSize={50}
            strokeWidth={4}
            percentage={progress}
            stroke="#8AA8FF"
            strokeOuter={palette.hairline}
          />
        </View>
      )}
      {hasFailed && (
        <View aria-hidden style={styles.centred}>
          <TextView smallBold>GIF</TextView>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  wide: {
    width: '100%',
    // Not wider than a message bubble on narrow phones.
    minWidth: Math.min(190, 0.53 * palette.windowWidth),
    borderRadius: 8,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
  centred: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
