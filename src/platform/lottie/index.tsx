import LottieView from 'lottie-react-native';
import { useImperativeHandle, useRef, type ComponentRef } from 'react';
import type { LottieProps } from './types';

export function Lottie({ ref, source, loop = false, autoPlay, onFinish, style }: LottieProps) {
  const view = useRef<ComponentRef<typeof LottieView>>(null);
  useImperativeHandle(ref, () => ({
    play: (from, to) => view.current?.play(from ?? 0, to),
  }));
  return (
    <LottieView
      ref={view}
      source={source}
      loop={loop}
      autoPlay={autoPlay}
      onAnimationFinish={(isCancelled) => !isCancelled && onFinish?.()}
      style={style}
    />
  );
}
