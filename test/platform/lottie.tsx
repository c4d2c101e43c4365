import { useImperativeHandle } from 'react';
import { View } from 'react-native';
import type { LottieProps } from '../../src/platform/lottie/types';

/** Plays nothing, and ends at once when it is started. */
export function Lottie({ ref, onFinish, style }: LottieProps) {
  useImperativeHandle(ref, () => ({ play: () => onFinish?.() }));
  return <View testID="lottie" style={style} />;
}
