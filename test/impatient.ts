/** Waits in real time, also where `beImpatient` has sped up the timers. */
export const { setTimeout: reallyWait } = globalThis;

/**
 * Runs the timers and `performance.now` of this test file 20 times as fast. `Date` stays as it is.
 */
export function beImpatient(): void {
  let clock: jest.SpyInstance;
  beforeAll(() => {
    globalThis.setTimeout = Object.assign(
      (run: () => void, delay = 0) => reallyWait(run, delay / 20),
      reallyWait,
    );
    const readClock = performance.now.bind(performance);
    const start = readClock();
    clock = jest.spyOn(performance, 'now');
    clock.mockImplementation(() => start + (readClock() - start) * 20);
  });
  afterAll(() => {
    globalThis.setTimeout = reallyWait;
    clock.mockRestore();
  });
}
