import type { AppEvents } from '../../src/platform/appEvents/types';
import { mockFunctions } from './mockFunctions';

export const appEvents = mockFunctions<AppEvents>({ logEvent: () => {}, logPurchase: () => {} });
