import type { Page } from 'playwright-core';
import type { RouteName } from '../src/shell/navigation/params';
import { openRoute } from './openRoute';
import type { Scene } from './scenes';

/** Waits until the page has not changed for `quietMs`, but at most four times as long. */
export const waitUntilStable = (page: Page, quietMs = 1000): Promise<unknown> =>
  page.evaluate(`new Promise((settled) => {
    let timer;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(settled, ${quietMs});
    };
    new MutationObserver(wait).observe(document, { attributes: true, childList: true, subtree: true });
    wait();
    setTimeout(settled, ${4 * quietMs});
  })`);

/** Opens the scene's previous route first, if it has one. */
export async function openScene(
  page: Page,
  name: RouteName,
  { previousRoute }: Scene,
  params?: object,
  quietMs?: number,
): Promise<void> {
  for (const route of previousRoute ? [previousRoute, name] : [name]) {
    await openRoute(page, route, params);
    await waitUntilStable(page, quietMs);
  }
}
