import { isAxiosError } from 'axios';

import { backoffDelay } from '../../core/async/backoffDelay';
import { withTimeout } from '../../core/async/withTimeout';
import { REFRESH_TOKEN } from '../../core/endpoints';
import { appStorage, storeData } from '../../core/storage/storage';
import { NavigationService } from '../../shell/NavigationService';
import { logoutForce } from '../session/logoutForce';
import { currentSession, http, SessionEnded } from './client';
import { interruptibleWait } from './interruptibleWait';
import { getOwnResponse } from './ownResponse';

/** In ms. How long a request waits for a new token, unless its own timeout is shorter. */
const TIMEOUT = 30_000;

/** In ms without a response. Then the token is requested again. The first response still counts. */
const RETRY_AFTER = 15_000;

const FIRST_DELAY = 1000;

/**
 * In ms. If the server still refuses the token after this time, the user is logged out. During a
 * deployment, it may refuse tokens for a moment.
 */
const LOGOUT_AFTER = 60_000;

/** Limits the delay to 16 s, so that each waiting request sees at least one more attempt. */
const MAX_BACKOFF_STEP = 5;

/** One refresh, shared by all requests whose token has expired. */
interface Refresh {
  session: number;
  /** The number of requests that wait for the token. If it is 0, no attempt is made. */
  waitingCount: number;
  isRequesting: boolean;
  failures: number;
  /** When the server first refused the token without ending the session. In ms. */
  refusedAt?: number;
  token: Promise<string>;
  resolveToken: (token: string) => void;
  /** Rejects `token` with `SessionEnded`. */
  rejectToken: () => void;
}

let refresh: Refresh | undefined;

function createRefresh(session: number): Refresh {
  let resolveToken: Refresh['resolveToken'] = () => {};
  let rejectToken: Refresh['rejectToken'] = () => {};
  const token = new Promise<string>((resolve, reject) => {
    resolveToken = resolve;
    rejectToken = () => reject(new SessionEnded());
  });
  // Prevents an unhandled rejection if no request is waiting any more.
  token.catch(() => {});
  return {
    session,
    waitingCount: 0,
    isRequesting: false,
    failures: 0,
    token,
    resolveToken,
    rejectToken,
  };
}

/**
 * Returns a new access token, which is already stored. Undefined if the server sends none in time:
 * the session may still be valid, and the next request tries again.
 */
export async function refreshAccessToken(timeout = TIMEOUT): Promise<string | undefined> {
  const session = currentSession();
  if (refresh?.session !== session) refresh = createRefresh(session);
  const thisRefresh = refresh;
  thisRefresh.waitingCount += 1;
  if (!thisRefresh.isRequesting) void requestUntilSettled(thisRefresh);
  try {
    return await withTimeout(thisRefresh.token, Math.min(timeout, TIMEOUT));
  } finally {
    thisRefresh.waitingCount -= 1;
  }
}

async function requestUntilSettled(thisRefresh: Refresh): Promise<void> {
  const isCurrent = () => refresh === thisRefresh && thisRefresh.session === currentSession();
  const settled = thisRefresh.token.then(
    () => {},
    () => {},
  );
  thisRefresh.isRequesting = true;
  while (thisRefresh.waitingCount > 0 && isCurrent()) {
    await withTimeout(requestToken(thisRefresh), RETRY_AFTER);
    if (!isCurrent()) break;
    thisRefresh.failures = Math.min(thisRefresh.failures + 1, MAX_BACKOFF_STEP);
    await interruptibleWait(withTimeout(settled, backoffDelay(thisRefresh.failures, FIRST_DELAY)));
  }
  thisRefresh.isRequesting = false;
  if (thisRefresh.session !== currentSession()) thisRefresh.rejectToken();
}

async function requestToken(thisRefresh: Refresh): Promise<void> {
  const response = await postRefreshToken();
  // The user has logged out, or an earlier attempt has got its response since.
  if (
    thisRefresh.session !== currentSession() ||
    refresh !== thisRefresh ||
    response === 'noResponse'
  )
    return;
  if (response === 'refused') {
    thisRefresh.refusedAt ??= performance.now();
    if (performance.now() - thisRefresh.refusedAt < LOGOUT_AFTER) return;
  }
  if (typeof response === 'object') {
    // Stored first, so that other requests with an expired token wait for this one until then.
    await storeData('accesstoken', response.accessToken);
    thisRefresh.resolveToken(response.accessToken);
  } else {
    await logoutForce(NavigationService.navigate);
    thisRefresh.rejectToken();
  }
  if (refresh === thisRefresh) refresh = undefined;
}

/**
 * Returns the new token, or why there is none. "noResponse" includes server errors, overload and
 * responses of gateways: they say nothing about the session.
 */
async function postRefreshToken(): Promise<
  { accessToken: string } | 'sessionEnded' | 'refused' | 'noResponse'
> {
  try {
    const refreshtoken = await appStorage.get('refreshtoken');
    // The secure storage may be readable at the next attempt.
    if (refreshtoken === null) return 'refused';
    const { data } = await http.post<{ accesstoken?: string } | ''>(
      REFRESH_TOKEN,
      { refreshtoken },
      { isTokenRefresh: true, timeout: TIMEOUT },
    );
    if (!data) return 'noResponse';
    return data.accesstoken ? { accessToken: data.accesstoken } : 'refused';
  } catch (failure) {
    if (isAxiosError(failure) && failure.response?.status === 401) return 'sessionEnded';
    const { status = 0, data } = getOwnResponse(failure) ?? {};
    return data && status < 500 && status !== 408 && status !== 429 ? 'refused' : 'noResponse';
  }
}
