import {
  CFDropCheckoutPayment,
  CFEnvironment,
  CFPaymentComponentBuilder,
  CFPaymentModes,
  CFSession,
  CFThemeBuilder,
} from 'cashfree-pg-api-contract';
import { CFPaymentGatewayService as gateway } from 'react-native-cashfree-pg-sdk';

import { emitter } from '../emitter';
import type { CheckoutCallbacks, Payment } from './types';

const reports = emitter<(callbacks: CheckoutCallbacks) => void>();
let isListening = false;

/** The gateway knows one listener only, while several screens may wait for their orders. */
function listen(): void {
  if (isListening) return;
  gateway.setCallback({
    onVerify: (orderId) => reports.emit(({ onVerify }) => onVerify(orderId)),
    onError(failure, orderId) {
      const error = {
        status: failure.getStatus(),
        message: failure.getMessage(),
        code: failure.getCode(),
        type: failure.getType(),
      };
      reports.emit(({ onError }) => onError(error, orderId));
    },
  });
  gateway.setEventSubscriber({ onReceivedEvent: () => {} });
  isListening = true;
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
    gateway.doPayment(new CFDropCheckoutPayment(session, offered.build(), colours));
  },
};
