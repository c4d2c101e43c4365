/**
 * What happens to a payment: when the user joins or creates a league, withdraws money or buys a
 * reward.
 *
 * 1. Sending: `sendPayment` stores the payment on the phone and sends it once.
 * 2. If the response contains the result, the payment is done, and removed from the phone.
 * 3. Otherwise the response got lost. The app checks after about 1, 3 and 7 s, and then every 10 s,
 *    whether the payment is there. After 11 s, the user reads "Still checking".
 *    - It is there: the payment succeeded.
 *    - It is not there: the payment failed. That is certain only 95 s after it was sent, since a
 *      slow server may still process it. If the server itself has responded, 5 s are enough.
 *    - The check gets no response: the app goes on checking, with growing pauses.
 * 4. Joining an existing league differs in one point, since the server charges a squad only once
 *    (`canRetry`). If the first check finds nothing, the user reads "Not joined yet" and may join
 *    again. `followJoin` goes on checking, and shows the result.
 * 5. After a restart or the next sign-in, `resumePayments` goes on with step 3. After 24 hours it
 *    gives up.
 */
import type { Id } from '../../core/records/id';
import { store } from '../../core/store';
import { pauseUntilConnected } from '../http/pause';
import type { ApiResponse } from '../http/request';
import { failureToast, hideToast } from '../toast';
import {
  type Find,
  isGone,
  isGoneStatus,
  isUnclear,
  responseOrResult,
  SHORT_CHECK,
  STILL_CHECKING,
  toFailure,
  toResponse,
  waitForResult,
} from './lostResponses';
import { createStoredList } from './storedList';

export interface PendingPayment {
  /**
   * The name of its operation in moneyOperations.ts, such as "league 7". Each has only one payment
   * at a time.
   */
  id: string;
  type: 'league' | 'withdrawal' | 'reward';
  /** When it was sent. */
  since: number;
  /** Only for leagues. */
  matchId?: Id;
  /**
   * Only for joining an existing league. The other payments add something new to a list of the
   * user's.
   */
  joining?: { leagueId: Id; squads: readonly Id[] };
  /** Only for joining: the server has refused a later attempt, and the user has read why. */
  isRefused?: boolean;
  /** What this list held before, and what other payments have added since. */
  knownIds?: readonly string[];
  /** True if the server had no such list for the user before. */
  hadNoList?: boolean;
  /** What the new league or reward looks like. */
  like?: {
    name?: string;
    user_id?: Id;
    league_type?: string;
    entry_fee?: number | string;
    title?: string;
    reward_cost?: number;
  };
}

type NewPayment = Omit<PendingPayment, 'since'>;

export const pendingPayments = createStoredList<PendingPayment>('pendingPayments');

/** In ms after sending. Until then, a slow server may still process a payment. */
export const PROCESSING_TIME = 95_000;

/** In ms after sending. If the result is not known by then, it never will be. */
export const DAY = 24 * 60 * 60_000;

/** In ms. */
const STILL_CHECKING_AFTER = 11_000;

/** Looks up the result of a payment: null if there is none, undefined if that is unknown. */
export type FindPayment<T> = (payment: NewPayment) => ReturnType<Find<T>>;

/** The user's list in which the result of a payment appears. */
export interface ResultList<Item> {
  load: () => Promise<ApiResponse<Item[]>>;
  idOf: (item: Item) => string;
  /** False if the item cannot be the result of the payment. */
  canBeResult?: (item: Item, payment: NewPayment, others: readonly PendingPayment[]) => boolean;
}

/** Loads what a list holds before a payment. If that fails (undefined), nothing must be sent. */
export async function readKnownIds<Item>({
  load,
  idOf,
}: ResultList<Item>): Promise<Pick<PendingPayment, 'knownIds' | 'hadNoList'> | undefined> {
  let response = await load();
  // Users without any item may get "not found", but so may others while a gateway finds no server.
  if (isGoneStatus(response.status)) response = await load();
  const hadNoList = isGoneStatus(response.status);
  if (response.failed) return hadNoList ? { knownIds: [], hadNoList } : undefined;
  return { knownIds: response.data.map(idOf), hadNoList };
}

/** Adds the item to `knownIds` of the other payments, so that only one payment finds it. */
const withKnownId = (
  payments: readonly PendingPayment[],
  { id, type }: NewPayment,
  itemId: string,
): readonly PendingPayment[] =>
  payments.map((payment) =>
    payment.id !== id && payment.type === type && payment.knownIds
      ? { ...payment, knownIds: [...payment.knownIds, itemId] }
      : payment,
  );

