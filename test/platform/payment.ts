import { createEmitter } from '../../src/platform/emitter';
import type { CheckoutCallbacks, Payment } from '../../src/platform/payment/types';
import { mockFunctions } from './mockFunctions';

const reports = createEmitter<(callbacks: CheckoutCallbacks) => void>();

/** `report` simulates a result of the checkout. */
export const payment = {
  ...mockFunctions<Payment>({
    subscribe: (callbacks) => reports.subscribe((report) => report(callbacks)),
    open: () => {},
  }),
  report: reports.emit,
};
