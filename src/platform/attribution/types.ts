interface RegistrationEvent {
  alias: string;
  transaction_id: string;
  description: string;
  registration_id: string;
  /** `eventValues` is a JSON string. */
  customData: { eventName: string; eventValues: string };
}

interface PurchaseEvent {
  revenue: number;
  currency: string;
  price: number;
}

/** Tracks which link or campaign has led to the install, and logs events for it. */
export interface Attribution {
  /** Called for each link that opens the app. */
  subscribe: (
    listener: (link: { params: Record<string, unknown> | null; error: string | null }) => void,
  ) => () => void;
  getLatestReferringParams: () => Promise<Record<string, unknown>>;
  setIdentity: (identity: string) => void;
  logout: () => void;
  logRegistration: (event: RegistrationEvent) => void;
  /** Logs that the user has seen the item. */
  logView: (canonicalId: string) => Promise<void>;
  logPurchase: (canonicalId: string, event: PurchaseEvent) => Promise<void>;
}
