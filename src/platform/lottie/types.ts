import type { AnimationObject } from 'lottie-react-native';
import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface LottieHandle {
  /** From the first frame, or the given stretch of frames. */
  play: (from?: number, to?: number) => void;
}

export interface LottieProps {
  ref?: Ref<LottieHandle>;
  /** The animation's JSON. */
  source: AnimationObject;
  loop?: boolean;
  autoPlay?: boolean;
  onFinish?: () => void;
  style?: StyleProp<ViewStyle>;
}
