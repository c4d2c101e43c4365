/** The wrappers of screens that chat. They bring the chat client along, so they load with such a screen. */
import { ApolloProvider } from '@apollo/client/react';
import { type FunctionComponent, useEffect } from 'react';

import { graphqlClient } from '../api/chat/client';
import type { Id } from '../core/records/id';
import { joinLeagueChat } from './leagueChat';
import {
  type LeagueScreenProps,
  type RouteScreen,
  type SocialScreenProps,
  withLeagueScreen,
} from './wrappers';

/** Also puts the screen inside the chat client's provider. */
export const withSocialScreen = (
  Screen: FunctionComponent<SocialScreenProps<never>>,
): RouteScreen => {
  const Connected = withLeagueScreen(Screen);
  return function WithChatClient(props) {
    return (
      <ApolloProvider client={graphqlClient}>
        <Connected {...props} />
      </ApolloProvider>
    );
  };
};

/** Also makes the user a member of the league's chat room, without keeping the screen waiting. */
export const withLeagueChatScreen = (
  Screen: FunctionComponent<LeagueScreenProps<never>>,
): RouteScreen =>
  withLeagueScreen(function WithLeagueChat(props) {
    const { navigation, userReducer, leaguesReducer } = props;
    useEffect(() => {
      const leagueId = navigation.getParam<Id | undefined>('leagueId');
      const matchId = navigation.getParam<Id | undefined>('matchId') ?? leaguesReducer.matchId;
      const userId = userReducer.userData.id;
      if (userId && matchId && leagueId) void joinLeagueChat(userId, matchId, leagueId);
      // Once, for the league that the screen was opened with.
      // oxlint-disable-next-line react/exhaustive-deps
    }, []);
    return <Screen {...props} />;
  });
