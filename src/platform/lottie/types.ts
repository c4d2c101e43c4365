import type { AnimationObject } from 'lottie-react-native';
import type { StyleProp, ViewStyle } from 'react-native';

export interface LottieProps {
  source: AnimationObject;
  loop?: boolean;
  autoPlay?: boolean;
  onFinish?: () => void;
  style?: StyleProp<ViewStyle>;
}
