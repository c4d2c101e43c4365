/**
 * What moves money: joining a league, opening one, a withdrawal, a deposit, a purchase.
 *
 * It belongs to the app and not to the screen that began it. What is under way is known by its operation's name,
 * and every screen that is open on the same operation shows it and hears how it ended:
 *
 *     // The operation, below in this file
 *     export const buyingReward = (id: Id): MoneyOperation<'bought'> => ({ name: `reward ${id}` });
 *
 *     // The creator
 *     export const buy = oneAtATime(
 *       (id: Id, onDone: () => void) =>
 *         thunk(async (dispatch) => {
 *           // Finds the result also if the response gets lost, see pendingPayments.ts
 *           const payment = { id: buyingReward(id).name, type: 'reward', ...known };
 *           const answer = await sendPayment(payment, () => post(…), findNewIn(rewardList));
 *           …
 *         }),
 *       (id) => buyingReward(id),
 *     );
 *
 *     // The screen
 *     const isBuying = useIsInProgress(buyingReward(id), () => setBought(true));
 *     const press = () => actions.buy(id, () => notifyScreens(buyingReward(id), 'bought'));
 *
 * Whoever has left the screen has to hear of the end, too: the creator shows a toast, or its caller does
 * where `notifyScreens` answers that nobody was there.
 */
import type { Id } from '../core/records/id';
import type { OrderVerification } from '../core/records/wallet';
import type { Thunk } from '../core/store';
import type { Navigation } from '../shell/NavigationService';
import { currentSession } from './http/client';

/** What money is moved for. `End` is what its screens hear. */
export interface MoneyOperation<End = unknown> {
  readonly name: string;
  readonly end?: End;
}

/** How a try to enter a league has ended. */
type Entry =
  | { type: 'joined' | 'full'; squads: readonly Id[] }
  /** No further squad of the user can enter. */
  | { type: 'closed' }
  /** A similar league has been tried in the place of the full one. */
  | { type: 'rejoined' };

export const enteringLeague = (leagueId: Id): MoneyOperation<Entry> => ({
  name: `league ${leagueId}`,
});

/** An entry at the price of a promo code. Whether the code counts once more is known when it has ended. */
export const redeemingPromoCode = (codeId?: Id): MoneyOperation => ({
  name: `promo code ${codeId}`,
});

/** A private league for a match. It ends with the way to its invitations. */
export const creatingLeague = (
  matchId: Id,
): MoneyOperation<Parameters<Navigation['navigate']>> => ({
  name: `new league of match ${matchId}`,
});

export const withdrawing: MoneyOperation<'paid'> = { name: 'withdrawal' };

/** Ends with the order as it stands, or with what the checkout gives as the reason why it was left. */
export const depositing: MoneyOperation<OrderVerification | string> = { name: 'deposit' };

/** The bank has turned down a deposit, which leaves the balance as it was. */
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

/** The operations of the phone's last user do not block the next one. */
const getName = ({ name }: MoneyOperation): string => `${currentSession()} ${name}`;

export const isInProgress = (operation: MoneyOperation): boolean =>
  inProgress.has(getName(operation));

/** Calls back whenever something begins or ends. */
export function subscribeToOperations(subscriber: () => void): () => void {
  subscribers.add(subscriber);
  return () => subscribers.delete(subscriber);
}

/**
 * A creator that moves money, one call at a time for each operation: a second one does nothing but wait for
 * the end of the first.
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

/** Hears of an end, and answers whether the user can see what comes of it. */
type Listener<End> = (end: End) => boolean;

const listeners = new Map<string, Set<Listener<never>>>();

/** For `useIsInProgress`: a screen is open on the operation. */
export function onOperationEnd<End>(
  { name }: MoneyOperation<End>,
  listener: Listener<End>,
): () => void {
  const screenListeners = listeners.get(name) ?? new Set();
  listeners.set(name, screenListeners.add(listener));
  return () => screenListeners.delete(listener);
}

/** Tells every screen that is open on the operation. False when the user sees none of them. */
export function notifyScreens<End>({ name }: MoneyOperation<End>, end: NoInfer<End>): boolean {
  const screenListeners = [...(listeners.get(name) ?? [])] as Listener<End>[];
  return screenListeners.map((listener) => listener(end)).includes(true);
}
