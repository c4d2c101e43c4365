import type { ComponentType } from 'react';

export interface ScriptPackage {
  /** The text that was attached to the update when it was released. */
  description: string;
}

export type SyncStatus =
  'checking' | 'downloading' | 'awaitingUser' | 'installing' | 'upToDate' | 'installed' | 'failed';

export interface Sync {
  key: string;
  onStatus?: (status: SyncStatus) => void;
  onProgress?: (progress: { receivedBytes: number; totalBytes: number }) => void;
  /** The latest update needs another native build. */
  onVersionMismatch?: () => void;
}

/** Script updates, which need no new build. Checks by itself only after a crash at the start. */
export interface Updates {
  /** Returns null if there is no newer update. */
  check: (key: string) => Promise<ScriptPackage | null>;
  /**
   * Downloads and installs the latest update, which becomes active with the next start. Rejects
   * after the status "failed".
   */
  sync: (sync: Sync) => Promise<void>;
  /** Delays all restarts until `allowRestarts`. */
  holdRestarts: () => void;
  allowRestarts: () => void;
  /** Restarts the app with the latest installed update. */
  restart: () => void;
  /** Wraps the root component, to report that the running update has started. */
  wrap: <Props extends object>(root: ComponentType<Props>) => ComponentType<Props>;
}
