/**
 * For requests that must not simply be sent again. If the response gets lost, the server may have
 * processed the request or not. These functions find out. pendingPayments.ts does it for payments.
 */
import { withTimeout } from '../../core/async/withTimeout';
import { currentSession, SessionEnded } from '../http/client';
import { hasReason } from '../http/ownResponse';
import { pauseBeforeCheck, pauseUntilConnected } from '../http/pause';
import type { ApiResponse, ServerTexts } from '../http/request';
import { RETRY_AFTER } from '../http/retry';

/** In ms, before the first checks. The server may be busy, or the phone changes networks. */
const FIRST_PAUSES = [500, 1500, 3000] as const;

/** Spreads the checks of phones whose responses got lost together. */
const spread = (pause: number): number => pause * (1 + Math.random());

/** In ms. Servers that have responded without a result need no longer than this to show it. */
export const SHORT_CHECK = 5000;

/** Shown to the user while the result is unknown. */
export const STILL_CHECKING = {
  title: 'Still checking',
  message: "Don't try again yet. We'll tell you if it went through.",
} satisfies ServerTexts;

/** The result of a request that was not sent. */
export const NOTHING_DONE = { ok: false, failed: true } as const;

/** True without a response, or if the server broke down: it may have processed the request. */
export const isLost = (response: ApiResponse<unknown, unknown>): boolean =>
  response.failed &&
  !response.isUnprocessed &&
  (response.status === undefined || response.status >= 500);

/** True if our own servers have refused the request. After other failures, it may be done. */
export const isRefusal = ({ failed, status }: ApiResponse<unknown, unknown>): boolean =>
  failed && Number(status) < 500;

/** True if the response does not contain the result: it is lost, or only confirms the request. */
export const isUnclear = (response: ApiResponse<unknown, unknown>): boolean =>
  isLost(response) || (!response.failed && !response.ok);

/** True if the app or a gateway has stopped waiting for the result. */
const isLate = (response: ApiResponse<unknown, unknown>): boolean =>
  response.failed && (response.isTimeout || response.status === 504);

/** The refusals that say that there is nothing for this user. */
const GONE: ReadonlySet<number> = new Set([400, 403, 404, 410, 422]);

export const isGoneStatus = (status?: number): boolean => GONE.has(Number(status));

/**
 * True if the server knows of no such thing, or not for this user. It has to give a reason: a
 * gateway that finds no server says "not found", too.
 */
export const isGone = ({ status, data }: ApiResponse<unknown, unknown>): boolean =>
  isGoneStatus(status) && hasReason(data);

type Failure<Refusal> = Extract<ApiResponse<unknown, Refusal>, { failed: true }>;

/** The failure to show if nothing was done, with the server's texts if it sent any. */
export const toFailure = <Refusal>(response: ApiResponse<unknown, Refusal>): Failure<Refusal> =>
  response.failed ? response : { ...NOTHING_DONE, data: response.data ?? undefined };

/** Looks up the result of a request: null if there is none, undefined if that is unknown. */
export type Find<T> = () => Promise<T | null | undefined>;

export const toResponse = <T>(data: T) => ({ ok: true, failed: false, status: 200, data }) as const;

/**
 * Checks after about 1, 3 and 7 s, and then every 10 s, until there is a result. Gives up with null
 * `noneAfter` ms after the start, and with undefined `unknownAfter` ms after it.
 */
export async function waitForResult<T>(
  find: Find<T>,
  noneAfter = SHORT_CHECK,
  unknownAfter = SHORT_CHECK,
): Promise<T | null | undefined> {
  const startedAt = performance.now();
  let failures = 0;
  for (let checks = 0; ; checks++) {
    const firstPause = FIRST_PAUSES[checks];
    if (firstPause) await pauseUntilConnected(spread(firstPause));
    else await pauseBeforeCheck(failures);
    // Read before the check: a slow response may describe the time before the limit.
    const time = performance.now() - startedAt;
    const result = await find();
    if (result || time >= (result === null ? noneAfter : unknownAfter)) return result;
    failures = result === null || firstPause ? 0 : failures + 1;
  }
}

/**
 * For changes that the user can repeat without harm. If the response got lost, `find` looks up the
 * result. Returns `unclear` if that does not help.
 */
export async function recover<T, Refusal>(
  sent: Promise<ApiResponse<T, Refusal>>,
  find: Find<T & Refusal>,
  unclear: Refusal,
): Promise<ApiResponse<T, Refusal>> {
  const response = await sent;
  if (!isUnclear(response)) return response;
  const result = await waitForResult(find);
  if (result) return toResponse(result);
  const refusal = toFailure(response);
  return result === null && !isLate(response) ? refusal : { ...refusal, data: unclear };
}

/**
 * Sends a request with an OTP or a password again if the response got lost. More attempts could
 * block the user.
 */
export async function retryOnce<AnyResponse extends ApiResponse<unknown, unknown>>(
  response: AnyResponse,
  send: () => Promise<AnyResponse>,
): Promise<AnyResponse> {
  if (!isLost(response)) return response;
  await pauseUntilConnected(spread(FIRST_PAUSES[1]));
  return send();
}

/** After 10 s without a response, also looks up the result. Returns what is known first. */
export async function responseOrResult<T, Refusal>(
  sent: Promise<ApiResponse<T, Refusal>>,
  find: Find<T & Refusal>,
): Promise<ApiResponse<T, Refusal>> {
  const session = currentSession();
  const early = await withTimeout(sent, RETRY_AFTER);
  if (early) return early;
  if (session !== currentSession()) throw new SessionEnded();
  const checked = waitForResult(find).then((data) => (data ? toResponse(data) : sent));
  return Promise.race([sent, checked]);
}
