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

/** The latest order, since the gateway does not include the order in every error. */
let lastOrder = '';

/** The gateway supports only one listener, but several screens may wait for their orders. */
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

/** In ms. If the checkout has not opened by then, it never will. */
const OPEN_TIMEOUT = 10_000;

const notOpened: CheckoutError = {
  status: 'FAILED',
  message: 'The checkout did not open.',
  code: 'checkout_missing',
  type: 'request_failed',
};

let cancelOpenTimeout = () => {};

/** Reports an error if the checkout doesn't open, since the gateway only logs that. */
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
