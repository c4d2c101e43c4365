import { announcePayouts, resumePayments } from '../api/payments/resumePayments';
import { store } from '../core/store';

/**
 * Continues payments and deposits that had no result when the app was closed, or the user logged
 * out.
 */
export async function resumeAllPayments(): Promise<void> {
  void store.dispatch(resumePayments());
  void store.dispatch(announcePayouts());
  const { followDeposits } = await import('../api/deposits');
  void store.dispatch(followDeposits());
}
