import { isAxiosError } from 'axios';

import { REFRESH_TOKEN } from '../../core/endpoints';
import { growingPause } from '../../core/growingPause';
import { inTime } from '../../core/inTime';
import { appStorage, storeData } from '../../core/storage';
import { NavigationService } from '../../shell/NavigationService';
import { logoutForce } from '../logoutForce';
import { orBack } from '../orBack';
import { currentSession, http, SessionEnded } from './client';

/** For so many milliseconds a request waits for a new token, if its own patience does not end before. */
const PATIENCE = 30_000;

/** After so many without an answer the server is asked once more. The first answer may still come. */
const SILENCE = 15_000;

const FIRST_PAUSE = 1000;
/** Pauses grow up to the sixteenfold, so that everybody who waits sees at least one more try. */
const LONGEST = 5;

/** The wait for a new token, shared by all requests that have found theirs expired. */
interface Refresh {
  session: number;
  /** How many wait. Without them nobody is asked. */
  waiting: number;
  isAsking: boolean;
  failures: number;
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
    return await inTime(own.token, Math.min(patience, PATIENCE));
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
    await inTime(ask(own), SILENCE);
    if (!isWanted()) break;
    own.failures = Math.min(own.failures + 1, LONGEST);
    await orBack(inTime(isOver, growingPause(own.failures, FIRST_PAUSE)));
  }
  own.isAsking = false;
  if (own.session !== currentSession()) own.giveUp();
}

async function ask(own: Refresh): Promise<void> {
  const accessToken = await askForToken();
  // The user has left, or an earlier try has been answered after all.
  if (own.session !== currentSession() || refresh !== own || accessToken === undefined) return;
  if (accessToken) {
    // Until it is stored, whoever finds his token expired still waits for this one.
    await storeData('accesstoken', accessToken);
    own.bring(accessToken);
  } else {
    await logoutForce(NavigationService.navigate);
    own.giveUp();
  }
  if (refresh === own) refresh = undefined;
}

/** Null when the server refuses, nothing when it has said nothing: it is out of reach, or ill. */
async function askForToken(): Promise<string | null | undefined> {
  try {
    const refreshtoken = await appStorage.get('refreshtoken');
    const { data } = await http.post<{ accesstoken?: string } | ''>(
      REFRESH_TOKEN,
      { refreshtoken },
      { refreshes: true, timeout: PATIENCE },
    );
    return data ? (data.accesstoken ?? null) : undefined;
  } catch (failure) {
    return isRefusal(failure) ? null : undefined;
  }
}

/**
 * A server that has too much to do refuses as well, but not the token, and a page comes from somebody on the
 * way, such as a network that wants a login first.
 */
function isRefusal(failure: unknown): boolean {
  const { status = 0, data } = (isAxiosError(failure) && failure.response) || {};
  const isPage = typeof data === 'string' && data !== '';
  return status >= 400 && status < 500 && status !== 408 && status !== 429 && !isPage;
}
