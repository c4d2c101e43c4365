import { useEffect, useRef } from 'react';
import { Image, View } from 'react-native';
import type { VideoProps } from './types';

export function Video({ source, fit, loop, paused, muted, onEnd, style }: VideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  const url = typeof source === 'number' ? Image.resolveAssetSource(source).uri : source;

  useEffect(() => {
    const element = video.current;
    if (!element) return;
    if (paused) {
      element.pause();
      return;
    }
    // Browsers only play muted videos until the user has touched the page.
    element.play().catch((error: Error) => {
      if (error.name !== 'NotAllowedError') return;
      element.muted = true;
      element.play().catch(() => {});
    });
  }, [paused, url]);

  return (
    <View style={style}>
      <video
        ref={video}
        src={url}
        loop={loop}
        muted={muted}
        playsInline
        onEnded={onEnd}
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit }}
      />
    </View>
  );
}
