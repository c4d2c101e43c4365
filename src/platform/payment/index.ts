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

const reports = createEmitter<(callbacks: CheckoutCallbacks) => void>();
let isListening = false;

/** The order whose checkout was opened last: the gateway does not name it with each of its errors. */
let lastOrder = '';

/** The gateway knows one listener only, while several screens may wait for their orders. */
function listen(): void {
  if (isListening) return;
  gateway.setCallback({
    onVerify(orderId) {
      stopWaiting();
      reports.emit(({ onVerify }) => onVerify(orderId));
    },
    onError(failure, orderId) {
      stopWaiting();
      const error = {
        status: failure.getStatus(),
        message: failure.getMessage(),
        code: failure.getCode(),
        type: failure.getType(),
      };
      reports.emit(({ onError }) => onError(error, orderId || lastOrder));
    },
  });
  gateway.setEventSubscriber({ onReceivedEvent: () => {} });
  isListening = true;
}

/** After so many milliseconds a checkout lies over the app, or it does not come. */
const OPENING = 10_000;

const notOpened: CheckoutError = {
  status: 'FAILED',
  message: 'The checkout did not open.',
  code: 'checkout_missing',
  type: 'request_failed',
};

let stopWaiting = () => {};

/** Where its checkout cannot open, the gateway tells nobody but the phone's log. */
function waitForCheckout(): void {
  stopWaiting();
  const timer = setTimeout(() => {
    stopWaiting();
    reports.emit(({ onError }) => onError(notOpened, lastOrder));
  }, OPENING);
  const stopListening = app.onStateChange(() => stopWaiting());
  stopWaiting = () => {
    clearTimeout(timer);
    stopListening();
  };
}

export const payment: Payment = {
  subscribe(callbacks) {
    listen();
    return reports.subscribe((report) => report(callbacks));
  },
  open({ sessionId, orderId, environment, modes, theme }) {
    const session = new CFSession(sessionId, orderId, CFEnvironment[environment]);
    const offered = new CFPaymentComponentBuilder();
    modes.forEach((mode) => offered.add(CFPaymentModes[mode]));
    const colours = { ...new CFThemeBuilder().build(), ...theme };
    lastOrder = orderId;
    waitForCheckout();
    gateway.doPayment(new CFDropCheckoutPayment(session, offered.build(), colours));
  },
};
