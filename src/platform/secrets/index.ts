import * as SecureStore from 'expo-secure-store';
import type { KeyValueStore } from '../storage/types';

/** Texts that nobody but the app may read. */
export const secrets: KeyValueStore = {
  get: (key) => SecureStore.getItemAsync(key),
  set: (key, value) => SecureStore.setItemAsync(key, value),
  remove: async (keys) => {
    await Promise.all(keys.map((key) => SecureStore.deleteItemAsync(key)));
  },
};
