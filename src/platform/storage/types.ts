/** Stores strings on the device. Every method may reject. */
export interface KeyValueStore {
  get: (key: string) => Promise<string | null>;
  set: (key: string, value: string) => Promise<void>;
  remove: (keys: readonly string[]) => Promise<void>;
}
