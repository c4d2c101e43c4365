import type { Share } from '../../src/platform/share/types';
import { mockFunctions } from './mockFunctions';

export const share = mockFunctions<Share>({
  open: async () => {},
  openIn: async () => {},
  isInstalled: async () => true,
});
