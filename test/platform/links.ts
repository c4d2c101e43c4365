import { createEmitter } from '../../src/platform/emitter';
import type { Links } from '../../src/platform/links/types';
import { mockFunctions } from './mockFunctions';

const opened = createEmitter<string>();

/** `open` plays a link that comes in while the app runs. */
export const links = {
  ...mockFunctions<Links>({
    initial: async () => null,
    subscribe: opened.subscribe,
    shorten: async () => 'https://short.example/abc',
  }),
  open: opened.emit,
};
