/** Payment methods. The checkout shows them in the given order. */
type PaymentMode = 'UPI' | 'WALLET' | 'CARD' | 'NB';

interface CheckoutTheme {
  navigationBarBackgroundColor: string;
  navigationBarTextColor: string;
  buttonBackgroundColor: string;
  buttonTextColor: string;
  primaryTextColor: string;
  secondaryTextColor: string;
}

interface CheckoutSession {
  sessionId: string;
  orderId: string;
  environment: 'PRODUCTION' | 'SANDBOX';
  modes: readonly PaymentMode[];
  theme: CheckoutTheme;
}

export interface CheckoutError {
  status: string;
  message: string;
  code: string;
  type: string;
}

export interface CheckoutCallbacks {
  /** The user has finished. Only the servers know whether the order is paid. */
  onVerify: (orderId: string) => void;
  /** The checkout has failed, or the user has closed it. */
  onError: (error: CheckoutError, orderId: string) => void;
}

/** The payment gateway's checkout. It covers the app until it reports a result. */
export interface Payment {
  subscribe: (callbacks: CheckoutCallbacks) => () => void;
  /** Returns immediately. Throws if an id is empty, or if there is no checkout on this platform. */
  open: (session: CheckoutSession) => void;
}
