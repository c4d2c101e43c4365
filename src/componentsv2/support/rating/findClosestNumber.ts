/** The number of a rising list that is nearest to the value; the upper one where two are as near. */
export const findClosestNumber = (list: readonly number[], value: number): number | undefined =>
  list.reduce<number | undefined>(
    (closest, each) =>
      closest === undefined || Math.abs(each - value) <= Math.abs(closest - value) ? each : closest,
    undefined,
  );
