/*
 * Opens the lobby through the Leagues screen, with a sandbox in place of the server, to check that
 * one message that fails to render does not take the others with it.
 */
import { screen } from '@testing-library/react-native';

import { lobbyRoomId } from '../../../../../sandbox/social/chat/rooms';
import { setUpSignedInUser } from '../../../../../test/actionCreators';
import { openScreen } from '../../../../../test/openScreen';
import { clearChats } from '../../../../api/chat/clearChats';

const { sandbox, me } = setUpSignedInUser();
afterAll(clearChats);

test('a broken invitation of another user does not hide the other messages', async () => {
  const { matches, social } = sandbox.world;
  const match = matches.matches.find(({ isUpcoming }) => isUpcoming)!;
  const senderId = social.rivals.of(me())[0]!.id;
  const room = social.chat.openRoom(lobbyRoomId(match));
  room.add({ senderId, type: 'text', content: 'Good luck to all!' });
  // The level's text is not numeric, which is what makes this invitation impossible to draw.
  const inviter = { user_id: senderId, team_name: 'Ravi11', level: { text: 'no number' } };
  room.add({ senderId, type: 'invite', content: JSON.stringify({ invited_by: inviter }) });

  // React reports the error.
  jest.spyOn(console, 'error').mockReturnValue();
  const params = { matchId: match.id, sport_id: match.record.sport_id, activeTab: 'lobby' };
  await openScreen('Leagues', { params, user: { id: me().id } });
  // Waiting for the good message first proves that the lobby has loaded. Otherwise the check for
  // the missing invitation could pass on an empty screen.
  await screen.findByText('Good luck to all!');
  expect(screen.queryByLabelText('Profile of Ravi11')).toBeNull();
});
