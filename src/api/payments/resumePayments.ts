import type { Dispatch, Thunk } from '../../core/store';
import { currentSession, SessionEnded } from '../http/client';
import { thunk } from '../http/request';
import { failureToast, successToast } from '../toast';
import { waitForToastTurn } from '../waitForToastTurn';
import { getPerqsCoins, getWallet } from '../wallet';
import { findLeague, followJoin, notJoinedToast, showFoundLeague } from './enterLeague';
import { creatingLeague, notifyScreens, oneAtATime } from './moneyOperations';
import {
  type Payout,
  payoutList,
  payoutToast,
  processingPayouts,
  showWithdrawalSuccess,
  storeProcessingPayout,
} from './payoutList';
import {
  checkPayment,
  DAY,
  findNewIn,
  type PendingPayment,
  pendingPayments,
  removePayment,
  showStillChecking,
} from './pendingPayments';
import { rewardBoughtToast, rewardList, rewardNotBoughtToast } from './rewardList';
import { SEE_MY_LEAGUES, showCreatedLeague } from './showJoinedLeague';

/**
 * Throws after a logout: the next user must not read the result. The user who has paid reads it after
 * the next sign-in.
 */
async function waitToShowResult(loadingBalance?: Promise<unknown>): Promise<void> {
  const session = currentSession();
  await loadingBalance;
  await waitForToastTurn();
  if (session !== currentSession()) throw new SessionEnded();
}

async function resumeWithdrawal(dispatch: Dispatch, payment: PendingPayment): Promise<void> {
  const found = await showStillChecking(checkPayment(payment, findNewIn(payoutList)));
  // The last thing that the user has read may be "Don't try again yet".
  const payout: Payout | undefined = found === null ? { transfer_status: 'FAILED' } : found;
  if (payout) await waitToShowResult(dispatch(getWallet()));
  await removePayment(payment);
  if (payout?.acknowledged) showWithdrawalSuccess(dispatch);
  else if (payout) {
    await storeProcessingPayout(payout);
    dispatch(payoutToast(payout));
  }
}

async function resumeReward(dispatch: Dispatch, payment: PendingPayment): Promise<void> {
  const reward = await showStillChecking(checkPayment(payment, findNewIn(rewardList)));
  if (reward !== undefined) await waitToShowResult(dispatch(getPerqsCoins()));
  await removePayment(payment);
  if (reward !== undefined) dispatch(reward ? rewardBoughtToast : rewardNotBoughtToast);
}

const leagueNotCreatedToast = failureToast('League Creation Failed', 'No money was deducted.');

async function resumeLeague(dispatch: Dispatch, payment: PendingPayment): Promise<void> {
  const { id, matchId = '', joining } = payment;
  // A join can be sent again after the first check.
  const league = await showStillChecking(checkPayment(payment, findLeague, joining && 0));
  if (!league && joining) {
    void dispatch(followJoin(id));
    return;
  }
  if (league !== undefined) await waitToShowResult();
  await removePayment(payment, league ? String(league.id) : undefined);
  if (league === undefined) return;

  const created = creatingLeague(matchId);
  const isCreated = id === created.name;
  if (!league) {
    dispatch(isCreated ? leagueNotCreatedToast : notJoinedToast(matchId));
    return;
  }
  showFoundLeague(dispatch, payment, league);
  if (isCreated) {
    const navigate = (...route: NonNullable<(typeof created)['end']>) =>
      notifyScreens(created, route);
    showCreatedLeague(dispatch, league, { match_id: matchId }, { navigate });
  } else if (!joining) dispatch(successToast('League Joined Successfully', SEE_MY_LEAGUES));
}

const resumers = { league: resumeLeague, withdrawal: resumeWithdrawal, reward: resumeReward };

const resume = oneAtATime(
  (payment: PendingPayment): Thunk<Promise<void>> =>
    thunk((dispatch) => resumers[payment.type](dispatch, payment)),
  ({ id }) => ({ name: id }),
);

/**
 * Continues to check the payments that had no result when the app was closed or the user logged
 * out.
 */
export const resumePayments = (): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const payments = await pendingPayments.readAll();
    await Promise.all(payments.map((payment) => dispatch(resume(payment))));
  });

/** Shows the results of pending payouts once they are known, each of them once. */
export const announcePayouts = oneAtATime(
  (): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      const pending = await processingPayouts.readAll();
      if (pending.length === 0) return;
      const response = await payoutList.load();
      if (!response.ok) return;
      for (const { id, since } of pending) {
        const payout = response.data.find((one) => payoutList.idOf(one) === id);
        // The list contains only the latest withdrawals. The user finds the result in the history.
        if (!payout && Date.now() - since > DAY) await processingPayouts.remove(id);
        if (!payout || !['SUCCESS', 'FAILED'].includes(payout.transfer_status ?? '')) continue;
        await waitToShowResult(dispatch(getWallet()));
        await processingPayouts.remove(id);
        dispatch(payoutToast(payout));
      }
    }),
  () => ({ name: 'pending payouts' }),
);
