import { isAxiosError, type AxiosError, type InternalAxiosRequestConfig } from 'axios';

import { postEventsWith } from '../../core/analytics';
import { carriesSession } from '../../core/config';
import { CREATE_USER_EVENT, REFRESH_TOKEN } from '../../core/endpoints';
import { appStorage, storeData } from '../../core/storage';
import { NavigationService } from '../../shell/NavigationService';
import { logoutForce } from '../logoutForce';
import { onServiceMaintanenceCheck } from '../maintenance';
import { currentSession, http, SessionEnded, TOKEN_HEADER } from './client';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** The session in which the request was first sent. */
    session?: number;
    /** Sent a second time after a refresh: there is no third. */
    resent?: boolean;
    /** The refresh itself is never refreshed. */
    refreshes?: boolean;
  }
}

function maintenanceResponseInterceptor(failure: unknown): Promise<never> {
  if (isAxiosError(failure) && (!failure.response || failure.response.status === 502)) {
    onServiceMaintanenceCheck(undefined, true);
  }
  return Promise.reject(failure);
}

async function accessTokenRequestInterceptor(
  config: InternalAxiosRequestConfig,
): Promise<InternalAxiosRequestConfig> {
  if (!carriesSession(config.url ?? '')) {
    config.headers.delete(TOKEN_HEADER);
    return config;
  }
  config.session ??= currentSession();
  const accessToken = await appStorage.get('accesstoken');
  if (accessToken) config.headers.set(TOKEN_HEADER, accessToken);
  return config;
}

const isExpired = (
  failure: unknown,
): failure is AxiosError & { config: InternalAxiosRequestConfig } =>
  isAxiosError<{ token_expired?: boolean }>(failure) &&
  failure.response?.status === 401 &&
  failure.response.data?.token_expired === true &&
  failure.config !== undefined &&
  !failure.config.resent &&
  !failure.config.refreshes;

async function tokenRefreshResponseInterceptor(failure: unknown): Promise<unknown> {
  if (!isExpired(failure)) throw failure;
  const stored = await appStorage.get('accesstoken');
  if (failure.config.session !== currentSession()) throw failure;
  // A screen that has seen its user leave asks on for a moment: there is no session to refresh or to end.
  if (!stored && !failure.config.headers.get(TOKEN_HEADER)) throw failure;

  // The refusal may come late, when the token has been refreshed for another request.
  const isRefreshed = stored && stored !== failure.config.headers.get(TOKEN_HEADER);
  const accessToken = isRefreshed ? stored : await refreshAccessToken();
  failure.config.headers.set(TOKEN_HEADER, accessToken);
  return http.request({ ...failure.config, resent: true });
}

/** After so many milliseconds without an answer, the next request may try anew. */
const REFRESH_PATIENCE = 15_000;

/** The wait for a new token. The first that comes ends it, or the failure of the latest try. */
interface Refresh {
  session: number;
  triedAt: number;
  token: Promise<string>;
  end: (token: string | Promise<never>) => void;
}

let refresh: Refresh | null = null;

function awaitToken(session: number): Refresh {
  let end: Refresh['end'] = () => {};
  const token = new Promise<string>((resolve) => {
    end = resolve;
  });
  return { session, triedAt: -Infinity, token, end };
}

/** A new access token, stored. Requests that find theirs expired together share one refresh. */
export function refreshAccessToken(): Promise<string> {
  const session = currentSession();
  if (refresh?.session !== session) refresh = awaitToken(session);
  if (Date.now() - refresh.triedAt >= REFRESH_PATIENCE) {
    refresh.triedAt = Date.now();
    void tryRefresh(refresh);
  }
  return refresh.token;
}

async function tryRefresh(own: Refresh): Promise<void> {
  const { session, triedAt, end } = own;
  const accessToken = await askForToken();
  if (session !== currentSession()) {
    end(Promise.reject(new SessionEnded()));
    return;
  }
  // Another try has brought a token, or may still do so.
  if (refresh !== own || (!accessToken && own.triedAt !== triedAt)) return;
  refresh = null;
  if (accessToken) {
    await storeData('accesstoken', accessToken);
    end(accessToken);
  } else {
    await logoutForce(NavigationService.navigate);
    end(Promise.reject(new SessionEnded()));
  }
}

/** Nothing when it is refused or nobody is reached: either way there is no session to go on with. */
async function askForToken(): Promise<string | undefined> {
  try {
    const refreshtoken = await appStorage.get('refreshtoken');
    const answer = await http.post<{ accesstoken?: string } | null>(
      REFRESH_TOKEN,
      { refreshtoken },
      { refreshes: true },
    );
    return answer.data?.accesstoken;
  } catch {
    return undefined;
  }
}

http.interceptors.response.use(undefined, maintenanceResponseInterceptor);
http.interceptors.request.use(accessTokenRequestInterceptor);
http.interceptors.response.use(undefined, tokenRefreshResponseInterceptor);

postEventsWith((event) =>
  http.post(CREATE_USER_EVENT, event, {
    headers: { Accept: 'application/json,', 'Content-Type': 'application/json' },
  }),
);
