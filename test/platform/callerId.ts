import type { CallerId } from '../../src/platform/callerId/types';
import { recorded } from './recorded';

export const callerId = recorded<CallerId>({
  isUsable: async () => false,
  authenticate: async () => ({ error: 'ERROR_TYPE_USER_DENIED' }),
});
