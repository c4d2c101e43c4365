import { isAxiosError } from 'axios';

import { backoffDelay } from '../../core/backoffDelay';
import { REFRESH_TOKEN } from '../../core/endpoints';
import { appStorage, storeData } from '../../core/storage';
import { withTimeout } from '../../core/withTimeout';
import { NavigationService } from '../../shell/NavigationService';
import { interruptibleWait } from '../interruptibleWait';
import { logoutForce } from '../logoutForce';
import { currentSession, http, SessionEnded } from './client';
import { getOwnResponse } from './ownResponse';

/** For so many milliseconds a request waits for a new token, if its own patience does not end before. */
const TIMEOUT = 30_000;

/** After so many without an answer the server is asked once more. The first answer may still come. */
const RETRY_AFTER = 15_000;

const FIRST_DELAY = 1000;
/** A server that refuses the token for so long means it. One that is being changed may do so for a moment. */
const LOGOUT_AFTER = 60_000;

/** Pauses grow up to the sixteenfold, so that everybody who waits sees at least one more try. */
const MAX_BACKOFF_STEP = 5;

/** The wait for a new token, shared by all requests that have found theirs expired. */
interface Refresh {
  session: number;
  /** How many wait. Without them nobody is asked. */
  waitingCount: number;
  isRequesting: boolean;
  failures: number;
  /** When the server first refused the token without saying that the session is over. */
  refusedAt?: number;
  token: Promise<string>;
  resolveToken: (token: string) => void;
  /** Nobody has a session any more. */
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
  // Nobody may be left to hear how it ends.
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
 * A new access token, stored. Nothing when the server has not said in time whether there is one: that
 * tells nothing about the session, and whoever asks next may be luckier.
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
  // The user has left, or an earlier try has been answered after all.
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
    // Until it is stored, whoever finds his token expired still waits for this one.
    await storeData('accesstoken', response.accessToken);
    thisRefresh.resolveToken(response.accessToken);
  } else {
    await logoutForce(NavigationService.navigate);
    thisRefresh.rejectToken();
  }
  if (refresh === thisRefresh) refresh = undefined;
}

/**
 * What the server says: a new token, that the session is over, or no to this one. It has said nothing when it
 * is out of reach, ill or has too much to do, or when somebody has answered in its place.
 */
async function postRefreshToken(): Promise<
  { accessToken: string } | 'sessionEnded' | 'refused' | 'noResponse'
> {
  try {
    const refreshtoken = await appStorage.get('refreshtoken');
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
