import axios, { AxiosError, type AxiosResponse, type CreateAxiosDefaults } from 'axios';

import type { HasKnownFieldTypes } from './fieldTypes';
import { normalizeResponse } from './normalizeResponse';
import { isHtmlPage } from './ownResponse';

const sharedConfig: CreateAxiosDefaults = {
  responseType: 'json',
  // No request waits for the browser to look for a cookie that nobody has set.
  xsrfCookieName: '',
  transformResponse: [axios.defaults.transformResponse ?? [], normalizeResponse].flat(),
  // Android has room for 64 requests, and those that never end would take it from all others.
  timeout: 30_000,
};

/** Talks to the operator's servers: carries the session, refreshes it, notices maintenance. */
export const http = axios.create(sharedConfig);

/** The page of a network that wants a login first is no answer. Any other text is, such as "OK". */
http.interceptors.response.use((response: AxiosResponse<unknown>) => {
  if (!isHtmlPage(response.data)) return response;
  const { config, request } = response;
  throw new AxiosError('A page', AxiosError.ERR_BAD_RESPONSE, config, request, response);
});

/** Fetches hosted files and asks outside services. They never see the session, and answer in JSON alone. */
export const externalHttp = axios.create({
  ...sharedConfig,
  transitional: { silentJSONParsing: false },
});

/** A hosted file as it is now, or nothing when it does not come. */
export const fetchHostedFile = <T extends HasKnownFieldTypes<T>>(
  address: string,
): Promise<T | undefined> =>
  externalHttp.get<T>(address).then(
    ({ data }) => data,
    () => undefined,
  );

export const TOKEN_HEADER = 'x-access-token';

/** The code of a failure: the token had expired, and no new one was there in time. Nothing was done. */
export const TOKEN_EXPIRED = 'ERR_TOKEN_EXPIRED';

let sessionNumber = 0;

/** Which session the app is in. A request or a refresh of an earlier one has nothing to say any more. */
export const currentSession = (): number => sessionNumber;

/** Sent by default from now on, until a stored token replaces it on each request. */
export function setSessionHeader(accessToken: string): void {
  http.defaults.headers.common[TOKEN_HEADER] = accessToken;
}

export function endSession(): void {
  sessionNumber += 1;
  setSessionHeader('');
}

/** The session is over: whatever waited for an answer says and does nothing more. */
export class SessionEnded extends Error {
  override name = 'SessionEnded';
}
