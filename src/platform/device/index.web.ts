import { ignoreErrors } from '../ignoreErrors';
import type { Device } from './types';

const ID_KEY = 'device.id';

/** Stays the same while the app is open, even if the browser cannot store it. */
let uniqueId: string | null = null;

export const device: Device = {
  os: 'android',
  systemName: 'Android',
  apiLevel: 34,
  brand: 'Browser',
  model: /(Firefox|Edg|Chrome|Safari)\/\d+/.exec(navigator.userAgent)?.[0].replace('/', ' ') ?? '',
  getUniqueId() {
    ignoreErrors(() => (uniqueId ??= localStorage.getItem(ID_KEY)));
    if (uniqueId) return uniqueId;
    const bytes = crypto.getRandomValues(new Uint8Array(8));
    const id = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
    uniqueId = id;
    ignoreErrors(() => localStorage.setItem(ID_KEY, id));
    return id;
  },
  vibrate(milliseconds) {
    navigator.vibrate?.(milliseconds);
  },
  async openUrl(url) {
    const { protocol } = new URL(url, window.location.href);
    // The browser would run these inside the app's page.
    if (['javascript:', 'data:', 'blob:'].includes(protocol)) throw new Error('Not a web address');
    const newWindow = window.open(url, '_blank');
    if (!newWindow) throw new Error('The browser did not open the address');
    newWindow.opener = null;
  },
};
