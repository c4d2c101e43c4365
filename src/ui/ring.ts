import type { ComponentProps } from 'react';
import type { Circle } from 'react-native-svg';

type CircleProps = ComponentProps<typeof Circle>;

export interface Ring {
  /** The width and height of the SVG. */
  sqSize: number;
  strokeWidth: number | string;
  stroke: string;
  strokeOuter?: string;
  /** The start of the arc, in degrees clockwise from the right. 270 is the top. */
  rotation?: number | string;
}

/**
 * The props of the two circles of a ring. The arc is a dash of the full length, shifted by the
 * missing part with `strokeDashoffset`.
 */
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
