import type { Sms } from '../../src/platform/sms/types';
import { recorded } from './recorded';

export const sms = recorded<Sms>({ compose: async () => {} });
