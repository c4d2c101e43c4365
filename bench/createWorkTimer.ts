import type { Page } from 'playwright-core';

export type MeasureWork = (work: () => Promise<unknown>) => Promise<number>;

/**
 * Tells for how many milliseconds the browser works on the page until something is done. Time in which
 * other programs had the processor does not count.
 */
export async function createWorkTimer(page: Page): Promise<MeasureWork> {
  const debug = await page.context().newCDPSession(page);
  await debug.send('Performance.enable', { timeDomain: 'threadTicks' });
  const worked = async () => {
    const { metrics } = await debug.send('Performance.getMetrics');
    return 1000 * metrics.find(({ name }) => name === 'TaskDuration')!.value;
  };
  return async (work) => {
    const before = await worked();
    await work();
    return (await worked()) - before;
  };
}
