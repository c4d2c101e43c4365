export interface Shared {
  title?: string;
  message: string;
  subject?: string;
  /** An image as a data URI. */
  url?: string;
}

/** Apps that the user can share to directly. */
export type ShareTarget = 'whatsapp' | 'twitter';

export interface Share {
  /**
   * Opens the system's share sheet. Resolves when it closes, and rejects if the user shares
   * nothing.
   */
  open: (shared: Shared) => Promise<void>;
  /** Shares directly to one app. Here, `url` may also be a web page. */
  openIn: (target: ShareTarget, shared: Shared) => Promise<void>;
  isInstalled: (packageId: string) => Promise<boolean>;
}
