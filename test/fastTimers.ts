/** Not affected by `speedUpTimers`. */
export const { setTimeout: realSetTimeout } = globalThis;

/**
 * Runs the timers and `performance.now` of this test file 20 times as fast. `Date` stays as it is.
 */
export function speedUpTimers(): void {
  let clock: jest.SpyInstance;
  beforeAll(() => {
    globalThis.setTimeout = Object.assign(
      (run: () => void, delay = 0) => realSetTimeout(run, delay / 20),
      realSetTimeout,
    );
    const readClock = performance.now.bind(performance);
    const start = readClock();
    clock = jest.spyOn(performance, 'now');
    clock.mockImplementation(() => start + (readClock() - start) * 20);
  });
  afterAll(() => {
    globalThis.setTimeout = realSetTimeout;
    clock.mockRestore();
  });
}
