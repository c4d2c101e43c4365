import LottieView from 'lottie-react-native';
import type { LottieProps } from './types';

export const Lottie = ({ source, loop = false, autoPlay, onFinish, style }: LottieProps) => (
  <LottieView
    source={source}
    loop={loop}
    autoPlay={autoPlay}
    onAnimationFinish={(isCancelled) => !isCancelled && onFinish?.()}
    style={style}
  />
);
