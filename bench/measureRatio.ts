/** One run of something, in milliseconds. */
export type Run = () => number | Promise<number>;

export function measureTime(work: () => unknown): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

const median = (times: number[]): number =>
  times.toSorted((a, b) => a - b)[Math.floor(times.length / 2)] ?? NaN;

/**
 * How many times as long `ours` takes as `other`, for each of the times that one run gives. They take
 * turns, so that whatever else the machine does meets both.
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
    (_, at) =>
      median(warm.map((time) => time.ours[at]!)) / median(warm.map((time) => time.other[at]!)),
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

/** A line such as "500 leagues   1.42 × JSON.stringify (at most 2)". Beyond its limit the command fails. */
export function report(name: string, figure: number, measure: string, limit: number): void {
  const isTooMuch = !(figure <= limit);
  if (isTooMuch) process.exitCode = 1;
  const excess = isTooMuch ? '  ← too much' : '';
  console.log(
    `  ${name.padEnd(42)} ${figure.toFixed(2).padStart(5)} ${measure} (at most ${limit})${excess}`,
  );
}
