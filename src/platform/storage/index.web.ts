import type { KeyValueStore } from './types';

export const storage: KeyValueStore = {
  get: async (key) => localStorage.getItem(key),
  set: async (key, value) => localStorage.setItem(key, value),
  remove: async (keys) => keys.forEach((key) => localStorage.removeItem(key)),
};
