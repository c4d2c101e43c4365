import { backoffDelay } from '../../core/async/backoffDelay';
import { wait } from '../../core/async/wait';
import { currentSession, SessionEnded } from '../http/client';

/**
 * The server has refused the request, for the reason in `message`, if it gave one. After other
 * failures, it may have processed the request.
 */
export class Refusal extends Error {}

const MAX_ATTEMPTS = 4;
const FIRST_DELAY = 2000;

const importClient = (attempts: number, failures = 1): Promise<typeof import('./client')> =>
  import('./client').catch(async (failure: unknown) => {
    if (failures === attempts) throw failure;
    await wait(backoffDelay(failures, FIRST_DELAY));
    return importClient(attempts, failures + 1);
  });

/**
 * Loads the client with the first request, since it is large. Throws `SessionEnded` if the user has
 * logged out since: the request must not be sent for the next user.
 */
async function loadClient(attempts = MAX_ATTEMPTS) {
  const session = currentSession();
  const client = await importClient(attempts);
  if (session !== currentSession()) throw new SessionEnded();
  return client;
}

/** Turns refusals of the server into a `Refusal`. */
async function throwRefusal<T>(
  request: Promise<T>,
  { isRefusal, refusalReason }: typeof import('./client'),
) {
  try {
    return await request;
  } catch (failure) {
    throw isRefusal(failure) ? new Refusal(refusalReason(failure), { cause: failure }) : failure;
  }
}

/** Never uses cached data. */
export async function query<Data extends object>(
  document: string,
  variables: object,
): Promise<Data | undefined> {
  const client = await loadClient();
  const { gql, graphqlClient } = client;
  const options = { query: gql(document), variables };
  const response = graphqlClient.query<Data>({ ...options, fetchPolicy: 'no-cache' });
  return (await throwRefusal(response, client)).data;
}

export async function mutate<Data extends object>(
  document: string,
  variables: object,
): Promise<Data | undefined> {
  const client = await loadClient();
  const { gql, graphqlClient } = client;
  const options = { mutation: gql(document), variables };
  const response = graphqlClient.mutate<Data>({ ...options, fetchPolicy: 'no-cache' });
  return (await throwRefusal(response, client)).data;
}

/**
 * Subscribes until the returned function is called. Calls `onData` without data after each
 * connection, since messages may have been missed. If the server ends the subscription, it starts
 * again after a growing delay.
 */
export function subscribe<Data extends object>(
  document: string,
  variables: object,
  onData: (response?: Data) => void,
): () => void {
  const session = currentSession();
  let isStopped = false;
  let interruptions = 0;
  let stop = () => {};
  const connect = async (isRestart: boolean) => {
    const { gql, graphqlClient, onConnected } = await loadClient(Infinity);
    if (isStopped || session !== currentSession()) return;
    const options = { query: gql(document), variables };
    const stopListening = onConnected(() => onData());
    let restartTimer: ReturnType<typeof setTimeout> | undefined;
    const subscription = graphqlClient
      .subscribe<Data>({ ...options, fetchPolicy: 'no-cache' })
      .subscribe({
        next({ data }) {
          if (data) interruptions = 0;
          onData(data);
        },
        // Also called after errors.
        complete() {
          stopListening();
          interruptions += 1;
          restartTimer = setTimeout(() => start(true), backoffDelay(interruptions, FIRST_DELAY));
        },
      });
    stop = () => {
      clearTimeout(restartTimer);
      stopListening();
      subscription.unsubscribe();
    };
    if (isRestart) onData();
  };
  // Fails only if the session has ended.
  const start = (isRestart: boolean) => void connect(isRestart).catch(() => {});
  start(false);
  return () => {
    isStopped = true;
    stop();
  };
}
