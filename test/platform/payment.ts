import { createEmitter } from '../../src/platform/emitter';
import type { CheckoutCallbacks, Payment } from '../../src/platform/payment/types';
import { mockFunctions } from './mockFunctions';

const results = createEmitter<(callbacks: CheckoutCallbacks) => void>();

/** `report` simulates a result of the checkout. */
export const payment = {
  ...mockFunctions<Payment>({
    subscribe: (callbacks) => results.subscribe((notify) => notify(callbacks)),
    open: () => {},
  }),
  report: results.emit,
};
