/**
 * Stores strings on the device. With `withMemory`, no method rejects, and values that cannot be read
 * are null.
 */
export interface KeyValueStore {
  get: (key: string) => Promise<string | null>;
  set: (key: string, value: string) => Promise<void>;
  remove: (keys: readonly string[]) => Promise<void>;
}
