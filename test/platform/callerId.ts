import type { CallerId } from '../../src/platform/callerId/types';
import { mockFunctions } from './mockFunctions';

export const callerId = mockFunctions<CallerId>({
  isUsable: async () => false,
  authenticate: async () => ({ error: 'ERROR_TYPE_USER_DENIED' }),
});
