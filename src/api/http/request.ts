import { AxiosError, isAxiosError, type AxiosRequestConfig } from 'axios';

import { crashLog } from '../../platform/crashLog';
import type { Dispatch, RootState, Thunk } from '../../core/store';
import { currentSession, http, SessionEnded, TOKEN_EXPIRED } from './client';
import { countFailure } from './failures';
// Imported by itself, for its effect: a build may put off a file until something of it is used.
import './interceptors';
import { isNone } from './isNone';
import type { HasKnownFieldTypes } from './fieldTypes';
import { getOwnResponse } from './ownResponse';
import { RETRY_AFTER, retryWhenSilent } from './retry';

/** What any answer may carry for the user to read. Some servers put records there, which nobody can read. */
export interface ServerTexts {
  title?: unknown;
  message?: unknown;
}

/**
 * How a request ended: `ok` for status 200 alone, `failed` for a refusal or no answer at all,
 * neither for another success status. `data` is the body. Both it and `status` are absent when our
 * own servers have not answered, whoever else did. `isTimeout` is true after a timeout, since the
 * servers may still process the request, and `isUnprocessed` if it was never sent.
 */
export type ApiResponse<T, Refusal = ServerTexts> =
  | { ok: boolean; failed: false; status: number; data: T & Refusal }
  | {
      ok: false;
      failed: true;
      status?: number;
      data?: Refusal;
      isTimeout?: boolean;
      isUnprocessed?: boolean;
    };

/** The headers and credentials that a request is sent with. */
export const requestConfigs = {
  common: {
    headers: { Accept: 'application/json,', 'Content-Type': 'application/json' },
    withCredentials: true,
  },
  /** As common, with the header as it is usually written. */
  plainAccept: {
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
    withCredentials: true,
  },
  /** As common, without credentials. */
  uncredentialed: {
    headers: { Accept: 'application/json,', 'Content-Type': 'application/json' },
  },
  contentTypeOnly: {
    headers: { 'Content-Type': 'application/json' },
    withCredentials: true,
  },
  bare: {},
} satisfies Record<string, AxiosRequestConfig>;

export interface RequestOptions {
  config?: AxiosRequestConfig;
  signal?: AbortSignal;
  /** In ms, for both attempts together. */
  timeout?: number;
  /**
   * Sends the request again if there is no response after 10 s, or after half of a shorter timeout.
   * Only for requests that may arrive twice. By default, that is each GET and nothing else.
   */
  retry?: boolean;
  /** `ok` is true for every 2xx status with a body, not only for 200. */
  acceptsAny2xx?: boolean;
}

/** Phones that change networks may leave a request without any response. */
const TIMEOUT = 30_000;

/** For requests that may contain a photo, which takes longer on slow connections. */
export const slowUpload = { timeout: 60_000 } satisfies RequestOptions;

/** A response that arrives after a logout belongs to the last user: it is dropped. */
async function sendRequest<T, Refusal>(
  request: AxiosRequestConfig & { method: 'get' | 'post' | 'put'; url: string },
  {
    config = requestConfigs.common,
    signal,
    timeout = TIMEOUT,
    retry = request.method === 'get',
    acceptsAny2xx,
  }: RequestOptions = {},
): Promise<ApiResponse<T, Refusal>> {
  const session = currentSession();
  const send = (timeLeft: number, isRetry = false) =>
    sendOnce<T, Refusal>({ ...config, signal, timeout: timeLeft, session, isRetry, ...request });
  const first = send(timeout);
  const retryAfter = Math.min(RETRY_AFTER, timeout / 2);
  const response = await (retry
    ? retryWhenSilent(first, () => send(timeout - retryAfter, true), retryAfter)
    : first);
  if (session !== currentSession()) throw new SessionEnded();
  return acceptsAny2xx && !response.failed && response.data ? { ...response, ok: true } : response;
}

async function sendOnce<T, Refusal>(
  request: AxiosRequestConfig & { timeout: number },
): Promise<ApiResponse<T, Refusal>> {
  const sentAt = performance.now();
  try {
    const { status, data } = await http.request<T & Refusal>(request);
    return { ok: status === 200, failed: false, status, data };
  } catch (failure) {
    if (!isAxiosError(failure)) throw failure;
    if (failure.code === TOKEN_EXPIRED) return { ok: false, failed: true, isUnprocessed: true };
    const { status, data } = getOwnResponse(failure) ?? {};
    return {
      ok: false,
      failed: true,
      status,
      data: typeof data === 'object' && data ? (data as Refusal) : undefined,
      // Android reports a timeout as a broken connection.
      isTimeout:
        failure.code === AxiosError.ECONNABORTED || performance.now() - sentAt >= request.timeout,
    };
  }
}

export const get = <
  T extends HasKnownFieldTypes<T> = unknown,
  Refusal extends HasKnownFieldTypes<Refusal> = ServerTexts,
>(
  url: string,
  options?: RequestOptions,
) => sendRequest<T, Refusal>({ method: 'get', url }, options);

