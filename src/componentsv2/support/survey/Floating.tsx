import Animated from 'react-native-reanimated';

import { useLoopingAnimation } from '../../../ui/hooks/useLoopingAnimation';
import { SvgDrawing } from '../../../ui/SvgDrawing';

const bobbing = {
  animationName: { to: { transform: [{ translateY: -6 }] } },
  animationDuration: 900,
  animationDirection: 'alternate',
  animationTimingFunction: 'ease-in-out',
} as const;

/** A drawing that moves up and down. */
export function Floating({ svg, size = 80 }: { svg: string; size?: number }) {
  const loop = useLoopingAnimation();
  return (
    <Animated.View style={loop(bobbing)}>
      <SvgDrawing svg={svg} width={size} height={size} />
    </Animated.View>
  );
}
