import * as SecureStore from 'expo-secure-store';
import type { KeyValueStore } from '../storage/types';

/** Encrypted storage. */
export const secrets: KeyValueStore = {
  get: (key) => SecureStore.getItemAsync(key),
  set: (key, value) => SecureStore.setItemAsync(key, value),
  remove: async (keys) => {
    await Promise.all(keys.map((key) => SecureStore.deleteItemAsync(key)));
  },
};
