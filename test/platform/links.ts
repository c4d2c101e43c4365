import { createEmitter } from '../../src/platform/emitter';
import type { Links } from '../../src/platform/links/types';
import { mockFunctions } from './mockFunctions';

const opened = createEmitter<string>();

/** `open` simulates a link that is opened while the app is running. */
export const links = {
  ...mockFunctions<Links>({
    getInitialUrl: async () => null,
    subscribe: opened.subscribe,
    shorten: async () => 'https://short.example/abc',
  }),
  open: opened.emit,
};
