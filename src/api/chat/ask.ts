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

/**
 * Tells each answer to a subscription, until the answered function is called. Tells nothing where some
 * may have been missed.
 */
export function subscribe<Answer extends object>(
  document: string,
  variables: object,
  heard: (answer?: Answer) => void,
): () => void {
  let isOver = false;
  let stop = () => {};
  const begin = async () => {
    if (isOver) return;
    const { gql, graphqlClient, onConnected } = await client(Infinity);
    if (isOver) return;
    const question = { query: gql(document), variables };
    const subscription = graphqlClient
      .subscribe<Answer>({ ...question, fetchPolicy: 'no-cache' })
      .subscribe(({ data }) => heard(data));
    const forget = onConnected(() => heard());
    stop = () => {
      forget();
      subscription.unsubscribe();
    };
  };
  // Ends only with the session.
  begin().catch(() => {});
  return () => {
    isOver = true;
    stop();
  };
}
