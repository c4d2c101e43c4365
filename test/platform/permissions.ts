import type { Permissions } from '../../src/platform/permissions/types';
import { mockFunctions } from './mockFunctions';

export const permissions = mockFunctions<Permissions>({
  check: async () => true,
  request: async () => 'granted',
});
