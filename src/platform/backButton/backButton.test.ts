import { leaveApp } from '../app/leaveApp';
import type { BackButton } from './types';

jest.mock('../app/leaveApp');

/** The history of the browser. The first entry is the page itself. */
const entries: unknown[] = [null];
let current = 0;
const listeners: Record<string, (event: { state?: unknown }) => void> = {};
const go = (steps: number) => {
  current += steps;
  listeners.popstate?.({ state: entries[current] });
};
Object.assign(globalThis, {
  history: {
    state: null,
    pushState(state: unknown) {
      entries.splice(current + 1, Infinity, state);
      current += 1;
    },
  },
  window: {
    addEventListener(type: string, listener: () => void) {
      listeners[type] = listener;
    },
  },
});

const { backButton } = jest.requireActual<{ backButton: BackButton }>('./index.web');

test('"back" calls the latest handler first, and leaves the app if none handles it', () => {
  const calls: string[] = [];
  let isHandled = true;
  backButton.subscribe(() => {
    calls.push('first');
    return isHandled;
  });
  const unsubscribe = backButton.subscribe(() => {
    calls.push('second');
    return false;
  });

  listeners.pointerup?.({});
  go(-1);
  expect(calls).toEqual(['second', 'first']);

  unsubscribe();
  go(1);
  expect(calls).toHaveLength(2);

  // More than `SPARE_ENTRIES`.
  for (let press = 0; press < 30; press += 1) go(-1);
  expect(calls).toHaveLength(32);
  expect(leaveApp).not.toHaveBeenCalled();

  isHandled = false;
  go(-1);
  expect(leaveApp).toHaveBeenCalledTimes(1);
});
