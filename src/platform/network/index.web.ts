import type { Network } from './types';

export const network: Network = {
  subscribe(report) {
    const tell = () => report(navigator.onLine);
    const first = setTimeout(tell);
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    return () => {
      clearTimeout(first);
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
};
