/** What the phone keeps for the app until it needs the room. */
export interface CacheModule {
  getAppCacheSize: () => Promise<{ size?: string | number; unit?: string }>;
  clearAppCache: () => Promise<void>;
}

interface LineupRequest {
  teamName1: string;
  teamName2: string;
  teamImg1: string;
  teamImg2: string;
  typeCartoon: boolean;
  sportId: number;
  /** JSON of the push message. */
  eventData: string;
  title: string;
  body: string;
  match_id: number;
}

/** The app's own module on the native side. It fails where it is missing. */
export interface LineupNotificationModule {
  /** Draws the line-up notification; `fallback` gets the error when it cannot. */
  trigger: (request: LineupRequest, fallback: (error: unknown) => void) => void;
  onBackPressed: () => void;
}

/** The store's own updates. */
export interface InAppUpdateModule {
  /** Looks for a newer version: `playstoreUpdateAvailable` tells of it. */
  checkUpdate: (isForced: boolean, days: number) => void;
}

/**
 * What the native side tells by itself.
 * - `zvNotifEvent`: the line-up notification was tapped; the payload is the push message's JSON.
 * - `playstoreUpdateAvailable`: the store has a newer version of the app; no payload.
 * - `showRestartSnackBar`: a new script package waits for a restart; no payload.
 */
export type NativeEvent = 'zvNotifEvent' | 'playstoreUpdateAvailable' | 'showRestartSnackBar';

export type SubscribeNative = (
  event: NativeEvent,
  listener: (payload?: string) => void,
) => () => void;
