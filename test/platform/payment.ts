import { emitter } from '../../src/platform/emitter';
import type { CheckoutCallbacks, Payment } from '../../src/platform/payment/types';
import { recorded } from './recorded';

const reports = emitter<(callbacks: CheckoutCallbacks) => void>();

/** `report` plays what the open checkout tells the app. */
export const payment = {
  ...recorded<Payment>({
    subscribe: (callbacks) => reports.subscribe((report) => report(callbacks)),
    open: () => {},
  }),
  report: reports.emit,
};
