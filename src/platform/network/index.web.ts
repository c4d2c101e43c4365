import { app } from '../app';
import type { Network } from './types';

export const network: Network = {
  subscribe(report) {
    const tell = () => report(navigator.onLine);
    const first = setTimeout(tell);
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    const stop = app.onStateChange(tell);
    return () => {
      clearTimeout(first);
      stop();
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
};
