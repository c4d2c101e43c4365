import type { StyleProp, ViewStyle } from 'react-native';

import { LoopingView } from './animations/LoopingView';

export const DotIndicator = ({ customStyles }: { customStyles?: StyleProp<ViewStyle> }) => (
  <LoopingView duration={1500} at={[0, 0.375, 1]} opacity={[0.2, 1, 0]} style={customStyles} />
);