const requireBody = <T, Refusal>(response: ApiResponse<T, Refusal>): ApiResponse<T, Refusal> =>
  response.failed || response.data ? response : { ok: false, failed: true };

/** Reads what everybody has, such as a balance: there, nothing at all is no answer. */
export const getRequired = async <T extends HasKnownFieldTypes<T>>(
  url: string,
  options?: RequestOptions,
) => requireBody(await get<T>(url, options));

async function requestOrDefault<T>(
  url: string,
  defaultValue: T & ServerTexts,
  options: RequestOptions = {},
): Promise<ApiResponse<T>> {
  const config = { ...(options.config ?? requestConfigs.common), allowsNotFound: true };
  const response = await sendRequest<T, ServerTexts>(
    { method: 'get', url },
    { ...options, config },
  );
  if (isNone(url, response)) {
    // Payments need to know the difference: a gateway says "not found", too.
    const status = response.status === 404 ? 404 : 200;
    return { ok: true, failed: false, status, data: defaultValue };
  }
  if (response.status === 404) countFailure();
  return response;
}

/** Reads what a user may have none of. */
export const getOrDefault = <T extends HasKnownFieldTypes<T>>(
  url: string,
  defaultValue: T & ServerTexts,
  options?: RequestOptions,
) => requestOrDefault<T>(url, defaultValue, options);

/** Reads a list. An empty record stands for an empty one. */
export async function getList<Item extends HasKnownFieldTypes<Item>>(
  url: string,
  options?: RequestOptions,
): Promise<ApiResponse<Item[]>> {
  const response = await requestOrDefault<Item[]>(url, [], options);
  return response.failed || Array.isArray(response.data) ? response : { ...response, data: [] };
}

export const post = <
  T extends HasKnownFieldTypes<T> = unknown,
  Refusal extends HasKnownFieldTypes<Refusal> = ServerTexts,
>(
  url: string,
  data?: unknown,
  options?: RequestOptions,
) => sendRequest<T, Refusal>({ method: 'post', url, data }, options);

/** Asks for what nobody can go on without, such as a session. */
export const postRequired = async <
  T extends HasKnownFieldTypes<T>,
  Refusal extends HasKnownFieldTypes<Refusal> = ServerTexts,
>(
  url: string,
  data?: unknown,
  options?: RequestOptions,
) => requireBody(await post<T, Refusal>(url, data, options));

export const put = <
  T extends HasKnownFieldTypes<T> = unknown,
  Refusal extends HasKnownFieldTypes<Refusal> = ServerTexts,
>(
  url: string,
  data?: unknown,
  options?: RequestOptions,
) => sendRequest<T, Refusal>({ method: 'put', url, data }, options);

/**
 * Why something came to nothing, for the statistics: the server's words alone, since the rest of an
 * answer may hold tokens or the numbers of somebody's proofs.
 */
export const getFailureReason = ({ data }: { data?: ServerTexts | null }): string =>
  JSON.stringify({ title: data?.title, message: data?.message });

class RequestFailed extends Error {}

/** The bodies of requests that are of use only together; nothing as soon as one of them fails. */
export async function allOrNull<Bodies extends unknown[]>(
  ...requests: { [Place in keyof Bodies]: Promise<ApiResponse<Bodies[Place]>> }
): Promise<Bodies | null> {
  const bodies = requests.map(async (request) => {
    const response = await request;
    if (response.failed) throw new RequestFailed();
    return response.data;
  });
  try {
    return (await Promise.all(bodies)) as Bodies;
  } catch (failure) {
    if (failure instanceof RequestFailed) return null;
    throw failure;
  }
}

type Value = string | number | boolean | null | undefined;

/** Completes an address that ends in "=" or "/" with a value from outside. */
export const appendEncoded = (address: string, value: Value): string =>
  address + encodeURIComponent(String(value));

/** Adds the values that are there to an address as its query. */
export function withQuery(address: string, values: Record<string, Value>): string {
  const pairs = Object.entries(values)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => appendEncoded(`${name}=`, value));
  if (pairs.length === 0) return address;
  return address + (address.includes('?') ? '&' : '?') + pairs.join('&');
}

type Work<Outcome> = (dispatch: Dispatch, getState: () => RootState) => Promise<Outcome>;

/**
 * An action creator's work. Its promise settles after the last step and never rejects: a fault of
 * the app's own is noted for the developers and not shown, the end of the session goes without a word.
 * Work that says whether it came to its end has not, then: `if (await actions.clubKick(…)) …`.
 */
export function thunk(work: Work<boolean>): Thunk<Promise<boolean>>;
export function thunk(work: Work<void>): Thunk<Promise<void>>;
export function thunk(work: Work<boolean | void>): Thunk<Promise<boolean | void>> {
  return async (dispatch, getState) => {
    try {
      return await work(dispatch, getState);
    } catch (fault) {
      if (!(fault instanceof SessionEnded)) crashLog.recordError(fault);
      return false;
    }
  };
}
