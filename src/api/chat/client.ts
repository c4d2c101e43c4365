import { ApolloClient, ApolloLink, gql, HttpLink, InMemoryCache } from '@apollo/client';
import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors';
import { GraphQLWsLink } from '@apollo/client/link/subscriptions';
import { getMainDefinition } from '@apollo/client/utilities';
import { isAxiosError } from 'axios';
import { CloseCode, createClient } from 'graphql-ws';

import { backoffDelay } from '../../core/async/backoffDelay';
import { wait } from '../../core/async/wait';
import { servers } from '../../core/config';
import { appStorage } from '../../core/storage/storage';
import { app } from '../../platform/app';
import { http, TOKEN_EXPIRED, TOKEN_HEADER } from '../http/client';
import { interruptibleWait } from '../http/interruptibleWait';
import { getOwnResponse } from '../http/ownResponse';
import { refreshAccessToken } from '../http/refresh';
import { onClearChats } from './clearChats';
import { createHeartbeat } from './heartbeat';
import { withReliableClose } from './withReliableClose';

export { gql };

const url = `${servers.chat.url}/graphql`;

/** In ms. After that, the chat checks whether a message has arrived. */
const RESPONSE_TIMEOUT = 20_000;

/** True for responses of the chat server, also for refusals. */
const isGraphQLResult = (data: unknown): boolean =>
  typeof data === 'object' && data !== null && ('data' in data || 'errors' in data);

/** Sends queries and mutations through `http`, which adds the token and refreshes it. */
const fetchInSession: typeof fetch = async (_address, init) => {
  const request = http.post<unknown>(url, init?.body, {
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
    timeout: RESPONSE_TIMEOUT,
  });
  const { data, status } = await request.catch((failure: unknown) => {
    // The old token would be refused again.
    if (isAxiosError(failure) && failure.code === TOKEN_EXPIRED) return { data: {}, status: 401 };
    const response = getOwnResponse(failure);
    if (!response) throw failure;
    return response;
  });
  if (status === 200 && !isGraphQLResult(data))
    throw new Error('Not a response of the chat server');
  const headers = { 'Content-Type': 'application/json' };
  return new Response(JSON.stringify(data), { status, headers });
};

/** The token of the last connection, and the last one that the server has refused. */
let sentToken: string | null = null;
let refusedToken: string | null = null;

async function connectionToken(): Promise<string | null> {
  const storedToken = await appStorage.get('accesstoken');
  const validToken =
    storedToken && storedToken === refusedToken ? await refreshAccessToken() : storedToken;
  // Without a new token, the server refuses the old one again, and the next attempt follows.
  sentToken = validToken ?? storedToken;
  return sentToken;
}

const isForbidden = (event: unknown): boolean =>
  typeof event === 'object' &&
  event !== null &&
  'code' in event &&
  event.code === CloseCode.Forbidden;

const FIRST_DELAY = 2000;

/** Reconnects immediately after a token was refused, since the next attempt uses a new one. */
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

/** In ms. The connection may be dead after this time in the background, where no pings are sent. */
const STALE_AFTER = 30_000;
let backgroundSince = Infinity;

app.onStateChange((state) => {
  if (state === 'active' && Date.now() - backgroundSince > STALE_AFTER) socket.terminate();
  backgroundSince = state === 'active' ? Infinity : Date.now();
});

/**
 * Calls the listener after each connection, also the first. Messages sent before it may be missing.
 */
export const onConnected = (listener: () => void): (() => void) => socket.on('connected', listener);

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
      // Adds no data about the library to requests.
      enhancedClientAwareness: { transport: false },
    }),
  ),
});

/** True if the server has refused the request. After other failures, it may have processed it. */
export const isRefusal = (failure: unknown): boolean =>
  CombinedGraphQLErrors.is(failure) ||
  (ServerError.is(failure) && failure.statusCode < 500) ||
  (isAxiosError(failure) && failure.code === TOKEN_EXPIRED);

/** Returns the reason for the user. Errors without a `path` are about the format of the request. */
export const refusalReason = (failure: unknown): string =>
  (CombinedGraphQLErrors.is(failure) && failure.errors.find(({ path }) => path)?.message) || '';

onClearChats(async () => {
  socket.terminate();
  await graphqlClient.clearStore();
});
