import { createEmitter } from '../emitter';
import { fetchWithTimeout } from '../fetchWithTimeout';
import { ignoreErrors } from '../ignoreErrors';
import { canNotify, showInBrowser } from '../notifications/browser';
import { onSandboxEvent, sandboxUrl } from '../sandbox';
import { formatLineup } from './formatLineup';
import type {
  CacheModule,
  InAppUpdateModule,
  LineupNotificationModule,
  SubscribeNative,
} from './types';

const MEGABYTE = 1024 * 1024;

/** Clears cached responses, but keeps the app's own data. */
export const ClearCacheModule: CacheModule = {
  async getAppCacheSize() {
    const { usage = 0 } = await navigator.storage.estimate();
    return { size: usage / MEGABYTE, unit: 'MB' };
  },
  async clearAppCache() {
    const names = await caches.keys();
    await Promise.all(names.map((name) => caches.delete(name)));
  },
};

const lineupTaps = createEmitter<string>();

export const zvNotifCustom: LineupNotificationModule = {
  async trigger(request, fallback) {
    if (!canNotify()) return fallback(new Error('The user allows no notifications'));
    showInBrowser({
      title: request.title,
      body: formatLineup(request),
      icon: request.teamImg1,
      onPress: () => lineupTaps.emit(request.eventData),
    });
  },
  onBackPressed() {},
};

const storeUpdates = createEmitter<void>();

export const InAppUpdate: InAppUpdateModule = {
  checkUpdate: () =>
    ignoreErrors(async () => {
      const response = await fetchWithTimeout(`${sandboxUrl}/store-update`);
      const { isAvailable } = (await response.json()) as { isAvailable: boolean };
      if (isAvailable) storeUpdates.emit();
    }),
};

export const subscribeNative: SubscribeNative = (event, listener) => {
  if (event === 'zvNotifEvent') return lineupTaps.subscribe(listener);
  if (event === 'playstoreUpdateAvailable') return storeUpdates.subscribe(() => listener());
  return onSandboxEvent('update', () => listener());
};
