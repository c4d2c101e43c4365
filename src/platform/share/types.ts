export interface Shared {
  title?: string;
  message: string;
  subject?: string;
  /** A picture, as a data address. */
  url?: string;
}

export interface Share {
  /** The system's share sheet. Settles when it closes; fails when the user shares nothing. */
  open: (shared: Shared) => Promise<void>;
}