/** Finds a payment by what is new in the list. */
export const findNewIn =
  <Item>({ load, idOf, canBeResult = () => true }: ResultList<Item>): FindPayment<Item> =>
  async (payment) => {
    const response = await load();
    if (response.status === 404) return payment.hadNoList ? null : undefined;
    if (!response.ok) return isGone(response) ? null : undefined;
    let result: Item | undefined;
    await pendingPayments.change((payments) => {
      const stored = payments.find(({ id }) => id === payment.id);
      const { knownIds = [] } = stored ?? payment;
      const others = payments.filter(({ id }) => id !== payment.id);
      result = response.data.find(
        (item) => !knownIds.includes(idOf(item)) && canBeResult(item, payment, others),
      );
      // If the payment is done in the meantime, the item may belong to another one.
      return result && stored ? withKnownId(payments, payment, idOf(result)) : payments;
    });
    return result ?? null;
  };

/** For payments whose result is known. `itemId` names what it has added to the user's list. */
export const removePayment = (payment: NewPayment, itemId?: string): Promise<void> =>
  pendingPayments.change((payments) =>
    (itemId === undefined ? payments : withKnownId(payments, payment, itemId)).filter(
      ({ id }) => id !== payment.id,
    ),
  );

/**
 * Goes on checking a stored payment. `noneAfter` is in ms after it was sent. After a day, returns
 * undefined.
 */
export async function checkPayment<T>(
  payment: PendingPayment,
  find: FindPayment<T>,
  noneAfter = PROCESSING_TIME,
): Promise<T | null | undefined> {
  const getAge = () => Date.now() - payment.since;
  const age = getAge();
  if (age > DAY) return undefined;
  const result = await waitForResult(() => find(payment), noneAfter - age, DAY - age);
  // The phone may have slept or been offline for days.
  return getAge() > DAY ? undefined : result;
}

const stillChecking = failureToast(STILL_CHECKING.title, STILL_CHECKING.message);

/** Shows "Still checking" if the check of a payment takes long, and until it ends. */
export function showStillChecking<T>(check: Promise<T>): Promise<T> {
  let isOver = false;
  void pauseUntilConnected(STILL_CHECKING_AFTER).then(
    () => isOver || store.dispatch(stillChecking),
    () => {},
  );
  return check.finally(() => {
    isOver = true;
    const { title, description } = store.getState().commonReducer.errorMessage;
    if (title === STILL_CHECKING.title && description === STILL_CHECKING.message)
      store.dispatch(hideToast);
  });
}

/** Only our servers send a title with a refusal, not gateways. */
const hasTitle = (data: unknown): boolean =>
  typeof data === 'object' && data !== null && 'title' in data;

interface PaymentOptions<T> {
  /** False if a response does not contain the result. */
  isComplete?: (data: T) => boolean;
  /** The id of what the payment has added to the user's list. */
  idOf?: (data: T) => string | undefined;
  /** True if the server charges the user only once, however often the payment is sent. */
  canRetry?: boolean;
}

/**
 * Sends a payment, and returns its result. With `canRetry`, a failure with `isTimeout` means that
 * the payment may still go through.
 */
export async function sendPayment<T, Refusal>(
  newPayment: NewPayment,
  send: () => Promise<ApiResponse<T, Refusal>>,
  find: FindPayment<T & Refusal>,
  { isComplete = () => true, idOf, canRetry }: PaymentOptions<T & Refusal> = {},
): Promise<ApiResponse<T, Refusal>> {
  const payment = { ...newPayment, since: Date.now() };
  // Unlike the time of day, this clock is never set.
  const sentAt = performance.now();
  await pendingPayments.save(payment);
  const sent = send();
  // A league in the user's list has been joined. A withdrawal is listed as pending at first, so the
  // app waits for the response.
  let response = await (payment.type === 'league'
    ? responseOrResult(sent, () => find(payment))
    : sent);

  if (isUnclear(response) || (!response.failed && !isComplete(response.data))) {
    const { status, data } = response;
    // All other responses may come from a gateway, while the server is still busy.
    const isProcessed = status === 200 || status === 500 || (status === 503 && hasTitle(data));
    const timeLeft = PROCESSING_TIME - (performance.now() - sentAt);
    const noneAfter = isProcessed ? SHORT_CHECK : canRetry ? 0 : timeLeft;
    const check = waitForResult(() => find(payment), noneAfter, Infinity);
    const result = await showStillChecking(check);
    if (!result && canRetry && !isProcessed) return { ...toFailure(response), isTimeout: true };
    response = result ? toResponse(result) : toFailure(response);
  }

  await removePayment(payment, response.ok ? idOf?.(response.data) : undefined);
  return response;
}
