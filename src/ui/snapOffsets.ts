/** In points, or as a share of the phone's height. */
export type SheetHeight = number | `${number}%`;

/**
 * How far a sheet stands below its full height at each of its snap points, the lowest first. Half a screen
 * may have no room for that height.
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

/** A quick pull counts for more than its way: for where it would be after so many milliseconds. */
const PROJECTION_TIME = 150;
/** Pulled further below its lowest place, in points, a sheet goes. */
const CLOSE_DISTANCE = 80;

/** Where a sheet goes that was let go at a place, at a speed in points a millisecond. */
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
