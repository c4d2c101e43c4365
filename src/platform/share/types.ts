export interface Shared {
  title?: string;
  message: string;
  subject?: string;
  /** A picture, as a data address. */
  url?: string;
}

/** Apps that can be shared to directly. */
export type ShareTarget = 'whatsapp' | 'twitter';

export interface Share {
  /** The system's share sheet. Settles when it closes; fails when the user shares nothing. */
  open: (shared: Shared) => Promise<void>;
  /** Past the sheet, straight to one app. Here the address may also be a web page's. */
  openIn: (target: ShareTarget, shared: Shared) => Promise<void>;
  /** Whether the phone has the app of this package. */
  isInstalled: (packageId: string) => Promise<boolean>;
}
