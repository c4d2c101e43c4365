/** In points, or as a share of the phone's height. */
export type SheetHeight = number | `${number}%`;

/**
 * How far a sheet stands below its full height at each of its snap points, the lowest first. Half a screen
 * may have no room for that height.
 */
export function snapOffsets(
  snapPoints: readonly SheetHeight[] = [0],
  phoneHeight: number,
  room = Infinity,
): number[] {
  const heights = snapPoints.map((height) =>
    typeof height === 'number' ? height : (parseFloat(height) / 100) * phoneHeight,
  );
  const full = Math.min(heights.at(-1) ?? 0, room);
  return heights.map((height) => Math.max(0, full - height));
}

/** A quick pull counts for more than its way: for where it would be after so many milliseconds. */
const MOMENT_AHEAD = 150;
/** Pulled further below its lowest place, in points, a sheet goes. */
const FAR = 80;

/** Where a sheet goes that was let go at a place, at a speed in points a millisecond. */
export function nextSnapOffset(
  places: readonly number[],
  at: number,
  speed: number,
): number | 'away' {
  const aim = at + speed * MOMENT_AHEAD;
  if (aim > Math.max(...places) + FAR) return 'away';
  return places.reduce((best, place) =>
    Math.abs(place - aim) < Math.abs(best - aim) ? place : best,
  );
}
