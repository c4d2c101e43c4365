interface RegistrationEvent {
  alias: string;
  transaction_id: string;
  description: string;
  registration_id: string;
  /** `eventValues` is JSON text. */
  customData: { eventName: string; eventValues: string };
}

interface PurchaseEvent {
  revenue: number;
  currency: string;
  price: number;
}

/** Where an install came from, and what the user did since. */
export interface Attribution {
  /** Called for each link that opened the app; returns the way to stop. */
  subscribe: (
    listener: (link: { params: Record<string, unknown> | null; error: string | null }) => void,
  ) => () => void;
  getLatestReferringParams: () => Promise<Record<string, unknown>>;
  setIdentity: (identity: string) => void;
  logout: () => void;
  logRegistration: (event: RegistrationEvent) => void;
  /** The user has seen the content item of this canonical id. */
  logView: (canonicalId: string) => Promise<void>;
  /** A purchase on the content item of this canonical id. */
  logPurchase: (canonicalId: string, event: PurchaseEvent) => Promise<void>;
}
