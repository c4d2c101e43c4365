/**
 * For requests that must not be repeated blindly. Their answer can get lost after the server has done its
 * work, so there are three outcomes: it was done, it was not, and nobody knows. The last is never taken
 * for one of the others.
 */
import { growingPause } from '../core/growingPause';
import { inTime } from '../core/inTime';
import { store } from '../core/store';
import { wait } from '../core/wait';
import { network } from '../platform/network';
import { currentSession, SessionEnded } from './http/client';
import { givesReason } from './http/ownAnswer';
import type { Answer, ServerTexts } from './http/request';
import { RETRY_AFTER, retryWhenSilent } from './http/retry';
import { failureToast, noToast } from './toast';
import { untilOverOrBack } from './untilOverOrBack';

/** Before each look, since the server may still be at work, or the phone between two networks. */
const PAUSES = [500, 1500, 3000] as const;

/** Phones whose answers got lost together do not look together. */
const apart = (pause: number): number => pause * (1 + Math.random());

/** Between the looks that follow, as long as somebody answers. */
const LATER = 10_000;

/** For so long after it was sent, a slow server may still carry out a payment. */
export const LONGEST = 95_000;

/** Where nobody can tell for so long, nobody ever will. */
export const DAY = 24 * 60 * 60_000;

/** A server that has taken so long may be at work still when the connection breaks. */
const SLOW = 5_000;

/** After so long the user hears that nobody knows yet. */
const NEWS_PAUSE = 11_000;

/** What is said while nobody knows. */
export const UNCLEAR = {
  title: 'Still checking',
  message: "Don't try again yet. We'll tell you if it went through.",
} satisfies ServerTexts;

const noAnswerYet = failureToast(UNCLEAR.title, UNCLEAR.message);

/** Nobody has answered, and nothing was done. */
export const NOTHING_DONE = { ok: false, failed: true } as const;

/** The answer never came, or is that of a server that broke down over it: it may be done all the same. */
export const isLost = (answer: Answer<unknown, unknown>): boolean =>
  answer.failed && !answer.isUndone && (answer.status === undefined || answer.status >= 500);

/** Our own servers have said no. Any other failure tells nothing of what was asked for. */
export const isRefusal = ({ failed, status }: Answer<unknown, unknown>): boolean =>
  failed && Number(status) < 500;

/**
 * The names of what a list held before a payment, by which is told what has come to it since. Who has none yet may
 * get a refusal; undefined where nobody has answered, or only to say that the server is busy.
 */
export function namesBefore<Item>(
  answer: Answer<Item[]>,
  nameOf: (item: Item) => string,
): string[] | undefined {
  if (!answer.failed) return answer.data.map(nameOf);
  return GONE.has(Number(answer.status)) ? [] : undefined;
}

/** It is lost, or only says that the request has arrived. */
const isOpen = (answer: Answer<unknown, unknown>): boolean =>
  isLost(answer) || (!answer.failed && !answer.ok);

/** It may even be under way still: neither the app nor a gateway has waited for the end. */
const isLate = (answer: Answer<unknown, unknown>): boolean =>
  answer.failed && (answer.isLate || answer.status === 504);

const GONE: ReadonlySet<number> = new Set([400, 403, 404, 410, 422]);

/**
 * Nobody knows of it any more, or it is not this user's: looking again tells nothing else. Only the servers'
 * own words count, since a gateway that has lost its way to them says "not found", too.
 */
export const isGone = ({ status, data }: Answer<unknown, unknown>): boolean =>
  GONE.has(Number(status)) && givesReason(data);

type Failure<Refusal> = Extract<Answer<unknown, Refusal>, { failed: true }>;

/** What there is to say where nothing was done: the server's own words, if it had any. */
const refusalOf = <Refusal>(answer: Answer<unknown, Refusal>): Failure<Refusal> =>
  answer.failed ? answer : { ...NOTHING_DONE, data: answer.data ?? undefined };

/**
 * While the phone knows of no connection nobody can be asked, and the user could not read what is said.
 * What has been asked for the last user of this phone ends here: the next one has nothing to do with it.
 */
export async function pauseUntilConnected(pause: number): Promise<void> {
  const session = currentSession();
  let isOffline = false;
  let handleReturn = () => {};
  const stop = network.subscribe((connected) => {
    isOffline = connected === false;
    if (!isOffline) handleReturn();
  });
  await wait(pause);
  if (isOffline) await new Promise<void>((resolve) => (handleReturn = resolve));
  stop();
  if (session !== currentSession()) throw new SessionEnded();
}

/**
 * Waits before one look more, longer with each that has told nothing; who comes back need not wait. Answers
 * how much time has passed at least.
 */
export async function pauseBeforeLook(failures: number): Promise<number> {
  const session = currentSession();
  const pause = failures > 0 ? growingPause(failures, LATER) : LATER;
  const isWhole = await untilOverOrBack(pauseUntilConnected(pause));
  if (session !== currentSession()) throw new SessionEnded();
  return isWhole ? pause : 0;
}

/** Looks what has become of a request: the result, null when there is none, undefined when nobody can tell. */
export type Look<T> = () => Promise<T | null | undefined>;

export const found = <T>(data: T) => ({ ok: true, failed: false, status: 200, data }) as const;

/**
 * The answer to what can be tried again without harm. Where it got lost, `look` finds out, and `unclear`
 * is the answer when that does not help.
 */
