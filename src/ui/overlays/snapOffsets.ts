/** In points, or in percent of the phone's height. */
export type SheetHeight = number | `${number}%`;

/**
 * Returns for each snap point how far the sheet is below its full height, in points. The lowest
 * snap point is the first. On half a screen, the full height may be limited by `availableHeight`.
 */
export function snapOffsets(
  snapPoints: readonly SheetHeight[] = [0],
  phoneHeight: number,
  availableHeight = Infinity,
): number[] {
  const heights = snapPoints.map((height) =>
    typeof height === 'number' ? height : (parseFloat(height) / 100) * phoneHeight,
  );
  const full = Math.min(heights.at(-1) ?? 0, availableHeight);
  return heights.map((height) => Math.max(0, full - height));
}

/** In ms. A fast drag snaps to where the sheet would be after this time. */
const PROJECTION_TIME = 150;
/** In points below the lowest snap point. The sheet closes if it is dragged further. */
const CLOSE_DISTANCE = 80;

/** Returns the offset to which a released sheet snaps. `speed` is in points per ms. */
export function nextSnapOffset(
  offsets: readonly number[],
  offset: number,
  speed: number,
): number | 'closed' {
  const projected = offset + speed * PROJECTION_TIME;
  if (projected > Math.max(...offsets) + CLOSE_DISTANCE) return 'closed';
  return offsets.reduce((best, candidate) =>
    Math.abs(candidate - projected) < Math.abs(best - projected) ? candidate : best,
  );
}
