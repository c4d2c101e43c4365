export interface CacheModule {
  getAppCacheSize: () => Promise<{ size?: string | number; unit?: string }>;
  clearAppCache: () => Promise<void>;
}

export interface LineupRequest {
  teamName1: string;
  teamName2: string;
  teamImg1: string;
  teamImg2: string;
  typeCartoon: boolean;
  sportId: number;
  /** The push message as JSON. */
  eventData: string;
  title: string;
  body: string;
  match_id: number;
}

export interface LineupNotificationModule {
  /**
   * Shows the lineup notification, or calls `fallback` with the error. Resolves when one of these
   * is done: a sleeping phone suspends the app then.
   */
  trigger: (request: LineupRequest, fallback: (error: unknown) => Promise<void>) => Promise<void>;
  onBackPressed: () => void;
}

/** Updates from the Play Store. */
export interface InAppUpdateModule {
  /** Emits `playstoreUpdateAvailable` if there is a newer version. */
  checkUpdate: (isForced: boolean, days: number) => void;
}

/**
 * - `zvNotifEvent`: the user has tapped the lineup notification. The payload is the push message as
 *   JSON. Only in browsers: on phones, the tap arrives with those of other notifications.
 * - `playstoreUpdateAvailable`: the Play Store has a newer version. No payload.
 * - `showRestartSnackBar`: a script update needs a restart. No payload.
 */
export type NativeEvent = 'zvNotifEvent' | 'playstoreUpdateAvailable' | 'showRestartSnackBar';

export type SubscribeNative = (
  event: NativeEvent,
  listener: (payload?: string) => void,
) => () => void;
