import { createEmitter } from '../../src/platform/emitter';
import type {
  CacheModule,
  InAppUpdateModule,
  LineupNotificationModule,
  NativeEvent,
  SubscribeNative,
} from '../../src/platform/nativeModules/types';
import { mockFunctions } from './mockFunctions';

export const ClearCacheModule = mockFunctions<CacheModule>({
  getAppCacheSize: async () => ({ size: 1, unit: 'MB' }),
  clearAppCache: async () => {},
});

export const zvNotifCustom = mockFunctions<LineupNotificationModule>({
  trigger: async () => {},
  onBackPressed: () => {},
});

export const InAppUpdate = mockFunctions<InAppUpdateModule>({ checkUpdate: () => {} });

const events = createEmitter<{ name: NativeEvent; payload?: string }>();

export const subscribeNative: SubscribeNative = (name, listener) =>
  events.subscribe((event) => {
    if (event.name === name) listener(event.payload);
  });

/** Simulates an event from native code. */
export const nativeEvent = (name: NativeEvent, payload?: string): void =>
  events.emit({ name, payload });
