import type { ComponentProps } from 'react';
import type { Circle } from 'react-native-svg';

type CircleProps = ComponentProps<typeof Circle>;

export interface Ring {
  /** The side of the square that it is drawn in. */
  sqSize: number;
  strokeWidth: number | string;
  /** The arc's colour. */
  stroke: string;
  /** The colour of the circle under it. */
  strokeOuter?: string;
  /** Where the arc starts, in degrees clockwise from the right; 270 is the top. */
  rotation?: number | string;
}

/** The two circles of a ring. An arc is as long as its dash, moved back by what is missing. */
export function ringCircles({
  sqSize,
  strokeWidth,
  stroke,
  strokeOuter = '#fff',
  rotation = 90,
}: Ring) {
  const width = Number(strokeWidth);
  const centre = sqSize / 2;
  const r = (sqSize - width) / 2;
  const length = 2 * Math.PI * r;
  const circle: CircleProps = { cx: centre, cy: centre, r, strokeWidth: width, fill: 'none' };
  const track: CircleProps = { ...circle, stroke: strokeOuter };
  const arc: CircleProps = {
    ...circle,
    stroke,
    strokeLinejoin: 'round',
    strokeDasharray: length,
    transform: `rotate(${rotation} ${centre} ${centre})`,
  };
  const box = { width: sqSize, height: sqSize, viewBox: `0 0 ${sqSize} ${sqSize}` };
  return { box, track, arc, length };
}
