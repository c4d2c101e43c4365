import type { Answer } from './http/request';
import { certainOutcome, isGone, type Find, namesBefore, NOTHING_DONE } from './lostResponses';
import type { Subject } from './money';
import { unfinished } from './unfinished';

/** A payment that comes to a list of the user's, such as that of his withdrawals. */
export interface OpenPayment {
  /** The name of its subject. */
  id: string;
  since: number;
  /** What was in the list before. */
  beside: readonly string[];
}

export const openPayments = unfinished<OpenPayment>('openPayments');

/** How such a payment is found. */
export interface Trace<Item> {
  /** Loads the balances anew, so that they are right when the end is told. */
  renew: () => Promise<unknown>;
  read: () => Promise<Answer<Item[]>>;
  nameOf: (item: Item) => string;
  /** False for what another payment has led to. */
  isMeant?: (item: Item) => boolean;
}

/** The way to look for what has come to the list since these were all. */
export const findBeside =
  <Item>(
    beside: readonly string[],
    { renew, read, nameOf, isMeant = () => true }: Trace<Item>,
  ): Find<Item> =>
  async () => {
    await renew();
    const answer = await read();
    if (!answer.ok) return isGone(answer) ? null : undefined;
    return answer.data.find((item) => !beside.includes(nameOf(item)) && isMeant(item)) ?? null;
  };

/**
 * Sends a payment, and keeps it until it has an end, in case the app has one before. Where the answer got
 * lost, the list tells. One that cannot be read could not do so: then nothing is sent, and `missing` says why.
 */
export async function payTraced<T, Refusal>(
  { name: id }: Subject,
  trace: Trace<T & Refusal>,
  missing: NoInfer<Refusal>,
  send: () => Promise<Answer<T, Refusal>>,
  isTelling?: (data: T) => boolean,
  list = trace.read(),
): Promise<Answer<T, Refusal>> {
  const beside = namesBefore(await list, trace.nameOf);
  if (!beside) return { ...NOTHING_DONE, data: missing };
  await openPayments.keep({ id, since: Date.now(), beside });
  const answer = await certainOutcome(send, findBeside(beside, trace), isTelling);
  await openPayments.forget(id);
  return answer;
}
