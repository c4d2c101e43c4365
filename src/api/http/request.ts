import { AxiosError, isAxiosError, type AxiosRequestConfig } from 'axios';

import type { Dispatch, RootState, Thunk } from '../../core/store';
import { crashLog } from '../../platform/crashLog';
import { currentSession, http, SessionEnded, TOKEN_EXPIRED } from './client';
import { countFailure } from './failures';
// Imported separately, for its effect: builds may delay a file until one of its exports is used.
import { confirmsEmpty } from './confirmsEmpty';
import type { HasKnownFieldTypes } from './fieldTypes';
import './interceptors';
import { getOwnResponse } from './ownResponse';
import { RETRY_AFTER, retryWhenSilent } from './retry';

/**
 * Texts for the user that any response may contain. Some servers send objects here, which cannot be
 * shown.
 */
export interface ServerTexts {
  title?: unknown;
  message?: unknown;
}

/**
 * The result of a request:
 * - `ok` is true only for status 200. `failed` is true after a refusal and without a response.
 *   Other 2xx statuses are neither.
 * - `data` is the body. After a failure, `status` and `data` are undefined unless our own servers
 *   have responded.
 * - `isTimeout` means that the servers may still process the request.
 * - `isUnprocessed` means that they have not, since the session's token had expired.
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

export const requestConfigs = {
  common: {
    headers: { Accept: 'application/json,', 'Content-Type': 'application/json' },
    withCredentials: true,
  },
  /** Like `common`, without the comma in `Accept`. */
  plainAccept: {
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
    withCredentials: true,
  },
  /** Like `common`, without credentials. */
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
   * Only for requests that may arrive twice. By default, these are all GETs.
   */
  retry?: boolean;
  /** `ok` is true for every 2xx status with a body, not only for 200. */
  acceptsAny2xx?: boolean;
}

/** In ms. Phones that change networks may leave a request without any response. */
const TIMEOUT = 30_000;

/** For requests that may contain a photo, which takes longer on slow connections. */
export const slowUpload = { timeout: 60_000 } satisfies RequestOptions;

/**
 * Throws `SessionEnded` if the user has logged out since: the response belongs to the last user.
 */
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

/** For data that every user has, such as a balance. An empty body is a failure. */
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
  if (confirmsEmpty(url, response)) {
    // Payments need the real status: a gateway's 404 does not mean that there is no payment.
    const status = response.status === 404 ? 404 : 200;
    return { ok: true, failed: false, status, data: defaultValue };
  }
  if (response.status === 404) countFailure();
  return response;
}

/**
 * For data that the user may not have. `data` is `defaultValue` if the body is empty or the server
 * responds with 404.
 */
export const getOrDefault = <T extends HasKnownFieldTypes<T>>(
  url: string,
  defaultValue: T & ServerTexts,
  options?: RequestOptions,
) => requestOrDefault<T>(url, defaultValue, options);

/** Loads a list. Some servers send an empty object instead of an empty list. */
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

/** For requests that need data in the response, such as a sign-in. An empty body is a failure. */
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
 * Returns the server's message as JSON, for analytics. The rest of a response may contain tokens or
 * document numbers.
 */
export const getFailureReason = ({ data }: { data?: ServerTexts | null }): string =>
  JSON.stringify({ title: data?.title, message: data?.message });

class RequestFailed extends Error {}

/** Returns the bodies of all responses, or null as soon as one request fails. */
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

/** Encodes a value, and appends it to a URL that ends in "=" or "/". */
export const appendEncoded = (url: string, value: Value): string =>
  url + encodeURIComponent(String(value));

/** Adds the values to a URL as its query, except undefined ones. */
export function withQuery(url: string, values: Record<string, Value>): string {
  const pairs = Object.entries(values)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => appendEncoded(`${name}=`, value));
  if (pairs.length === 0) return url;
  return url + (url.includes('?') ? '&' : '?') + pairs.join('&');
}

type Work<Outcome> = (dispatch: Dispatch, getState: () => RootState) => Promise<Outcome>;

/**
 * Creates the thunk of an action creator. Its promise resolves after the last step and never
 * rejects: errors resolve it with false. They are reported to the developers, except
 * `SessionEnded`.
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
