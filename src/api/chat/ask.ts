import { currentSession, SessionEnded } from '../http/client';

/** The server has said no. After any other failure it may have done what it was asked for. */
export class Refusal extends Error {}

/** A client that could not be loaded is asked for again after so many milliseconds, and so often in all. */
const RETRY = 5000;
const TRIES = 4;

const load = (tries: number): Promise<typeof import('./client')> =>
  import('./client').catch(async (failure: unknown) => {
    if (tries === 1) throw failure;
    await new Promise((resolve) => setTimeout(resolve, RETRY));
    return load(tries - 1);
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

/** Answers what the chat server knows now. */
export async function query<Answer extends object>(
  document: string,
  variables: object,
): Promise<Answer | undefined> {
  const { gql, graphqlClient } = await client();
  const question = { query: gql(document), variables };
  return (await graphqlClient.query<Answer>({ ...question, fetchPolicy: 'no-cache' })).data;
}

/** Sends in the name of the user. */
export async function mutate<Answer extends object>(
  document: string,
  variables: object,
): Promise<Answer | undefined> {
  const { gql, graphqlClient, isRefusal } = await client();
  const order = { mutation: gql(document), variables };
  try {
    return (await graphqlClient.mutate<Answer>({ ...order, fetchPolicy: 'no-cache' })).data;
  } catch (failure) {
    throw isRefusal(failure) ? new Refusal('', { cause: failure }) : failure;
  }
}

/** A subscription that the server has ended begins again after so many milliseconds, later each time. */
const PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

/**
 * Tells each answer to a subscription, until the answered function is called. Tells nothing where some
 * may have been missed.
 */
export function subscribe<Answer extends object>(
  document: string,
  variables: object,
  heard: (answer?: Answer) => void,
): () => void {
  const session = currentSession();
  let isOver = false;
  let pause = PAUSE;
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
          if (data) pause = PAUSE;
          heard(data);
        },
        // Errors end it as well.
        complete() {
          forget();
          waiting = setTimeout(() => start(true), pause + 1000 * Math.random());
          pause = Math.min(2 * pause, LONGEST_PAUSE);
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
