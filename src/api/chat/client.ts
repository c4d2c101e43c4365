import { ApolloClient, ApolloLink, gql, HttpLink, InMemoryCache } from '@apollo/client';
import { GraphQLWsLink } from '@apollo/client/link/subscriptions';
import { getMainDefinition } from '@apollo/client/utilities';
import { isAxiosError } from 'axios';
import { createClient } from 'graphql-ws';

import { bases } from '../../core/config';
import { appStorage } from '../../core/storage';
import { http, TOKEN_HEADER } from '../http/client';
import { onForget } from './forget';

export { gql };

const address = `${bases.chat.url}/graphql`;

/** Queries and mutations take the same road as every other request, and so share its session. */
const fetchInSession: typeof fetch = async (_address, init) => {
  const request = http.post<string>(address, init?.body, {
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
    responseType: 'text',
    transformResponse: (text: string) => text,
  });
  const { data, status } = await request.catch((failure: unknown) => {
    if (isAxiosError<string>(failure) && failure.response) return failure.response;
    throw failure;
  });
  return new Response(data, { status, headers: { 'Content-Type': 'application/json' } });
};

const socket = createClient({
  url: address.replace(/^http/, 'ws'),
  retryAttempts: Infinity,
  shouldRetry: () => true,
  connectionParams: async () => ({ [TOKEN_HEADER]: await appStorage.get('accesstoken') }),
});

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
    new HttpLink({ uri: address, fetch: fetchInSession }),
  ),
});

onForget(async () => {
  socket.terminate();
  await graphqlClient.clearStore();
});
