import Svg, { Circle } from 'react-native-svg';

import { ringCircles, type Ring } from './ring';

interface CircularProgressBarProps extends Ring {
  /** From 0 to 100. */
  percentage: number;
}

export function CircularProgressBar({ percentage, ...ring }: CircularProgressBarProps) {
  const { box, track, arc, length } = ringCircles(ring);
  return (
    <Svg {...box}>
      <Circle {...track} />
      <Circle {...arc} strokeDashoffset={length - (length * percentage) / 100} />
    </Svg>
  );
}
