import { isProduction } from '../../core/config';
import { payment } from '../../platform/payment';

const blue = '#063BFB';
const white = '#FFFFFF';

/** Opens the payment gateway's checkout. It reports its end to `payment.subscribe`. */
export const openCheckout = (sessionId: string, orderId: string): void =>
  payment.open({
    sessionId,
    orderId,
    environment: isProduction ? 'PRODUCTION' : 'SANDBOX',
    modes: ['UPI', 'WALLET', 'CARD', 'NB'],
    theme: {
      navigationBarBackgroundColor: blue,
      navigationBarTextColor: white,
      buttonBackgroundColor: blue,
      buttonTextColor: white,
      primaryTextColor: '#212121',
      secondaryTextColor: '#757575',
    },
  });
