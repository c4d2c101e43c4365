/** Ways to pay; the checkout offers them in the order given. */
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
  /** The user has finished with this order. Whether it is paid is for the servers to say. */
  onVerify: (orderId: string) => void;
  /** The checkout has failed, or the user has left it. */
  onError: (error: CheckoutError, orderId: string) => void;
}

/** The payment gateway's own checkout, which covers the app until it reports. */
export interface Payment {
  subscribe: (callbacks: CheckoutCallbacks) => () => void;
  /** Returns at once. Throws when an id is empty, or when there is no checkout here. */
  open: (session: CheckoutSession) => void;
}
