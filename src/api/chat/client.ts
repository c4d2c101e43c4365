import { ApolloClient, ApolloLink, gql, HttpLink, InMemoryCache } from '@apollo/client';
import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors';
import { GraphQLWsLink } from '@apollo/client/link/subscriptions';
import { getMainDefinition } from '@apollo/client/utilities';
import { isAxiosError } from 'axios';
import { CloseCode, createClient } from 'graphql-ws';

import { backoffDelay } from '../../core/backoffDelay';
import { servers } from '../../core/config';
import { appStorage } from '../../core/storage';
import { wait } from '../../core/wait';
import { app } from '../../platform/app';
import { http, TOKEN_EXPIRED, TOKEN_HEADER } from '../http/client';
import { getOwnResponse } from '../http/ownResponse';
import { refreshAccessToken } from '../http/refresh';
import { interruptibleWait } from '../interruptibleWait';
import { onClearChats } from './clearChats';
import { createHeartbeat } from './heartbeat';
import { withReliableClose } from './withReliableClose';

export { gql };

const url = `${servers.chat.url}/graphql`;

/** So many milliseconds are waited for an answer. Whether a message has arrived is looked up after that. */
const RESPONSE_TIMEOUT = 20_000;

/** What the chat server answers, also where it has refused something. */
const isGraphQLResult = (data: unknown): boolean =>
  typeof data === 'object' && data !== null && ('data' in data || 'errors' in data);

/** Queries and mutations take the same road as every other request, and so share its session. */
const fetchInSession: typeof fetch = async (_address, init) => {
  const request = http.post<unknown>(url, init?.body, {
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
    timeout: RESPONSE_TIMEOUT,
  });
  const { data, status } = await request.catch((failure: unknown) => {
    // Without a new token the old one stays refused.
    if (isAxiosError(failure) && failure.code === TOKEN_EXPIRED) return { data: {}, status: 401 };
    const response = getOwnResponse(failure);
    if (!response) throw failure;
    return response;
  });
  if (status === 200 && !isGraphQLResult(data)) throw new Error('Somebody else has answered');
  const headers = { 'Content-Type': 'application/json' };
  return new Response(JSON.stringify(data), { status, headers });
};

/** The token of the last connection, and the one that the server has refused. */
let sentToken: string | null = null;
let refusedToken: string | null = null;

async function connectionToken(): Promise<string | null> {
  const storedToken = await appStorage.get('accesstoken');
  const validToken =
    storedToken && storedToken === refusedToken ? await refreshAccessToken() : storedToken;
  // Without a new one the server refuses again, and the line is tried anew.
  sentToken = validToken ?? storedToken;
  return sentToken;
}

const isForbidden = (event: unknown): boolean =>
  typeof event === 'object' &&
  event !== null &&
  'code' in event &&
  event.code === CloseCode.Forbidden;

const FIRST_DELAY = 2000;

/** A refused token is replaced at once. */
const retryWait = async (retries: number): Promise<void> => {
  if (retries === 0 && sentToken !== null && sentToken === refusedToken) return;
  await interruptibleWait(wait(backoffDelay(retries + 1, FIRST_DELAY)));
};

const heartbeat = createHeartbeat(() => socket.terminate());

const socket = createClient({
  url: url.replace(/^http/, 'ws'),
  webSocketImpl: withReliableClose(WebSocket),
  retryAttempts: Infinity,
  shouldRetry: () => true,
  retryWait,
  connectionParams: async () => ({ [TOKEN_HEADER]: await connectionToken() }),
  keepAlive: 20_000,
  on: {
    connecting: heartbeat.connecting,
    connected: heartbeat.connected,
    ping: heartbeat.ping,
    pong: heartbeat.pong,
    closed: (event) => {
      heartbeat.closed();
      if (isForbidden(event)) refusedToken = sentToken;
    },
  },
});

/** After this time in the background a line may be dead, and no pulse was felt there. */
const STALE_AFTER = 30_000;
let backgroundSince = Infinity;

app.onStateChange((state) => {
  if (state === 'active' && Date.now() - backgroundSince > STALE_AFTER) socket.terminate();
  backgroundSince = state === 'active' ? Infinity : Date.now();
});

/** Calls back whenever the socket is open, the first time or anew: what was said before, nobody has told. */
export const onConnected = (listener: () => void): (() => void) => socket.on('connected', listener);

/** The process's one client of the chat server. */
export const graphqlClient = new ApolloClient({
  devtools: { enabled: false },
  cache: new InMemoryCache(),
  link: ApolloLink.split(
    ({ query }) => {
      const definition = getMainDefinition(query);
      return definition.kind === 'OperationDefinition' && definition.operation === 'subscription';
    },
    new GraphQLWsLink(socket),
    new HttpLink({
      uri: url,
      fetch: fetchInSession,
      // Nothing of the library's own goes with an operation.
      enhancedClientAwareness: { transport: false },
    }),
  ),
});

/** Whether the server has said no. After any other failure it may have done what it was asked for. */
export const isRefusal = (failure: unknown): boolean =>
  CombinedGraphQLErrors.is(failure) ||
  (ServerError.is(failure) && failure.statusCode < 500) ||
  (isAxiosError(failure) && failure.code === TOKEN_EXPIRED);

/** Errors without a `path` are about the form of the request, and no reason that a user understands. */
export const refusalReason = (failure: unknown): string =>
  (CombinedGraphQLErrors.is(failure) && failure.errors.find(({ path }) => path)?.message) || '';

onClearChats(async () => {
  socket.terminate();
  await graphqlClient.clearStore();
});
