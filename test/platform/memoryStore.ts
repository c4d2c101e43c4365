import type { KeyValueStore } from '../../src/platform/storage/types';

/** `values` gives tests access to the stored values. */
export function memoryStore(): KeyValueStore & { values: Map<string, string> } {
  const values = new Map<string, string>();
  return {
    values,
    get: async (key) => values.get(key) ?? null,
    set: async (key, value) => {
      values.set(key, value);
    },
    remove: async (keys) => {
      keys.forEach((key) => values.delete(key));
    },
  };
}
