/** Texts kept on the device under a key. Any call may fail. */
export interface KeyValueStore {
  get: (key: string) => Promise<string | null>;
  set: (key: string, value: string) => Promise<void>;
  remove: (keys: readonly string[]) => Promise<void>;
}
