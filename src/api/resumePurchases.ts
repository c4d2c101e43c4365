import type { Task } from '../core/store';
import { task } from './http/request';
import { endOf } from './lostAnswers';
import { oneAtATime, withdrawing } from './money';
import { findBeside, type OpenPayment, openPayments } from './openPayments';
import { payoutTrace, payoutUnderWay, showPaidOut } from './payoutTrace';
import { bought, rewardTrace } from './rewardTrace';
import { getPerqsCoins, getWallet } from './wallet';

const resume = oneAtATime(
  ({ id, since, beside }: OpenPayment): Task<Promise<void>> =>
    task(async (dispatch) => {
      if (id === withdrawing.name) {
        const trace = payoutTrace(() => dispatch(getWallet()));
        const payout = await endOf(findBeside(beside, trace), since);
        await openPayments.forget(id);
        if (payout?.acknowledged) showPaidOut(dispatch);
        else if (payout) dispatch(payoutUnderWay);
      } else {
        const trace = rewardTrace(() => dispatch(getPerqsCoins()));
        const reward = await endOf(findBeside(beside, trace), since);
        await openPayments.forget(id);
        if (reward) dispatch(bought);
      }
    }),
  ({ id }) => ({ name: id }),
);

/** Takes up the withdrawals and purchases that were under way when the app ended, or its user signed out. */
export const resumePurchases = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const payments = await openPayments.all();
    await Promise.all(payments.map((payment) => dispatch(resume(payment))));
  });
