/*
 * Gives the match lobby the chat's GraphQL client, so that Apollo hooks in the components below it
 * find one.
 */
import { ApolloProvider } from '@apollo/client/react';

import { graphqlClient } from '../../api/chat/client';
import { MatchLobby } from './leaguescomponent/lobby/MatchLobby';
import type { MatchLobbyProps } from './leaguescomponent/scenes/sceneProps';

export const LobbyScene = (props: MatchLobbyProps) => (
  <ApolloProvider client={graphqlClient}>
    <MatchLobby {...props} />
  </ApolloProvider>
);
