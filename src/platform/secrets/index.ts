import * as SecureStore from 'expo-secure-store';
import { withMemory } from '../storage/withMemory';

/** Encrypted storage. */
export const secrets = withMemory({
  get: (key) => SecureStore.getItemAsync(key),
  set: (key, value) => SecureStore.setItemAsync(key, value),
  remove: async (keys) => {
    await Promise.all(keys.map((key) => SecureStore.deleteItemAsync(key)));
  },
});
