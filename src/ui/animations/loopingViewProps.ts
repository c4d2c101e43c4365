import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface LoopingViewProps extends PropsWithChildren {
  /** In ms, for one round. */
  duration: number;
  /** In ms, before the first round. */
  delay?: number;
  /** When the values below are reached, as parts of `duration`. By default the start and the end. */
  at?: readonly number[];
  /** Shows the view without the animation. */
  isStopped?: boolean;
  opacity?: readonly number[];
  translateX?: readonly number[];
  translateY?: readonly number[];
  style?: StyleProp<ViewStyle>;
}
