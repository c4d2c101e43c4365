export interface PushMessage {
  notification?: { title?: string; body?: string };
  /** All values are texts, some of them JSON. */
  data: Record<string, string>;
}

export interface Push {
  /** Where the servers reach this phone; `null` while it cannot be reached. */
  getToken: () => Promise<string | null>;
  onTokenRefresh: (listener: (token: string) => void) => () => void;
  /** Whether messages may be shown; asks the user where the phone wants that (iOS). */
  requestPermission: () => Promise<boolean>;
  /** The one handler for messages that arrive while the app is not on screen. */
  setBackgroundHandler: (handler: (message: PushMessage) => Promise<void>) => void;
  /** Messages that arrive while the app is on screen. */
  subscribe: (listener: (message: PushMessage) => void) => () => void;
  /** The message whose tap started the app; answers once. */
  getInitialMessage: () => Promise<PushMessage | null>;
  /** Messages whose tap brought the app back to the screen. */
  onOpened: (listener: (message: PushMessage) => void) => () => void;
}
