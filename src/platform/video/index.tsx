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
  const player = useVideoPlayer(source);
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
    // A call stops it for good, and there is nothing to press.
    return app.onStateChange((state) => state === 'active' && player.play());
  }, [player, paused]);
  useEffect(() => {
    const ended = player.addListener('playToEnd', () => handleEnd());
    return () => ended.remove();
  }, [player]);

  return (
    <VideoView
      player={player}
      // On a surface of its own, a film that is cut to its place would lie over the one beside it.
      surfaceType="textureView"
      contentFit={fit}
      nativeControls={false}
      style={style}
    />
  );
}
