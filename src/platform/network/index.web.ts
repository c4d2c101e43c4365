import { app } from '../app';
import type { Network } from './types';

export const network: Network = {
  subscribe(listener) {
    const notify = () => listener(navigator.onLine);
    const firstTimer = setTimeout(notify);
    window.addEventListener('online', notify);
    window.addEventListener('offline', notify);
    const stopAppState = app.onStateChange(notify);
    return () => {
      clearTimeout(firstTimer);
      stopAppState();
      window.removeEventListener('online', notify);
      window.removeEventListener('offline', notify);
    };
  },
};
