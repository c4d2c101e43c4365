import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import type { LottieProps } from './types';

/** Loads the player with the first animation. If that fails, the animation is missing. */
const loadPlayer = () =>
  import('lottie-web/build/player/lottie_light').then(
    (file) => file.default,
    () => undefined,
  );

export function Lottie({ source, loop = false, autoPlay = false, onFinish, style }: LottieProps) {
  const container = useRef<HTMLDivElement>(null);
  const handleFinish = useEffectEvent(() => onFinish?.());

  useEffect(() => {
    const start = async () => {
      const player = await loadPlayer();
      if (!container.current) return undefined;
      const item = player?.loadAnimation({
        container: container.current,
        // The player modifies the data.
        animationData: structuredClone(source),
        renderer: 'svg',
        loop,
        autoplay: autoPlay,
      });
      item?.addEventListener('complete', () => handleFinish());
      return item;
    };
    const started = start();
    return () => void started.then((item) => item?.destroy());
  }, [source, loop, autoPlay]);

  return (
    <View style={style}>
      <div ref={container} style={{ position: 'absolute', inset: 0 }} />
    </View>
  );
}
