export const CHART_HEIGHT = 250;
/** Distance between the edges of the points chart and its axes. */
export const CHART_MARGIN = 28;

/** Distance between the axes and the highest and lowest position. */
const PADDING = 20;
/** In match points, not pixels: the height of the worst match. */
const MIN_HEIGHT = 15;

export interface ChartPosition {
  x: number;
  y: number;
}

export function getChartPositions(points: readonly number[], width: number): ChartPosition[] {
  const low = Math.min(...points);
  const heights = points.map((each) => each - low + MIN_HEIGHT);
  const scale = (CHART_HEIGHT - 2 * CHART_MARGIN - 2 * PADDING) / Math.max(...heights);
  const step = (width - 2 * CHART_MARGIN) / (points.length - 1);
  return heights.map((height, index) => ({
    x: CHART_MARGIN + index * step,
    y: CHART_HEIGHT - CHART_MARGIN - PADDING - height * scale,
  }));
}

export function getNearestMatchIndex(x: number, width: number, count: number): number {
  const share = (x - CHART_MARGIN) / (width - 2 * CHART_MARGIN);
  return Math.round(Math.min(1, Math.max(0, share)) * (count - 1));
}

export const TOOLTIP_SIZE = { width: 89, height: 44 };
const TOOLTIP_GAP = 11;

/** To the left of the position, or to the right if there is no room. Always inside the chart. */
export const getTooltipPosition = ({ x, y }: ChartPosition) => ({
  left:
    x < TOOLTIP_SIZE.width + TOOLTIP_GAP ? x + TOOLTIP_GAP : x - TOOLTIP_SIZE.width - TOOLTIP_GAP,
  top: Math.min(Math.max(0, y - TOOLTIP_SIZE.height / 2), CHART_HEIGHT - TOOLTIP_SIZE.height),
});
