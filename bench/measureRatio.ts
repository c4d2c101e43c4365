/** Returns the time of one run, in ms. */
export type Run = () => number | Promise<number>;

export function measureTime(work: () => unknown): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

const median = (times: number[]): number =>
  times.toSorted((a, b) => a - b)[Math.floor(times.length / 2)] ?? NaN;

/**
 * Returns how many times longer `ours` takes than `other`, for each time that a run returns. Both
 * run in turns, so that other load on the machine affects them equally.
 */
export async function measureRatios(
  ours: () => number[] | Promise<number[]>,
  other: () => number[] | Promise<number[]>,
  rounds: number,
): Promise<number[]> {
  const times: { ours: number[]; other: number[] }[] = [];
  for (let round = 0; round < rounds; round++) {
    times.push({ ours: await ours(), other: await other() });
  }
  const warm = times.slice(rounds / 5);
  return times[0]!.ours.map(
    (_, index) =>
      median(warm.map((time) => time.ours[index]!)) /
      median(warm.map((time) => time.other[index]!)),
  );
}

export async function measureRatio(ours: Run, other: Run, rounds = 1000): Promise<number> {
  const [figure = NaN] = await measureRatios(
    async () => [await ours()],
    async () => [await other()],
    rounds,
  );
  return figure;
}

/** Prints one line of the result. Above the limit, the command fails. */
export function report(name: string, figure: number, measure: string, limit: number): void {
  const isTooMuch = !(figure <= limit);
  if (isTooMuch) process.exitCode = 1;
  const excess = isTooMuch ? '  ← too much' : '';
  console.log(
    `  ${name.padEnd(42)} ${figure.toFixed(2).padStart(5)} ${measure} (at most ${limit})${excess}`,
  );
}
