import type { ComponentType } from 'react';

export interface ScriptPackage {
  /** The text that was attached to the package when it was released. */
  description: string;
}

export type SyncStatus =
  'checking' | 'downloading' | 'awaitingUser' | 'installing' | 'upToDate' | 'installed' | 'failed';

export interface Sync {
  /** The build's deployment key. */
  key: string;
  onStatus?: (status: SyncStatus) => void;
  onProgress?: (progress: { receivedBytes: number; totalBytes: number }) => void;
  /** The newest package is meant for another native build. */
  onVersionMismatch?: () => void;
}

/** Replaces the script package over the air. Looks for nothing on its own. */
export interface Updates {
  /** A newer package, if there is one. */
  check: (key: string) => Promise<ScriptPackage | null>;
  /**
   * Downloads and installs the newest package, which takes over with the next start. Settles after the last
   * status; fails with "failed".
   */
  sync: (sync: Sync) => Promise<void>;
  /** The app is not restarted before `allowRestarts`; a restart asked for meanwhile waits for it. */
  holdRestarts: () => void;
  allowRestarts: () => void;
  /** Starts the newest installed package now. */
  restart: () => void;
  /** Goes round the root component; tells that the running package has started. */
  wrap: <Props extends object>(root: ComponentType<Props>) => ComponentType<Props>;
}
