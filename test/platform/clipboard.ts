import type { Clipboard } from '../../src/platform/clipboard/types';

let copied = '';

export const clipboard: Clipboard = {
  getText: async () => copied,
  setText: async (text) => {
    copied = text;
  },
};
