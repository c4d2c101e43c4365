import { emitter } from '../../src/platform/emitter';
import type {
  CacheModule,
  InAppUpdateModule,
  LineupNotificationModule,
  NativeEvent,
  SubscribeNative,
} from '../../src/platform/nativeModules/types';
import { recorded } from './recorded';

export const ClearCacheModule = recorded<CacheModule>({
  getAppCacheSize: async () => ({ size: 1, unit: 'MB' }),
  clearAppCache: async () => {},
});

export const zvNotifCustom = recorded<LineupNotificationModule>({
  trigger: async () => {},
  onBackPressed: () => {},
});

export const InAppUpdate = recorded<InAppUpdateModule>({ checkUpdate: () => {} });

const events = emitter<{ name: NativeEvent; payload?: string }>();

export const subscribeNative: SubscribeNative = (name, listener) =>
  events.subscribe((event) => {
    if (event.name === name) listener(event.payload);
  });

/** Plays an event of the native side. */
export const nativeEvent = (name: NativeEvent, payload?: string): void =>
  events.emit({ name, payload });
