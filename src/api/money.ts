import type { Task } from '../core/store';
import { network } from '../platform/network';
import { currentSession } from './http/client';
import type { Answer, RequestOptions, ServerTexts } from './http/request';

/**
 * A creator that moves money, one call at a time: a second one does nothing but wait for the end of
 * the first. Where `subject` tells from the first argument what a call is about, this holds for each
 * subject by itself.
 */
export function oneAtATime<Args extends unknown[]>(
  creator: (...args: Args) => Task<Promise<void>>,
  subject: (first: Args[0]) => unknown = () => undefined,
): (...args: Args) => Task<Promise<void>> {
  const underWay = new Map<string, Promise<void>>();
  return (...args) =>
    (dispatch, getState) => {
      // What the last user of this phone left unfinished holds nobody up.
      const name = `${currentSession()} ${String(subject(args[0]))}`;
      const first = underWay.get(name);
      if (first) return first;
      const end = creator(...args)(dispatch, getState).finally(() => underWay.delete(name));
      underWay.set(name, end);
      return end;
    };
}

/** After this time a payment counts as one whose answer got lost. */
export const paying = { patience: 30_000 } satisfies RequestOptions;

/** For requests that only look what there is before or after a payment. */
export const looking = { patience: 5_000 } satisfies RequestOptions;

/** Before each look, since the server may still be at work, or the phone between two networks. */
const PAUSES = [500, 1500, 3000];

/** What is said when nobody can be asked. */
export const UNCLEAR = {
  title: 'No answer yet',
  message: 'We could not see whether it went through. Check your wallet before you try again.',
} satisfies ServerTexts;

/** The answer never came, or a gateway gave its own: the server may have done it all the same. */
const isLost = ({ failed, status, data }: Answer<unknown, unknown>): boolean =>
  failed ? status === undefined || status === 502 || status === 504 : data === null;

/** While the phone knows of no connection nobody can be asked, and the user could not read what is said. */
async function pauseUntilConnected(pause: number): Promise<void> {
  let isOffline = false;
  let handleReturn = () => {};
  const stop = network.subscribe((connected) => {
    isOffline = connected === false;
    if (!isOffline) handleReturn();
  });
  await new Promise((resolve) => setTimeout(resolve, pause));
  if (isOffline) await new Promise<void>((resolve) => (handleReturn = resolve));
  stop();
}

/**
 * The answer to a payment. Where it got lost, `find` looks what has become of it: the result, null
 * when there is none, undefined when that cannot be told.
 */
export async function outcome<T, Refusal>(
  sent: Promise<Answer<T, Refusal>>,
  find: () => Promise<(T & Refusal) | null | undefined>,
  unclear: Refusal,
): Promise<Answer<T, Refusal>> {
  const answer = await sent;
  if (!isLost(answer)) return answer;
  let found: (T & Refusal) | null | undefined;
  for (const pause of PAUSES) {
    await pauseUntilConnected(pause);
    found = await find();
    if (found) return { ok: true, failed: false, status: 200, data: found };
  }
  // What has been under way for so long can still be done.
  const isOver = found === null && !(answer.failed && answer.isLate);
  return { ok: false, failed: true, data: isOver ? undefined : unclear };
}

/**
 * For `outcome`: reads a list to which the payment will add, and gives the way to look later for what
 * has come to it.
 */
export async function newIn<Item>(
  read: () => Promise<Answer<Item[]>>,
  nameOf: (item: Item) => unknown,
): Promise<() => Promise<Item | null | undefined>> {
  const before = await read();
  return async () => {
    const after = await read();
    if (!before.ok || !after.ok) return undefined;
    const known = new Set(before.data.map(nameOf));
    return after.data.find((item) => !known.has(nameOf(item))) ?? null;
  };
}
