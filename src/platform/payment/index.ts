import {
  CFDropCheckoutPayment,
  CFEnvironment,
  CFPaymentComponentBuilder,
  CFPaymentModes,
  CFSession,
  CFThemeBuilder,
} from 'cashfree-pg-api-contract';
import { CFPaymentGatewayService as gateway } from 'react-native-cashfree-pg-sdk';

import { app } from '../app';
import { createEmitter } from '../emitter';
import type { CheckoutCallbacks, CheckoutError, Payment } from './types';

const results = createEmitter<(callbacks: CheckoutCallbacks) => void>();
let isListening = false;

/** The order whose checkout was opened last: the gateway does not name it with each of its errors. */
let lastOrder = '';

/** The gateway knows one listener only, while several screens may wait for their orders. */
function setUpGateway(): void {
  if (isListening) return;
  gateway.setCallback({
    onVerify(orderId) {
      cancelOpenTimeout();
      results.emit(({ onVerify }) => onVerify(orderId));
    },
    onError(failure, orderId) {
      cancelOpenTimeout();
      const error = {
        status: failure.getStatus(),
        message: failure.getMessage(),
        code: failure.getCode(),
        type: failure.getType(),
      };
      results.emit(({ onError }) => onError(error, orderId || lastOrder));
    },
  });
  gateway.setEventSubscriber({ onReceivedEvent: () => {} });
  isListening = true;
}

/** After so many milliseconds a checkout lies over the app, or it does not come. */
const OPEN_TIMEOUT = 10_000;

const notOpened: CheckoutError = {
  status: 'FAILED',
  message: 'The checkout did not open.',
  code: 'checkout_missing',
  type: 'request_failed',
};

let cancelOpenTimeout = () => {};

/** Where its checkout cannot open, the gateway tells nobody but the phone's log. */
function failUnlessOpened(): void {
  cancelOpenTimeout();
  const timer = setTimeout(() => {
    cancelOpenTimeout();
    results.emit(({ onError }) => onError(notOpened, lastOrder));
  }, OPEN_TIMEOUT);
  const stopListening = app.onStateChange(() => cancelOpenTimeout());
  cancelOpenTimeout = () => {
    clearTimeout(timer);
    stopListening();
  };
}

export const payment: Payment = {
  subscribe(callbacks) {
    setUpGateway();
    return results.subscribe((notify) => notify(callbacks));
  },
  open({ sessionId, orderId, environment, modes, theme }) {
    const session = new CFSession(sessionId, orderId, CFEnvironment[environment]);
    const paymentModes = new CFPaymentComponentBuilder();
    modes.forEach((mode) => paymentModes.add(CFPaymentModes[mode]));
    const colors = { ...new CFThemeBuilder().build(), ...theme };
    lastOrder = orderId;
    failUnlessOpened();
    gateway.doPayment(new CFDropCheckoutPayment(session, paymentModes.build(), colors));
  },
};
