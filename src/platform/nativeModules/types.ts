/** The app's own modules on the native side. Each call fails where its module is missing. */
export interface CacheModule {
  getAppCacheSize(): Promise<{ size?: string | number; unit?: string }>;
  clearAppCache(): Promise<void>;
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
  /** Draws the line-up notification; `fallback` gets the error when it cannot. */
  trigger(request: LineupRequest, fallback: (error: unknown) => void): void;
  onBackPressed(): void;
}

/** What the native side tells, with what it tells. */
export interface NativeEvents {
  /** The line-up notification was tapped; JSON of the push message. */
  zvNotifEvent: string | undefined;
  showRestartSnackBar: undefined;
}

export type SubscribeNative = <Name extends keyof NativeEvents>(
  name: Name,
  listener: (payload: NativeEvents[Name]) => void,
) => () => void;
