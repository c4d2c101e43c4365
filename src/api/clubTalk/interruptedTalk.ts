import { retryWithBackoff } from '../../core/async/retryWithBackoff';
import { type Id, sameId } from '../../core/records/id';
import { appStorage, getAsyncStorageItem, storeData } from '../../core/storage/storage';
import { store } from '../../core/store';
import { getClubtalkLeave } from '../clubs';
import { loadRunningTalk } from './loadRunningTalk';

/** The body of the request that the user has left a voice room. `userId` is a list of one. */
interface Participant {
  userId: Id[];
  clubId: Id;
}

const KEY = 'clubTalk';

/** Remembers the voice room, since the phone may end the app before the user has left it. */
export const storeTalk = (participant: Participant): Promise<void> =>
  storeData(KEY, JSON.stringify(participant));

export const forgetTalk = (): Promise<void> => appStorage.remove([KEY]);

let lastReport: Promise<unknown> | undefined;

/**
 * Waits until the server knows that the user has left the last voice room. If it learns that later,
 * it removes the user from the next one.
 */
export const waitForTalkReport = async (): Promise<unknown> => lastReport;

/** Returns false if the request failed. */
async function reportLeft(participant: Participant, hasEntered: boolean): Promise<boolean> {
  const isReported = await store.dispatch(getClubtalkLeave(participant, hasEntered));
  if (isReported) await forgetTalk();
  return isReported;
}

let stopRetrying = () => {};

/**
 * Reports that the user has left a voice room, and repeats that until the server has confirmed it.
 */
export async function reportTalkLeft(participant: Participant, hasEntered: boolean): Promise<void> {
  stopRetrying();
  const report = (lastReport = reportLeft(participant, hasEntered));
  if (!(await report)) stopRetrying = retryWithBackoff(leaveInterruptedTalk, { delayFirst: true });
}

/**
 * Removes the user from the server's list if the app, the connection or the session has ended
 * during a voice room. Returns false if the request failed.
 */
export async function leaveInterruptedTalk(): Promise<boolean> {
  const { userId, clubId } = (await getAsyncStorageItem<Participant>(KEY)) ?? {};
  if (!userId || !clubId || (await loadRunningTalk())) return true;
  // The server removes the signed-in user, who may be another user of this phone.
  if (!sameId(userId[0], store.getState().userReducer.userData.id)) return true;
  const report = (lastReport = reportLeft({ userId, clubId }, false));
  return report;
}
