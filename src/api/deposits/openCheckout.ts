import { isProduction } from '../../core/config';
import { payment } from '../../platform/payment';

const blue = '#063BFB';
const white = '#FFFFFF';

/** Hands the user over to the payment gateway, which reports when it is done with him. */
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
