import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent } from 'react';
import { app } from '../app';
import type { VideoProps } from './types';

export function Video({
  source,
  fit,
  loop = false,
  paused = false,
  muted = false,
  onEnd,
  style,
}: VideoProps) {
  const player = useVideoPlayer(
    // Otherwise, Android downloads the video again for each repetition.
    loop && typeof source === 'string' ? { uri: source, useCaching: true } : source,
  );
  const handleEnd = useEffectEvent(() => onEnd?.());

  useEffect(() => {
    Object.assign(player, { loop, muted });
  }, [player, loop, muted]);
  useEffect(() => {
    if (paused) {
      player.pause();
      return;
    }
    player.play();
    // After a phone call, the video would stay paused, and it has no controls.
    return app.onStateChange((state) => state === 'active' && player.play());
  }, [player, paused]);
  useEffect(() => {
    const ended = player.addListener('playToEnd', () => handleEnd());
    return () => ended.remove();
  }, [player]);

  return (
    <VideoView
      player={player}
      // The default view would draw cropped videos over their neighbours.
      surfaceType="textureView"
      contentFit={fit}
      nativeControls={false}
      style={style}
    />
  );
}
