/** What the phone keeps for the app until it needs the room. */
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
  /** JSON of the push message. */
  eventData: string;
  title: string;
  body: string;
  match_id: number;
}

export interface LineupNotificationModule {
  /**
   * Draws the line-up notification; `fallback` gets the error when it cannot. Ends when either is done:
   * on a sleeping phone nothing goes on after that.
   */
  trigger: (request: LineupRequest, fallback: (error: unknown) => Promise<void>) => Promise<void>;
  onBackPressed: () => void;
}

/** The store's own updates. */
export interface InAppUpdateModule {
  /** Looks for a newer version: `playstoreUpdateAvailable` tells of it. */
  checkUpdate: (isForced: boolean, days: number) => void;
}

/**
 * What the native side tells by itself.
 * - `zvNotifEvent`: the line-up notification was tapped; the payload is the push message's JSON. On phones
 *   it is a notification like any other, and its tap comes with theirs.
 * - `playstoreUpdateAvailable`: the store has a newer version of the app; no payload.
 * - `showRestartSnackBar`: a new script package waits for a restart; no payload.
 */
export type NativeEvent = 'zvNotifEvent' | 'playstoreUpdateAvailable' | 'showRestartSnackBar';

export type SubscribeNative = (
  event: NativeEvent,
  listener: (payload?: string) => void,
) => () => void;
