import Animated from 'react-native-reanimated';

import { useLoopingAnimation } from '../hooks/useLoopingAnimation';
import type { LoopingViewProps } from './loopingViewProps';

/** Browsers run CSS animations without the script. */
export function LoopingView(props: LoopingViewProps) {
  const { duration, delay = 0, at = [0, 1], isStopped, opacity, translateX, translateY } = props;
  const loop = useLoopingAnimation();
  const frames = at.map((time, index) => [
    `${100 * time}%`,
    {
      ...(opacity && { opacity: opacity[index] }),
      ...(translateX && { transform: [{ translateX: translateX[index] }] }),
      ...(translateY && { transform: [{ translateY: translateY[index] }] }),
    },
  ]);
  const animation = {
    animationName: Object.fromEntries(frames),
    animationDuration: duration,
    animationDelay: delay,
    animationTimingFunction: 'linear',
  } as const;
  return (
    <Animated.View style={[props.style, !isStopped && loop(animation)]}>
      {props.children}
    </Animated.View>
  );
}
