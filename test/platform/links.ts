import { emitter } from '../../src/platform/emitter';
import type { Links } from '../../src/platform/links/types';
import { recorded } from './recorded';

const opened = emitter<string>();

/** `open` plays a link that comes in while the app runs. */
export const links = {
  ...recorded<Links>({
    initial: async () => null,
    subscribe: opened.subscribe,
    shorten: async () => 'https://short.example/abc',
  }),
  open: opened.emit,
};
