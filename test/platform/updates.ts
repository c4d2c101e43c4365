import type { Updates } from '../../src/platform/updates/types';
import { mockFunctions } from './mockFunctions';

export const updates = mockFunctions<Updates>({
  check: async () => null,
  sync: async () => {},
  holdRestarts: () => {},
  allowRestarts: () => {},
  restart: () => {},
  wrap: (root) => root,
});
