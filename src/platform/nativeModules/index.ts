import { addUpdatesStateChangeListener } from 'expo-updates';
import BlobUtil from 'react-native-blob-util';
import { emitter } from '../emitter';
import { notifications } from '../notifications';
import { quietly } from '../quietly';
import { lineupText } from './lineup';
import type {
  CacheModule,
  InAppUpdateModule,
  LineupNotificationModule,
  SubscribeNative,
} from './types';

const { fs } = BlobUtil;
const MEGABYTE = 1024 * 1024;

async function bytesIn(folder: string): Promise<number> {
  // What is being written or removed just now does not count.
  const entries = await fs.lstat(folder).catch(() => []);
  const sizes = await Promise.all(
    entries.map(async ({ type, path, size }) =>
      type === 'directory' ? bytesIn(path) : Number(size),
    ),
  );
  return sizes.reduce((sum, size) => sum + size, 0);
}

export const ClearCacheModule: CacheModule = {
  async getAppCacheSize() {
    return { size: (await bytesIn(fs.dirs.CacheDir)) / MEGABYTE, unit: 'MB' };
  },
  async clearAppCache() {
    const held = await fs.lstat(fs.dirs.CacheDir);
    await Promise.allSettled(held.map(({ path }) => fs.unlink(path)));
  },
};

/** The notification channel of the app's news. */
const NEWS = '2';

export const zvNotifCustom: LineupNotificationModule = {
  trigger: (request, fallback) =>
    notifications
      .show({
        title: request.title,
        body: lineupText(request),
        data: { notificationData: request.eventData },
        channel: NEWS,
        largeIcon: request.teamImg1 || request.teamImg2,
        opensApp: true,
      })
      .catch(fallback),
  onBackPressed() {},
};

const storeUpdates = emitter<void>();

export const InAppUpdate: InAppUpdateModule = {
  // The store answers only those who have the app from it.
  checkUpdate: () =>
    quietly(async () => {
      const { checkForUpdate } = await import('expo-in-app-updates');
      const { updateAvailable } = await checkForUpdate();
      if (updateAvailable) storeUpdates.emit();
    }),
};

/** Here the line-up notification is one like the others, and its tap is told with theirs. */
export const subscribeNative: SubscribeNative = (event, listener) => {
  if (event === 'playstoreUpdateAvailable') return storeUpdates.subscribe(() => listener());
  if (event === 'zvNotifEvent') return () => {};
  const changes = addUpdatesStateChangeListener(
    ({ context }) => context.isUpdatePending && listener(),
  );
  return () => changes.remove();
};
