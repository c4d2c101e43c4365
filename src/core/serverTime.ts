import { store } from './store';
import { serverTimeFrom } from './time';

/** In ms. The phone's time if the difference is unknown. Components use `useServerNow` instead. */
export const serverTime = (): number =>
  serverTimeFrom(store.getState().matchReducer.serverTimeDiff);
