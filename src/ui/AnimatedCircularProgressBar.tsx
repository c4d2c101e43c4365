import { CircularProgressBar } from './CircularProgressBar';

interface AnimatedCircularProgressBarProps {
  sqSize: number;
  strokeWidth: number;
  /** 0 to 100 */
  percentage: number;
  /** How long the ring takes to fill, in milliseconds. */
  duration: number;
  stroke: string;
  strokeOuter?: string;
  rotation?: number;
}

export function AnimatedCircularProgressBar(props: AnimatedCircularProgressBarProps) {
  const { duration: _duration, ...ring } = props;
  return <CircularProgressBar {...ring} />;
}
