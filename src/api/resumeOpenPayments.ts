import type { Task } from '../core/store';
import { task } from './http/request';
import { endOf, sayingSo } from './lostAnswers';
import { oneAtATime, withdrawing } from './money';
import { findBeside, type OpenPayment, openPayments, type Trace } from './openPayments';
import { payoutNews, payoutTrace, showPaidOut } from './payoutTrace';
import { bought, rewardTrace } from './rewardTrace';
import { getPerqsCoins, getWallet } from './wallet';

const resume = oneAtATime(
  ({ id, since, beside }: OpenPayment): Task<Promise<void>> =>
    task(async (dispatch) => {
      const find = async <Item>(trace: Trace<Item>) => {
        const item = await sayingSo(endOf(findBeside(beside, trace), since));
        await openPayments.forget(id);
        return item;
      };
      if (id !== withdrawing.name) {
        if (await find(rewardTrace(() => dispatch(getPerqsCoins())))) dispatch(bought);
        return;
      }
      const payout = await find(payoutTrace(() => dispatch(getWallet())));
      if (payout?.acknowledged) showPaidOut(dispatch);
      else if (payout) dispatch(payoutNews(payout));
    }),
  ({ id }) => ({ name: id }),
);

/** Takes up the withdrawals and purchases that were under way when the app ended, or its user signed out. */
export const resumeOpenPayments = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const payments = await openPayments.all();
    await Promise.all(payments.map((payment) => dispatch(resume(payment))));
  });
