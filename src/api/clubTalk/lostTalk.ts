import type { Id } from '../../core/records/id';
import { growingPause } from '../../core/growingPause';
import { appStorage, getAsyncStorageItem, storeData } from '../../core/storage';
import { store } from '../../core/store';
import { getClubtalkLeave } from '../clubs';
import { runningTalk } from '../runningTalk';

/** Who is in which talk, as the server is told when it ends. */
interface Talker {
  userId: Id[];
  clubId: Id;
}

const KEY = 'clubTalk';

/** The phone may end the app in the middle of a talk: what is kept tells of it at the next start. */
export const rememberTalk = (talker: Talker): Promise<void> =>
  storeData(KEY, JSON.stringify(talker));

const RETRY = 10_000;
let failures = 0;
let retry: ReturnType<typeof setTimeout> | undefined;

let told: Promise<void> | undefined;

/** Ends when the server has heard of the last talk's end: later, that would take the user off the next one's list. */
export const lastTalkTold = async (): Promise<void> => told;

/**
 * Both the server and those in the talk shall know that the user is not in it. A server that has not heard
 * it is told again.
 */
export const tellTalkLeft = (talker: Talker, wasTalk: boolean): Promise<void> =>
  (told = tell(talker, wasTalk));

async function tell(talker: Talker, wasTalk: boolean): Promise<void> {
  clearTimeout(retry);
  const isHeard = await store.dispatch(getClubtalkLeave(talker, wasTalk));
  failures = isHeard ? 0 : failures + 1;
  if (isHeard) await appStorage.remove([KEY]);
  else retry = setTimeout(() => void leaveLostTalk(), growingPause(failures, RETRY));
}

/** Whoever was in a talk when the app or his line ended is still in the list of those who talk. */
export async function leaveLostTalk(): Promise<void> {
  const { userId, clubId } = (await getAsyncStorageItem<Talker>(KEY)) ?? {};
  if (!userId || !clubId || (await runningTalk())) return;
  await tellTalkLeft({ userId, clubId }, false);
}
