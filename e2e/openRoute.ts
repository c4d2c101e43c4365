import type { Page } from 'playwright-core';
import type { RouteName } from '../src/shell/navigation/params';

/** Opens a route with any params. Finds the app's `navigation` prop in React's tree. */
export const openRoute = (page: Page, name: RouteName, params?: object): Promise<unknown> =>
  page.evaluate(`(() => {
    const root = document.getElementById('root');
    const container = root[Object.keys(root).find((key) => key.startsWith('__reactContainer'))];
    const waiting = [container.stateNode.current];
    for (const fiber of waiting) {
      const navigation = fiber.memoizedProps?.navigation;
      if (navigation) return navigation.navigateByName(...${JSON.stringify([name, params])});
      waiting.push(...[fiber.child, fiber.sibling].filter(Boolean));
    }
  })()`);
