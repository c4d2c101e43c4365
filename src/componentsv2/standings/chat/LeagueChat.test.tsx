import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { navigation, setUpSignedInUser } from '../../../../test/actionCreators';
import { requestAs } from '../../../../test/requests';
import { actions } from '../../../api';
import { clearChats } from '../../../api/chat/clearChats';
import { joinRoom } from '../../../api/chat/joinRoom';
import * as t from '../../../core/actionTypes';
import { leagueRoomId } from '../../../core/chatRooms';
import { store } from '../../../core/store';
import { LeagueChat } from './LeagueChat';

const { sandbox, me } = setUpSignedInUser();

test('a rival’s message appears in the league’s chat, and can be replied to', async () => {
  const league = sandbox.world.matches.matches
    .flatMap((match) => [...(match.joined.get(me())?.keys() ?? [])])
    .find(({ record }) => record.league_type === 'pyramid')!;
  const { match_id: matchId, id: leagueId } = league.record;
  const chatId = leagueRoomId(matchId, leagueId);
  await joinRoom(me().id, chatId);
  const rival = sandbox.world.users.withNumber('9000000002')!;
  const say = (content: string) =>
    requestAs(sandbox, rival)('POST', '/chat/graphql', {
      query: `mutation ($chatId: String!, $senderId: Int!, $content: String!) {
        createMessage(chatId: $chatId, senderId: $senderId, type: "text", content: $content) { content }
      }`,
      variables: { chatId, senderId: rival.id, content },
    });

  store.dispatch({ type: t.GET_PROFILE, userData: { id: me().id } });
  const resetUnread = jest.fn();
  render(
    <Provider store={store}>
      <LeagueChat {...{ matchId, leagueId, resetUnread, actions }} navigation={navigation} />
    </Provider>,
  );
  await screen.findByText('Say hello to all !');
  expect(resetUnread).toHaveBeenCalledTimes(1);

  await act(() => say('Who is your captain?'));
  fireEvent.press(await screen.findByText('Who is your captain?'));
  fireEvent.press(screen.getByText('REPLY'));
  fireEvent.changeText(screen.getByLabelText('Send Message'), 'Kulkarni');
  fireEvent.press(screen.getByLabelText('Send'));
  await screen.findByText('Kulkarni');

  const { messages } = sandbox.world.social.chat.room(chatId)!;
  // Not `toHaveLength`: whenever it fails, it prints the whole sandbox, which delays the message.
  await waitFor(() => expect(messages.length).toBe(2));
  const [question, response] = messages;
  expect(response).toMatchObject({ content: 'Kulkarni', replyTo: question!.id });
  await waitFor(() => expect(screen.getAllByText('Who is your captain?')).toHaveLength(2));

  // Messages that were sent while the connection was lost appear after reconnecting.
  await act(clearChats);
  await act(() => say('Mine, too'));
  await screen.findByText('Mine, too', {}, { timeout: 10_000 });
});
