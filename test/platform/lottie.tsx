import { View } from 'react-native';
import type { LottieProps } from '../../src/platform/lottie/types';

export const Lottie = ({ style }: LottieProps) => <View testID="lottie" style={style} />;
