export interface Person {
  name: string;
  icon?: string;
}

export interface Conversation {
  /** The phone's own user. */
  person: Person;
  /** Oldest first; an entry without a person is the user's own. */
  messages: readonly { text: string; timestamp: number; person?: Person }[];
  /** More than two people talk. */
  group?: boolean;
  title?: string;
}

export interface NotificationAction {
  /** Comes back as the event's `pressId`. */
  id: string;
  /** May carry markup. */
  title: string;
  /** Lets the user type a text, which comes back as the event's `input`. */
  input?: { placeholder: string };
}

export interface LocalNotification {
  /** Replaces the shown notification of the same id; chosen by the phone when missing. */
  id?: string;
  title?: string;
  subtitle?: string;
  body?: string;
  data?: Record<string, string>;
  channel: string;
  group?: string;
  /** Stands for its whole group. */
  groupSummary?: boolean;
  /** Only the group's other notifications make a sound. */
  alertByChildren?: boolean;
  /** Changes what is shown without a sound. */
  silent?: boolean;
  /** A picture's address; shown circular. */
  largeIcon?: string;
  showTimestamp?: boolean;
  /** A tap opens the app and comes back with the `pressId` "default", or with the one that is given. */
  opensApp?: boolean | { pressId: string };
  actions?: readonly NotificationAction[];
  conversation?: Conversation;
  /**
   * Stands for a talk that goes on, coloured and with a running clock. The phone keeps the app awake and
   * the microphone open until `stopForegroundService`, also while the user does something else.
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
  /** Id of a channel group. */
  group?: string;
  /** Pops up on the screen, with a sound. */
  important?: boolean;
  noVibration?: boolean;
}

/** Notifications that the app itself shows. Every one carries the icon "notif_icon". */
export interface Notifications {
  createChannelGroup: (group: { id: string; name: string }) => Promise<void>;
  /** Does nothing when the channel exists. */
  createChannel: (channel: Channel) => Promise<void>;
  show: (notification: LocalNotification) => Promise<void>;
  /** Takes the summary of a group away when no other notification of it is left but `gone`, which goes. */
  closeEmptyGroup: (group: string, closedId?: string) => Promise<void>;
  /** All but the one of a talk that goes on. */
  cancelAll: () => Promise<void>;
  /** Takes away the notification of a talk, with what it has kept awake. */
  stopForegroundService: () => Promise<void>;
  /** What the user does with them while the app is on screen. */
  subscribe: (listener: (event: NotificationEvent) => void) => () => void;
  /** The one handler for what happens while the app is not on screen; the latest one counts. */
  setBackgroundHandler: (handler: (event: NotificationEvent) => Promise<void>) => void;
}
