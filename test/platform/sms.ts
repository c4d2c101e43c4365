import type { Sms } from '../../src/platform/sms/types';
import { mockFunctions } from './mockFunctions';

export const sms = mockFunctions<Sms>({ compose: async () => {} });
