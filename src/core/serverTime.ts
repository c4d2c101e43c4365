import { store } from './store';
import { serverNow } from './time';

/** The server's time in milliseconds, as far as it is known. Components have `useServerNow`. */
export const serverTime = (): number => serverNow(store.getState().matchReducer.serverTimeDiff);
