import { DeviceEventEmitter, NativeModules } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { notifications } from '../notifications';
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

const native: { InAppUpdate?: InAppUpdateModule } = NativeModules;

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

export const InAppUpdate: InAppUpdateModule = native.InAppUpdate ?? { checkUpdate() {} };

export const subscribeNative: SubscribeNative = (event, listener) => {
  const subscription = DeviceEventEmitter.addListener(event, listener);
  return () => subscription.remove();
};
