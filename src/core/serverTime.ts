import { serverTimeFrom } from './format/time';
import { store } from './store';

/** In ms. The phone's time if the difference is unknown. Components use `useServerNow` instead. */
export const serverTime = (): number =>
  serverTimeFrom(store.getState().matchReducer.serverTimeDiff);
