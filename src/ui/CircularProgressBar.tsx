import Svg, { Circle } from 'react-native-svg';

interface CircularProgressBarProps {
  sqSize: number;
  strokeWidth: number | string;
  /** 0 to 100 */
  percentage: number;
  stroke: string;
  strokeOuter?: string;
  /** Where the arc starts, in degrees; 270 is the top. */
  rotation?: number | string;
}

export function CircularProgressBar(props: CircularProgressBarProps) {
  const { sqSize, percentage, stroke, strokeOuter = '#fff', rotation = 90 } = props;
  const strokeWidth = Number(props.strokeWidth);
  const centre = sqSize / 2;
  const radius = (sqSize - strokeWidth) / 2;
  const length = 2 * Math.PI * radius;
  const circle = { cx: centre, cy: centre, r: radius, strokeWidth, fill: 'none' };

  return (
    <Svg width={sqSize} height={sqSize} viewBox={`0 0 ${sqSize} ${sqSize}`}>
      <Circle {...circle} stroke={strokeOuter} />
      <Circle
        {...circle}
        stroke={stroke}
        strokeLinejoin="round"
        strokeDasharray={length}
        strokeDashoffset={length - (length * percentage) / 100}
        transform={`rotate(${rotation} ${centre} ${centre})`}
      />
    </Svg>
  );
}
