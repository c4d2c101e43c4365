import type { BackButton } from '../../src/platform/backButton/types';

const handlers: (() => boolean)[] = [];

/** `press` returns true if a handler has handled it. */
export const backButton: BackButton & { press(): boolean } = {
  subscribe(handler) {
    const own = () => handler();
    handlers.unshift(own);
    return () => {
      const index = handlers.indexOf(own);
      if (index >= 0) handlers.splice(index, 1);
    };
  },
  press: () => [...handlers].some((handler) => handler()),
};
