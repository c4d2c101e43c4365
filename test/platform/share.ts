import type { Share } from '../../src/platform/share/types';
import { recorded } from './recorded';

export const share = recorded<Share>({
  open: async () => {},
  openIn: async () => {},
  isInstalled: async () => true,
});
