import axios, { AxiosError, type AxiosResponse, type CreateAxiosDefaults } from 'axios';

import type { HasKnownFieldTypes } from './fieldTypes';
import { normalizeResponse } from './normalizeResponse';
import { isHtmlPage } from './ownResponse';

const sharedConfig: CreateAxiosDefaults = {
  responseType: 'json',
  // Without this, axios searches the cookies for a token before each request.
  xsrfCookieName: '',
  transformResponse: [axios.defaults.transformResponse ?? [], normalizeResponse].flat(),
  // Android sends at most 64 requests at a time. Without a timeout, requests that never end would
  // block all others.
  timeout: 30_000,
};

/**
 * Sends requests to the operator's servers. `interceptors.ts` adds the session's token, refreshes
 * it and detects maintenance.
 */
export const http = axios.create(sharedConfig);

/**
 * Networks that require a login respond with a page, which counts as a failure. Other texts, such
 * as "OK", are responses.
 */
http.interceptors.response.use((response: AxiosResponse<unknown>) => {
  if (!isHtmlPage(response.data)) return response;
  const { config, request } = response;
  throw new AxiosError(
    'Page instead of a response',
    AxiosError.ERR_BAD_RESPONSE,
    config,
    request,
    response,
  );
});

/**
 * For hosted files and outside services: never sends the session's token, and accepts only JSON.
 */
export const externalHttp = axios.create({
  ...sharedConfig,
  transitional: { silentJSONParsing: false },
});

/** Returns undefined if the file cannot be loaded. */
export const fetchHostedFile = <T extends HasKnownFieldTypes<T>>(
  url: string,
): Promise<T | undefined> =>
  externalHttp.get<T>(url).then(
    ({ data }) => data,
    () => undefined,
  );

export const TOKEN_HEADER = 'x-access-token';

/**
 * The code of a failure: the token had expired, and no new one arrived in time. The server has not
 * processed the request.
 */
export const TOKEN_EXPIRED = 'ERR_TOKEN_EXPIRED';

let sessionNumber = 0;

/** Changes when a session ends. Requests compare it, and drop responses for an earlier session. */
export const currentSession = (): number => sessionNumber;

/** Sets the default token. Once a token is stored, each request uses that one. */
export function setSessionHeader(accessToken: string): void {
  http.defaults.headers.common[TOKEN_HEADER] = accessToken;
}

export function endSession(): void {
  sessionNumber += 1;
  setSessionHeader('');
}

/** Thrown instead of a response if the session has ended since the request was sent. */
export class SessionEnded extends Error {
  override name = 'SessionEnded';
}
