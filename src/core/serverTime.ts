import { store } from './store';
import { serverTimeFrom } from './time';

/** The server's time in milliseconds, as far as it is known. Components have `useServerNow`. */
export const serverTime = (): number =>
  serverTimeFrom(store.getState().matchReducer.serverTimeDiff);
