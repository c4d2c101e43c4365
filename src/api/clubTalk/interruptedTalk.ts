import { type Id, sameId } from '../../core/records/id';
import { retryWithBackoff } from '../../core/retryWithBackoff';
import { appStorage, getAsyncStorageItem, storeData } from '../../core/storage';
import { store } from '../../core/store';
import { getClubtalkLeave } from '../clubs';
import { loadRunningTalk } from '../loadRunningTalk';

/** Who is in which talk, as the server is told when it ends. */
interface Talker {
  userId: Id[];
  clubId: Id;
}

const KEY = 'clubTalk';

/** The phone may end the app in the middle of a talk: what is kept tells of it at the next start. */
export const storeTalk = (talker: Talker): Promise<void> => storeData(KEY, JSON.stringify(talker));

let told: Promise<unknown> | undefined;

/** Ends when the server has heard of the last talk's end: later, that would take the user off the next one's list. */
export const waitForTalkReport = async (): Promise<unknown> => told;

/** Answers whether the server has heard it. */
async function tell(talker: Talker, wasTalk: boolean): Promise<boolean> {
  const isHeard = await store.dispatch(getClubtalkLeave(talker, wasTalk));
  if (isHeard) await appStorage.remove([KEY]);
  return isHeard;
}

let stopTelling = () => {};

/**
 * Both the server and those in the talk shall know that the user is not in it. A server that has not heard
 * it is told again.
 */
export async function reportTalkLeft(talker: Talker, wasTalk: boolean): Promise<void> {
  stopTelling();
  const hearing = (told = tell(talker, wasTalk));
  if (!(await hearing)) stopTelling = retryWithBackoff(leaveInterruptedTalk, { delayFirst: true });
}

/**
 * Takes the user off the club's list of speakers if the app, the connection or the session has ended during
 * the talk. Returns false if the server has to be told again.
 */
export async function leaveInterruptedTalk(): Promise<boolean> {
  const { userId, clubId } = (await getAsyncStorageItem<Talker>(KEY)) ?? {};
  if (!userId || !clubId || (await loadRunningTalk())) return true;
  // The server removes whoever is signed in, who may be another user of this phone.
  if (!sameId(userId[0], store.getState().userReducer.userData.id)) return true;
  const hearing = (told = tell({ userId, clubId }, false));
  return hearing;
}
