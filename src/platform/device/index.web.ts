import type { Device } from './types';

const ID = 'device.id';

/** The browser counts as an Android phone. */
export const device: Device = {
  os: 'android',
  systemName: 'Android',
  apiLevel: 34,
  brand: 'Browser',
  model: /(Firefox|Edg|Chrome|Safari)\/\d+/.exec(navigator.userAgent)?.[0].replace('/', ' ') ?? '',
  uniqueId() {
    const known = localStorage.getItem(ID);
    if (known) return known;
    const bytes = crypto.getRandomValues(new Uint8Array(8));
    const id = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
    localStorage.setItem(ID, id);
    return id;
  },
  vibrate(milliseconds) {
    navigator.vibrate?.(milliseconds);
  },
  async openUrl(url) {
    const { protocol } = new URL(url, window.location.href);
    // These would run inside this page.
    if (['javascript:', 'data:', 'blob:'].includes(protocol)) throw new Error('Not a web address');
    const page = window.open(url, '_blank');
    if (!page) throw new Error('The browser did not open the address');
    page.opener = null;
  },
};
