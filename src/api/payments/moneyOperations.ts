/**
 * Payments: joining or creating a league, withdrawals, deposits and purchases.
 *
 * A payment goes on when the user leaves the screen that started it. Each has an operation with a
 * name. All open screens with the same operation show that it is in progress, and get its result:
 *
 *     // The operation, below in this file
 *     export const buyingReward = (id: Id): MoneyOperation<'bought'> => ({ name: `reward ${id}` });
 *
 *     // The action creator
 *     export const buy = oneAtATime(
 *       (id: Id, onDone: () => void) =>
 *         thunk(async (dispatch) => {
 *           // Finds the result even if the response gets lost, see pendingPayments.ts
 *           const payment = { id: buyingReward(id).name, type: 'reward', ...known };
 *           const response = await sendPayment(payment, () => post(…), findNewIn(rewardList));
 *           …
 *         }),
 *       (id) => buyingReward(id),
 *     );
 *
 *     // The screen
 *     const isBuying = useIsInProgress(buyingReward(id), () => setBought(true));
 *     const press = () => actions.buy(id, () => notifyScreens(buyingReward(id), 'bought'));
 *
 * Users who have left the screen must read the result, too. The action creator shows a toast, or
 * its caller does if `notifyScreens` returns false.
 */
import type { Id } from '../../core/records/id';
import type { OrderVerification } from '../../core/records/wallet';
import type { Thunk } from '../../core/store';
import type { Navigation } from '../../shell/NavigationService';
import { currentSession } from '../http/client';

/** An operation that moves money. `End` is the result that its screens get. */
export interface MoneyOperation<End = unknown> {
  readonly name: string;
  readonly end?: End;
}

/** The result of an attempt to join a league. */
type Entry =
  | { type: 'joined' | 'full'; squads: readonly Id[] }
  /** The user cannot join with another squad. */
  | { type: 'closed' }
  /** The user tried to join a similar league, since this one is full. */
  | { type: 'rejoined' };

export const enteringLeague = (leagueId: Id): MoneyOperation<Entry> => ({
  name: `league ${leagueId}`,
});

/**
 * A join with a promo code. Until it ends, the app does not know whether the code can be used
 * again.
 */
export const redeemingPromoCode = (codeId?: Id): MoneyOperation => ({
  name: `promo code ${codeId}`,
});

/** The creation of a private league. Its result is the route to the invitations. */
export const creatingLeague = (
  matchId: Id,
): MoneyOperation<Parameters<Navigation['navigate']>> => ({
  name: `new league of match ${matchId}`,
});

export const withdrawing: MoneyOperation<'paid'> = { name: 'withdrawal' };

/** Its result is the order, or the error of a checkout that failed or was left, as JSON. */
export const depositing: MoneyOperation<OrderVerification | string> = { name: 'deposit' };

/** The bank has refused a deposit, which leaves the balance as it was. */
export const refusedDeposit: MoneyOperation<'refused'> = { name: 'refused deposit' };

export const buyingReward = (rewardId: Id): MoneyOperation<'bought'> => ({
  name: `reward ${rewardId}`,
});

export const claimingReward = (missionId?: Id): MoneyOperation => ({
  name: `mission ${missionId}`,
});

export const openingCard = (cardId?: Id): MoneyOperation<'open'> => ({
  name: `lucky card ${cardId}`,
});

const inProgress = new Map<string, Promise<void>>();
const subscribers = new Set<() => void>();

/**
 * The session is part of the name: payments of the last user do not block those of the next one.
 */
const getName = ({ name }: MoneyOperation): string => `${currentSession()} ${name}`;

export const isInProgress = (operation: MoneyOperation): boolean =>
  inProgress.has(getName(operation));

/** Calls back when a payment begins or ends. */
export function subscribeToOperations(subscriber: () => void): () => void {
  subscribers.add(subscriber);
  return () => subscribers.delete(subscriber);
}

/**
 * Wraps an action creator so that each operation runs only once at a time. A second call only waits
 * for the end of the first.
 */
export function oneAtATime<Args extends unknown[]>(
  actionCreator: (...args: Args) => Thunk<Promise<void>>,
  operationOf: (first: Args[0], second: Args[1]) => MoneyOperation,
): (...args: Args) => Thunk<Promise<void>> {
  return (...args) =>
    (dispatch, getState) => {
      const name = getName(operationOf(args[0], args[1]));
      const running = inProgress.get(name);
      if (running) return running;
      const promise = actionCreator(...args)(dispatch, getState).finally(() => {
        inProgress.delete(name);
        subscribers.forEach((subscriber) => subscriber());
      });
      inProgress.set(name, promise);
      subscribers.forEach((subscriber) => subscriber());
      return promise;
    };
}

/** Gets the result, and returns true if the user can see it. */
type Listener<End> = (end: End) => boolean;

const listeners = new Map<string, Set<Listener<never>>>();

/** Subscribes a screen to the results of an operation. Used by `useIsInProgress`. */
export function onOperationEnd<End>(
  { name }: MoneyOperation<End>,
  listener: Listener<End>,
): () => void {
  const screenListeners = listeners.get(name) ?? new Set();
  listeners.set(name, screenListeners.add(listener));
  return () => screenListeners.delete(listener);
}

/**
 * Sends the result to all open screens of the operation. Returns false if the user can see none of
 * them.
 */
export function notifyScreens<End>({ name }: MoneyOperation<End>, end: NoInfer<End>): boolean {
  const screenListeners = [...(listeners.get(name) ?? [])] as Listener<End>[];
  return screenListeners.map((listener) => listener(end)).includes(true);
}
