import type { AppEvents } from '../../src/platform/appEvents/types';
import { recorded } from './recorded';

export const appEvents = recorded<AppEvents>({ logEvent: () => {}, logPurchase: () => {} });
