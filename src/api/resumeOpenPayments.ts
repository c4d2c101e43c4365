import type { Task } from '../core/store';
import { task } from './http/request';
import { DAY, endOf, sayingSo } from './lostResponses';
import { oneAtATime, withdrawing } from './money';
import { findBeside, type OpenPayment, openPayments, type Trace } from './openPayments';
import { keepPending, payoutNews, payoutTrace, pendingPayouts, showPaidOut } from './payoutTrace';
import { bought, rewardTrace } from './rewardTrace';
import { turnToTell } from './turnToTell';
import { getPerqsCoins, getWallet } from './wallet';

const resume = oneAtATime(
  ({ id, since, beside }: OpenPayment): Task<Promise<void>> =>
    task(async (dispatch) => {
      const find = async <Item>(trace: Trace<Item>) => {
        const item = await sayingSo(endOf(findBeside(beside, trace), since));
        if (item) await turnToTell();
        await openPayments.forget(id);
        return item;
      };
      if (id !== withdrawing.name) {
        if (await find(rewardTrace(() => dispatch(getPerqsCoins())))) dispatch(bought);
        return;
      }
      const payout = await find(payoutTrace(() => dispatch(getWallet())));
      if (payout?.acknowledged) showPaidOut(dispatch);
      else if (payout) {
        await keepPending(payout);
        dispatch(payoutNews(payout));
      }
    }),
  ({ id }) => ({ name: id }),
);

/** Takes up the withdrawals and purchases that were under way when the app ended, or its user signed out. */
export const resumeOpenPayments = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const payments = await openPayments.all();
    await Promise.all(payments.map((payment) => dispatch(resume(payment))));
  });

/** For who comes back: tells each payout that its bank has decided about meanwhile, once. */
export const tellPayouts = oneAtATime(
  (): Task<Promise<void>> =>
    task(async (dispatch) => {
      const pending = await pendingPayouts.all();
      if (pending.length === 0) return;
      const { read, nameOf, renew } = payoutTrace(() => dispatch(getWallet()));
      const answer = await read();
      if (!answer.ok) return;
      for (const { id, since } of pending) {
        const payout = answer.data.find((one) => nameOf(one) === id);
        // Newer ones have pushed it out of the list: its end stands in the history.
        if (!payout && Date.now() - since > DAY) await pendingPayouts.forget(id);
        if (!payout || !['SUCCESS', 'FAILED'].includes(payout.transfer_status ?? '')) continue;
        await renew();
        await turnToTell();
        await pendingPayouts.forget(id);
        dispatch(payoutNews(payout));
      }
    }),
  () => ({ name: 'pending payouts' }),
);
