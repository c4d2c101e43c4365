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
const PATIENCE = 30_000;

/** After so many without an answer the server is asked once more. The first answer may still come. */
const SILENCE = 15_000;

const FIRST_PAUSE = 1000;
/** A server that refuses the token for so long means it. One that is being changed may do so for a moment. */
const CERTAIN = 60_000;

/** Pauses grow up to the sixteenfold, so that everybody who waits sees at least one more try. */
const LONGEST = 5;

/** The wait for a new token, shared by all requests that have found theirs expired. */
interface Refresh {
  session: number;
  /** How many wait. Without them nobody is asked. */
  waiting: number;
  isAsking: boolean;
  failures: number;
  /** When the server first refused the token without saying that the session is over. */
  refusedAt?: number;
  token: Promise<string>;
  bring: (token: string) => void;
  /** Nobody has a session any more. */
  giveUp: () => void;
}

let refresh: Refresh | undefined;

function begin(session: number): Refresh {
  let bring: Refresh['bring'] = () => {};
  let giveUp: Refresh['giveUp'] = () => {};
  const token = new Promise<string>((resolve, reject) => {
    bring = resolve;
    giveUp = () => reject(new SessionEnded());
  });
  // Nobody may be left to hear how it ends.
  token.catch(() => {});
  return { session, waiting: 0, isAsking: false, failures: 0, token, bring, giveUp };
}

/**
 * A new access token, stored. Nothing when the server has not said in time whether there is one: that
 * tells nothing about the session, and whoever asks next may be luckier.
 */
export async function refreshAccessToken(patience = PATIENCE): Promise<string | undefined> {
  const session = currentSession();
  if (refresh?.session !== session) refresh = begin(session);
  const own = refresh;
  own.waiting += 1;
  if (!own.isAsking) void keepAsking(own);
  try {
    return await withTimeout(own.token, Math.min(patience, PATIENCE));
  } finally {
    own.waiting -= 1;
  }
}

async function keepAsking(own: Refresh): Promise<void> {
  const isWanted = () => refresh === own && own.session === currentSession();
  const isOver = own.token.then(
    () => {},
    () => {},
  );
  own.isAsking = true;
  while (own.waiting > 0 && isWanted()) {
    await withTimeout(ask(own), SILENCE);
    if (!isWanted()) break;
    own.failures = Math.min(own.failures + 1, LONGEST);
    await interruptibleWait(withTimeout(isOver, backoffDelay(own.failures, FIRST_PAUSE)));
  }
  own.isAsking = false;
  if (own.session !== currentSession()) own.giveUp();
}

async function ask(own: Refresh): Promise<void> {
  const response = await askForToken();
  // The user has left, or an earlier try has been answered after all.
  if (own.session !== currentSession() || refresh !== own || response === 'none') return;
  if (response === 'refused') {
    own.refusedAt ??= performance.now();
    if (performance.now() - own.refusedAt < CERTAIN) return;
  }
  if (typeof response === 'object') {
    // Until it is stored, whoever finds his token expired still waits for this one.
    await storeData('accesstoken', response.accessToken);
    own.bring(response.accessToken);
  } else {
    await logoutForce(NavigationService.navigate);
    own.giveUp();
  }
  if (refresh === own) refresh = undefined;
}

/**
 * What the server says: a new token, that the session is over, or no to this one. It has said nothing when it
 * is out of reach, ill or has too much to do, or when somebody has answered in its place.
 */
async function askForToken(): Promise<{ accessToken: string } | 'over' | 'refused' | 'none'> {
  try {
    const refreshtoken = await appStorage.get('refreshtoken');
    const { data } = await http.post<{ accesstoken?: string } | ''>(
      REFRESH_TOKEN,
      { refreshtoken },
      { refreshes: true, timeout: PATIENCE },
    );
    if (!data) return 'none';
    return data.accesstoken ? { accessToken: data.accesstoken } : 'refused';
  } catch (failure) {
    if (isAxiosError(failure) && failure.response?.status === 401) return 'over';
    const { status = 0, data } = getOwnResponse(failure) ?? {};
    return data && status < 500 && status !== 408 && status !== 429 ? 'refused' : 'none';
  }
}
