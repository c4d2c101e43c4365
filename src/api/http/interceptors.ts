import { AxiosError, isAxiosError, type InternalAxiosRequestConfig } from 'axios';

import { needsSessionToken, servers } from '../../core/config';
import { CREATE_USER_EVENT } from '../../core/endpoints';
import { appStorage } from '../../core/storage/storage';
import { onServiceMaintanenceCheck } from '../hostedFiles/maintenance';
import { currentSession, http, TOKEN_EXPIRED, TOKEN_HEADER } from './client';
import './events';
import { countFailure } from './failures';
import { getOwnResponse } from './ownResponse';
import { refreshAccessToken } from './refresh';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** The session in which the request was first sent. */
    session?: number;
    /** Sent again after a token refresh. There is no third attempt. */
    isResent?: boolean;
    /** The token refresh, which must not start another one. */
    isTokenRefresh?: boolean;
    /** A 404 may mean that the user has none, which is not a failure. */
    allowsNotFound?: boolean;
  }
}

/** In ms. During an outage, many requests fail, but one check is enough. */
const MAINTENANCE_CHECK_INTERVAL = 30_000;
let maintenanceCheckedAt = -Infinity;

function maintenanceResponseInterceptor(failure: unknown): Promise<never> {
  const hasNoResponse =
    isAxiosError(failure) && (!failure.response || failure.response.status === 502);
  if (hasNoResponse && performance.now() - maintenanceCheckedAt > MAINTENANCE_CHECK_INTERVAL) {
    maintenanceCheckedAt = performance.now();
    onServiceMaintanenceCheck(undefined, true);
  }
  return Promise.reject(failure);
}

async function accessTokenRequestInterceptor(
  config: InternalAxiosRequestConfig,
): Promise<InternalAxiosRequestConfig> {
  if (!needsSessionToken(config.url ?? '')) {
    config.headers.delete(TOKEN_HEADER);
    return config;
  }
  config.session ??= currentSession();
  const accessToken = await appStorage.get('accesstoken');
  if (accessToken) config.headers.set(TOKEN_HEADER, accessToken);
  return config;
}

const isForChat = (config?: InternalAxiosRequestConfig): boolean =>
  !!config?.url?.startsWith(servers.chat.url);

const isExpired = (
  failure: unknown,
): failure is AxiosError & { config: InternalAxiosRequestConfig } =>
  isAxiosError<{ token_expired?: boolean }>(failure) &&
  failure.response?.status === 401 &&
  // The chat server does not send `token_expired`.
  (failure.response.data?.token_expired === true || isForChat(failure.config)) &&
  failure.config !== undefined &&
  !failure.config.isResent &&
  !failure.config.isTokenRefresh;

async function tokenRefreshResponseInterceptor(failure: unknown): Promise<unknown> {
  if (!isExpired(failure)) throw failure;
  const storedToken = await appStorage.get('accesstoken');
  if (failure.config.session !== currentSession()) throw failure;
  // A closing screen may send requests after the logout: there is no session to refresh or end.
  if (!storedToken && !failure.config.headers.get(TOKEN_HEADER)) throw failure;

  // Another request may have refreshed the token before this refusal arrived.
  const isRefreshed = storedToken && storedToken !== failure.config.headers.get(TOKEN_HEADER);
  const accessToken = isRefreshed ? storedToken : await refreshAccessToken(failure.config.timeout);
  if (!accessToken) throw new AxiosError('No new token', TOKEN_EXPIRED, failure.config);
  failure.config.headers.set(TOKEN_HEADER, accessToken);
  return http.request({ ...failure.config, isResent: true });
}

http.interceptors.response.use(undefined, maintenanceResponseInterceptor);
http.interceptors.request.use(accessTokenRequestInterceptor);
http.interceptors.response.use(undefined, tokenRefreshResponseInterceptor);
http.interceptors.response.use(undefined, (failure: unknown) => {
  const config = isAxiosError(failure) ? failure.config : undefined;
  // Events have a short timeout, and no screen depends on them.
  const isEvent = config?.url === CREATE_USER_EVENT;
  const isAllowedNotFound = config?.allowsNotFound && getOwnResponse(failure)?.status === 404;
  if (!isEvent && !isAllowedNotFound) countFailure();
  return Promise.reject(failure);
});
