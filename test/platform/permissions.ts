import type { Permissions } from '../../src/platform/permissions/types';
import { recorded } from './recorded';

export const permissions = recorded<Permissions>({
  check: async () => true,
  request: async () => 'granted',
});