export async function outcome<T, Refusal>(
  sent: Promise<Answer<T, Refusal>>,
  look: Look<T & Refusal>,
  unclear: Refusal,
): Promise<Answer<T, Refusal>> {
  const answer = await sent;
  if (!isOpen(answer)) return answer;
  let result: (T & Refusal) | null | undefined;
  for (const pause of PAUSES) {
    await pauseUntilConnected(apart(pause));
    result = await look();
    if (result) return found(result);
  }
  const refusal = refusalOf(answer);
  return result === null && !isLate(answer) ? refusal : { ...refusal, data: unclear };
}

/**
 * Sends what the servers carry out only once. While its answer stays away, it is sent again where
 * `look` finds nothing. `isAgain` tells that an earlier try may still have come in.
 */
export async function twiceAtMost<T, Refusal>(
  send: () => Promise<Answer<T, Refusal>>,
  look: Look<T & Refusal>,
  isAgain = false,
): Promise<Answer<T, Refusal>> {
  let isTwice = isAgain;
  const again = async (): Promise<Answer<T, Refusal>> => {
    const result = await look();
    if (result !== null) return result ? found(result) : NOTHING_DONE;
    isTwice = true;
    return send();
  };
  const answer = await retryWhenSilent(send(), again);
  // One of the two is refused because of the other.
  const result = isTwice && isRefusal(answer) && (await look());
  return result ? found(result) : answer;
}

/** Looks what has become of a request that is under way for long. Whoever tells first counts. */
export async function orFound<T, Refusal>(
  sent: Promise<Answer<T, Refusal>>,
  look: Look<T & Refusal>,
): Promise<Answer<T, Refusal>> {
  const session = currentSession();
  const early = await inTime(sent, RETRY_AFTER);
  if (early) return early;
  if (session !== currentSession()) throw new SessionEnded();
  let isOver = false;
  const looks = async () => {
    while (!isOver) {
      const result = await look();
      if (result) return found(result);
      await pauseUntilConnected(apart(PAUSES[2]));
    }
    return sent;
  };
  return Promise.race([sent, looks()]).finally(() => (isOver = true));
}

/** The same where a wrong look counts against the user, such as a code: it is tried a single time. */
export async function orOneMore<T, Refusal>(
  answer: Answer<T, Refusal>,
  ask: () => Promise<Answer<T, Refusal>>,
): Promise<Answer<T, Refusal>> {
  if (!isLost(answer)) return answer;
  await pauseUntilConnected(apart(PAUSES[1]));
  return ask();
}

/** Says after a while that nobody knows yet what has become of a payment, until somebody does. */
export function sayingSo<T>(search: Promise<T>): Promise<T> {
  let isOver = false;
  void pauseUntilConnected(NEWS_PAUSE).then(
    () => isOver || store.dispatch(noAnswerYet),
    () => {},
  );
  return search.finally(() => {
    isOver = true;
    const { title, description } = store.getState().commonReducer.errorMessage;
    if (title === UNCLEAR.title && description === UNCLEAR.message) store.dispatch(noToast);
  });
}

/**
 * Sends what moves money. Where the answer got lost, or does not say what came of it, `look` is asked until it
 * can tell, however long that takes: the payment stays under way, and the user is told so. What counts only once
 * can be sent again as soon as a look has not found it. It may still come then, and the answer is a late one.
 */
export async function certainOutcome<T, Refusal>(
  send: () => Promise<Answer<T, Refusal>>,
  look: Look<T & Refusal>,
  isTelling: (data: T) => boolean = () => true,
  countsOnce = false,
): Promise<Answer<T, Refusal>> {
  const sentAt = performance.now();
  const answer = await send();
  if (!isOpen(answer) && (answer.failed || isTelling(answer.data))) return answer;
  const isSlow = answer.status === undefined && performance.now() - sentAt >= SLOW;
  let left = isSlow || isLate(answer) ? LONGEST - 30_000 : 0;
  const search = async (): Promise<Answer<T, Refusal>> => {
    let failures = 0;
    for (let looks = 1; ; looks++) {
      const pause = PAUSES[looks - 1];
      if (pause) await pauseUntilConnected(apart(pause));
      left -= pause ?? (await pauseBeforeLook(failures));
      const result = await look();
      if (result) return found(result);
      if (result === null && countsOnce && left > 0) return { ...refusalOf(answer), isLate: true };
      if (result === null && looks >= PAUSES.length && left <= 0) return refusalOf(answer);
      // The first looks come soon, and their failures make nobody wait for long.
      failures = result === null || looks < PAUSES.length ? 0 : failures + 1;
    }
  };
  return sayingSo(search());
}

/**
 * Looks what has become of a payment that the app has left behind, until it is known. Nobody waits for one
 * that came to nothing: after so long none comes any more.
 */
export async function endOf<T>(
  look: Look<T>,
  since: number,
  longest = LONGEST,
): Promise<T | null | undefined> {
  // The phone's clock may be set while this lasts.
  const sentAt = performance.now() - (Date.now() - since);
  for (let failures = 0; ;) {
    const result = await look();
    const patience = result === null ? longest : DAY;
    if (result || performance.now() - sentAt >= patience) return result;
    if (result === null) await pauseUntilConnected(apart(PAUSES[2]));
    else await pauseBeforeLook(++failures);
  }
}
