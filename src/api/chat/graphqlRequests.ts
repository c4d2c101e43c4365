import { backoffDelay } from '../../core/backoffDelay';
import { wait } from '../../core/wait';
import { currentSession, SessionEnded } from '../http/client';

/**
 * The server has refused the request, for the reason in `message`, if it gave one. After any other failure, it
 * may have processed the request.
 */
export class Refusal extends Error {}

/** A client that could not be loaded is asked for again, so often in all. */
const TRIES = 4;
const FIRST_PAUSE = 2000;

const load = (tries: number, failures = 1): Promise<typeof import('./client')> =>
  import('./client').catch(async (failure: unknown) => {
    if (failures === tries) throw failure;
    await wait(backoffDelay(failures, FIRST_PAUSE));
    return load(tries, failures + 1);
  });

/**
 * The client is large, so it comes with the first thing to ask. What the last user wanted to know is not
 * asked in the name of the next.
 */
async function client(tries = TRIES) {
  const session = currentSession();
  const loaded = await load(tries);
  if (session !== currentSession()) throw new SessionEnded();
  return loaded;
}

/** Tells the server's own no from every other failure. */
async function orRefusal<T>(
  sent: Promise<T>,
  { isRefusal, refusalReason }: typeof import('./client'),
) {
  try {
    return await sent;
  } catch (failure) {
    throw isRefusal(failure) ? new Refusal(refusalReason(failure), { cause: failure }) : failure;
  }
}

/** Answers what the chat server knows now. */
export async function query<Answer extends object>(
  document: string,
  variables: object,
): Promise<Answer | undefined> {
  const loaded = await client();
  const { gql, graphqlClient } = loaded;
  const question = { query: gql(document), variables };
  const response = graphqlClient.query<Answer>({ ...question, fetchPolicy: 'no-cache' });
  return (await orRefusal(response, loaded)).data;
}

/** Sends in the name of the user. */
export async function mutate<Answer extends object>(
  document: string,
  variables: object,
): Promise<Answer | undefined> {
  const loaded = await client();
  const { gql, graphqlClient } = loaded;
  const order = { mutation: gql(document), variables };
  const response = graphqlClient.mutate<Answer>({ ...order, fetchPolicy: 'no-cache' });
  return (await orRefusal(response, loaded)).data;
}

/**
 * Tells each answer to a subscription, until the answered function is called. Tells nothing where some
 * may have been missed. One that the server has ended begins again, later each time.
 */
export function subscribe<Answer extends object>(
  document: string,
  variables: object,
  heard: (response?: Answer) => void,
): () => void {
  const session = currentSession();
  let isOver = false;
  let ends = 0;
  let stop = () => {};
  const begin = async (isAnew: boolean) => {
    const { gql, graphqlClient, onConnected } = await client(Infinity);
    if (isOver || session !== currentSession()) return;
    const question = { query: gql(document), variables };
    const forget = onConnected(() => heard());
    let waiting: ReturnType<typeof setTimeout> | undefined;
    const subscription = graphqlClient
      .subscribe<Answer>({ ...question, fetchPolicy: 'no-cache' })
      .subscribe({
        next({ data }) {
          if (data) ends = 0;
          heard(data);
        },
        // Errors end it as well.
        complete() {
          forget();
          ends += 1;
          waiting = setTimeout(() => start(true), backoffDelay(ends, FIRST_PAUSE));
        },
      });
    stop = () => {
      clearTimeout(waiting);
      forget();
      subscription.unsubscribe();
    };
    if (isAnew) heard();
  };
  // Fails only when the session has ended.
  const start = (isAnew: boolean) => void begin(isAnew).catch(() => {});
  start(false);
  return () => {
    isOver = true;
    stop();
  };
}
