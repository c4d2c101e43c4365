import type { Page } from 'playwright-core';

export type MeasureWork = (work: () => Promise<unknown>) => Promise<number>;

/** Returns a function that measures the browser's own working time on the page, in ms. */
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
