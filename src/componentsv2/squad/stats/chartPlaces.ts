/** Both charts are as high. */
export const HEIGHT = 250;
/** Between the edges of the points chart and its axes. */
export const MARGIN = 28;

/** Between the axes and the highest and lowest place. */
const AIR = 20;
/** So far above nothing the worst match stands. */
const LOWEST = 15;

export interface Place {
  x: number;
  y: number;
}

/** Where the points of each match stand in a chart so wide. */
export function chartPlaces(points: readonly number[], width: number): Place[] {
  const low = Math.min(...points);
  const heights = points.map((each) => each - low + LOWEST);
  const scale = (HEIGHT - 2 * MARGIN - 2 * AIR) / Math.max(...heights);
  const step = (width - 2 * MARGIN) / (points.length - 1);
  return heights.map((height, at) => ({
    x: MARGIN + at * step,
    y: HEIGHT - MARGIN - AIR - height * scale,
  }));
}

/** The position of the match that stands next to a touch. */
export function nearestPlace(x: number, width: number, count: number): number {
  const share = (x - MARGIN) / (width - 2 * MARGIN);
  return Math.round(Math.min(1, Math.max(0, share)) * (count - 1));
}

export const TOOLTIP = { width: 89, height: 44 };
const BESIDE = 11;

/** Left of the place, or right of it where there is no room, and always inside the chart. */
export const tooltipPlace = ({ x, y }: Place) => ({
  left: x < TOOLTIP.width + BESIDE ? x + BESIDE : x - TOOLTIP.width - BESIDE,
  top: Math.min(Math.max(0, y - TOOLTIP.height / 2), HEIGHT - TOOLTIP.height),
});
