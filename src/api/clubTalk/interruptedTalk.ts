import { type Id, sameId } from '../../core/records/id';
import { retryWithBackoff } from '../../core/retryWithBackoff';
import { appStorage, getAsyncStorageItem, storeData } from '../../core/storage';
import { store } from '../../core/store';
import { getClubtalkLeave } from '../clubs';
import { loadRunningTalk } from '../loadRunningTalk';

/** Who is in which talk, as the server is told when it ends. */
interface Participant {
  userId: Id[];
  clubId: Id;
}

const KEY = 'clubTalk';

/** The phone may end the app in the middle of a talk: what is kept tells of it at the next start. */
export const storeTalk = (participant: Participant): Promise<void> =>
  storeData(KEY, JSON.stringify(participant));

let lastReport: Promise<unknown> | undefined;

/** Ends when the server has heard of the last talk's end: later, that would take the user off the next one's list. */
export const waitForTalkReport = async (): Promise<unknown> => lastReport;

/** Answers whether the server has heard it. */
async function reportLeft(participant: Participant, wasTalk: boolean): Promise<boolean> {
  const isReported = await store.dispatch(getClubtalkLeave(participant, wasTalk));
  if (isReported) await appStorage.remove([KEY]);
  return isReported;
}

let stopRetrying = () => {};

/**
 * Both the server and those in the talk shall know that the user is not in it. A server that has not heard
 * it is told again.
 */
export async function reportTalkLeft(participant: Participant, wasTalk: boolean): Promise<void> {
  stopRetrying();
  const report = (lastReport = reportLeft(participant, wasTalk));
  if (!(await report)) stopRetrying = retryWithBackoff(leaveInterruptedTalk, { delayFirst: true });
}

/**
 * Takes the user off the club's list of speakers if the app, the connection or the session has ended during
 * the talk. Returns false if the server has to be told again.
 */
export async function leaveInterruptedTalk(): Promise<boolean> {
  const { userId, clubId } = (await getAsyncStorageItem<Participant>(KEY)) ?? {};
  if (!userId || !clubId || (await loadRunningTalk())) return true;
  // The server removes whoever is signed in, who may be another user of this phone.
  if (!sameId(userId[0], store.getState().userReducer.userData.id)) return true;
  const report = (lastReport = reportLeft({ userId, clubId }, false));
  return report;
}
