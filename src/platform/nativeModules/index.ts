import { DeviceEventEmitter, NativeModules } from 'react-native';
import type { CacheModule, LineupNotificationModule, SubscribeNative } from './types';

const native: {
  ClearCacheModule?: CacheModule;
  zvNotifCustom?: LineupNotificationModule;
} = NativeModules;

const missing = (name: string) => new Error(`This build has no ${name}`);

export const ClearCacheModule: CacheModule = native.ClearCacheModule ?? {
  getAppCacheSize: () => Promise.reject(missing('ClearCacheModule')),
  clearAppCache: () => Promise.reject(missing('ClearCacheModule')),
};

export const zvNotifCustom: LineupNotificationModule = native.zvNotifCustom ?? {
  trigger: (_request, fallback) => fallback(missing('zvNotifCustom')),
  onBackPressed() {},
};

export const subscribeNative: SubscribeNative = (event, listener) => {
  const subscription = DeviceEventEmitter.addListener(event, listener);
  return () => subscription.remove();
};
