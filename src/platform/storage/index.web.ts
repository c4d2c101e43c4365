import { withMemory } from './withMemory';

export const storage = withMemory({
  get: async (key) => localStorage.getItem(key),
  set: async (key, value) => localStorage.setItem(key, value),
  remove: async (keys) => keys.forEach((key) => localStorage.removeItem(key)),
});
