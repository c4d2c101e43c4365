export interface Person {
  name: string;
  icon?: string;
}

export interface Conversation {
  /** The user of this phone. */
  person: Person;
  /** Oldest first. Messages without a person are the user's own. */
  messages: readonly { text: string; timestamp: number; person?: Person }[];
  /** True if there are more than two people. */
  group?: boolean;
  title?: string;
}

export interface NotificationAction {
  /** Returned as the event's `pressId`. */
  id: string;
  /** May contain HTML. */
  title: string;
  /** Adds a text field. Its text is returned as the event's `input`. */
  input?: { placeholder: string };
}

export interface LocalNotification {
  /** Replaces a visible notification with the same id. If missing, the phone generates one. */
  id?: string;
  title?: string;
  subtitle?: string;
  body?: string;
  data?: Record<string, string>;
  channel: string;
  group?: string;
  /** The summary of its group. */
  groupSummary?: boolean;
  /** Only the group's other notifications make a sound. */
  alertByChildren?: boolean;
  /** Shows or updates the notification without a sound. */
  silent?: boolean;
  /** URL of an image, which is cropped to a circle. */
  largeIcon?: string;
  showTimestamp?: boolean;
  /** A tap opens the app. The event's `pressId` is "default", or the given one. */
  opensApp?: boolean | { pressId: string };
  actions?: readonly NotificationAction[];
  conversation?: Conversation;
  /**
   * Shows a running clock on a coloured background. Until `stopForegroundService`, the phone keeps
   * the app awake and the microphone active, even while the user is in other apps.
   */
  voiceRoom?: { color: string; since: number };
}

export interface NotificationDetail {
  notification: { id?: string; data: Record<string, string> };
  pressId?: string;
  input?: string;
}

export interface NotificationEvent {
  type: 'dismissed' | 'press' | 'actionPress';
  detail: NotificationDetail;
}

interface Channel {
  id: string;
  name: string;
  group?: string;
  /** Pops up on the screen, with a sound. */
  important?: boolean;
  noVibration?: boolean;
}

/** Notifications that the app itself shows. */
export interface Notifications {
  createChannelGroup: (group: { id: string; name: string }) => Promise<void>;
  /** Does nothing if the channel exists. */
  createChannel: (channel: Channel) => Promise<void>;
  show: (notification: LocalNotification) => Promise<void>;
  /**
   * Removes the summary of a group if no other notification is left in it. `closedId` is the
   * notification that is just closing.
   */
  closeEmptyGroup: (group: string, closedId?: string) => Promise<void>;
  /** Keeps the notification of a voice room. */
  cancelAll: () => Promise<void>;
  /** Removes the notification of the voice room, and lets the phone sleep again. */
  stopForegroundService: () => Promise<void>;
  /** Called when the user taps or dismisses a notification while the app is visible. */
  subscribe: (listener: (event: NotificationEvent) => void) => () => void;
  /** Called while the app is in the background. Replaces the previous handler. */
  setBackgroundHandler: (handler: (event: NotificationEvent) => Promise<void>) => void;
}
