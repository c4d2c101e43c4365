/** Expects an ascending list. If two numbers are equally close, returns the higher one. */
export const findClosestNumber = (list: readonly number[], value: number): number | undefined =>
  list.reduce<number | undefined>(
    (closest, each) =>
      closest === undefined || Math.abs(each - value) <= Math.abs(closest - value) ? each : closest,
    undefined,
  );
