import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { LottieProps } from './types';

export function Lottie({
  ref,
  source,
  loop = false,
  autoPlay = false,
  onFinish,
  style,
}: LottieProps) {
  const container = useRef<HTMLDivElement>(null);
  const animation = useRef<AnimationItem | null>(null);
  const handleFinish = useEffectEvent(() => onFinish?.());

  useEffect(() => {
    if (!container.current) return;
    const item = lottie.loadAnimation({
      container: container.current,
      // The player writes into what it plays.
      animationData: structuredClone(source),
      renderer: 'svg',
      loop,
      autoplay: autoPlay,
    });
    item.addEventListener('complete', () => handleFinish());
    animation.current = item;
    return () => item.destroy();
  }, [source, loop, autoPlay]);

  useImperativeHandle(ref, () => ({
    play(from = 0, to) {
      if (to === undefined) animation.current?.goToAndPlay(from, true);
      else animation.current?.playSegments([from, to], true);
    },
  }));

  return (
    <View style={style}>
      <div ref={container} style={{ position: 'absolute', inset: 0 }} />
    </View>
  );
}
