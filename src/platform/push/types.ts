export interface PushMessage {
  notification?: { title?: string; body?: string };
  /** All values are strings, some of them JSON. */
  data: Record<string, string>;
}

export interface Push {
  /** Returns null if the phone cannot receive messages. */
  getToken: () => Promise<string | null>;
  onTokenRefresh: (listener: (token: string) => void) => () => void;
  /** Returns true if the app may show messages. Only iOS asks the user here. */
  requestPermission: () => Promise<boolean>;
  /**
   * Called for messages that arrive while the app is in the background. Replaces the previous
   * handler.
   */
  setBackgroundHandler: (handler: (message: PushMessage) => Promise<void>) => void;
  /** Called for messages that arrive while the app is visible. */
  subscribe: (listener: (message: PushMessage) => void) => () => void;
  /** Returns the message whose tap has started the app. Later calls return null. */
  getInitialMessage: () => Promise<PushMessage | null>;
  /** Called when a tap on a message brings the app to the foreground. */
  onOpened: (listener: (message: PushMessage) => void) => () => void;
}
