// No screen uses this component. It is a ring that fills to a percentage.
import { useEffect } from 'react';
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';

import { ringCircles, type Ring } from './ring';

interface AnimatedCircularProgressBarProps extends Ring {
  /** From 0 to 100. */
  percentage: number;
  duration: number;
}

const MovingCircle = Animated.createAnimatedComponent(Circle);

export function AnimatedCircularProgressBar(props: AnimatedCircularProgressBarProps) {
  const { percentage, duration, ...ring } = props;
  const { box, track, arc, length } = ringCircles(ring);
  const filled = useSharedValue(0);
  const animatedProps = useAnimatedProps(() => ({
    strokeDashoffset: length - (length * filled.value) / 100,
  }));

  useEffect(() => {
    filled.set(withTiming(percentage, { duration }));
  }, [filled, percentage, duration]);

  return (
    <Svg {...box}>
      <Circle {...track} />
      <MovingCircle {...arc} animatedProps={animatedProps} />
    </Svg>
  );
}
