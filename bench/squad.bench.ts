import { chromium, type Browser } from 'playwright-core';
import { browserOptions } from '../e2e/browser';
import { openRoute } from '../e2e/openRoute';
import { serveApp } from '../e2e/serveApp';
import { signIn } from '../e2e/signInSteps';
import { createSandbox } from '../sandbox/server';
import { measureRatio, report, type Run } from './measureRatio';
import { buildWebApp } from './buildWebApp';

/** Opens the squad builder with `count` batsmen. Each run selects or removes one of them. */
async function openSquadBuilder(count: number, app: string, browser: Browser) {
  const sandbox = createSandbox({ log: () => {} });
  const match = sandbox.world.matches.matches.find(
    ({ isUpcoming, record }) => isUpcoming && record.sport_id === 1,
  )!;
  const players = [...match.players, ...match.players]
    .slice(0, count)
    .map((one, index) => ({ ...one, id: index + 1, role: 'Batsman', name: `Player ${index + 1}` }));
  Object.assign(match, { players });

  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(await serveApp(sandbox, app));
  await signIn(page);
  await openRoute(page, 'PickSquad', { matchId: match.id, sportId: 1 });
  const name = page.getByText('Player 1', { exact: true });
  await name.click();

  /** Measures the time until the page has rendered the change. */
  const pick: Run = () =>
    name.evaluate(async (element) => {
      const start = performance.now();
      element.dispatchEvent(new MouseEvent('click', { bubbles: true }));
      await Promise.resolve();
      element.getBoundingClientRect();
      return performance.now() - start;
    });
  return { pick, close: () => sandbox.close() };
}

/** A selection must only re-render its row and the totals, however long the list is. */
export async function bench(): Promise<void> {
  const app = buildWebApp('.', '.cache/web');
  const browser = await chromium.launch(browserOptions);
  const long = await openSquadBuilder(30, app, browser);
  const short = await openSquadBuilder(3, app, browser);
  const figure = await measureRatio(long.pick, short.pick, 200);
  report('a pick among 30 players', figure, '× one among three', 1.5);
  await browser.close();
  await Promise.all([long.close(), short.close()]);
}
