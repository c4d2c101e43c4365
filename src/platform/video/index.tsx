import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent } from 'react';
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
    if (paused) player.pause();
    else player.play();
  }, [player, paused]);
  useEffect(() => {
    const ended = player.addListener('playToEnd', () => handleEnd());
    return () => ended.remove();
  }, [player]);

  return <VideoView player={player} style={style} contentFit={fit} nativeControls={false} />;
}
