/** Waits as long as it says, also where nobody else does. */
export const { setTimeout: reallyWait } = globalThis;

/** What this test file waits for comes twenty times as soon: the app looks for answers that got lost at leisure. */
export function beImpatient(): void {
  beforeAll(() => {
    globalThis.setTimeout = Object.assign(
      (run: () => void, delay = 0) => reallyWait(run, delay / 20),
      reallyWait,
    );
  });
  afterAll(() => {
    globalThis.setTimeout = reallyWait;
  });
}
