import type { Updates } from '../../src/platform/updates/types';
import { recorded } from './recorded';

export const updates = recorded<Updates>({
  check: async () => null,
  sync: async () => {},
  holdRestarts: () => {},
  allowRestarts: () => {},
  restart: () => {},
  wrap: (root) => root,
});
