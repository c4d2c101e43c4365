/*
 * Runs `enterLobby` against the sandbox's chat server, for a first visit, a later visit and a
 * server that fails. The first test needs its order: the user must have joined before another
 * user's message can count as unread.
 */
import { lobbyRoomId } from '../../../../../sandbox/social/chat/rooms';
import { setUpSignedInUser } from '../../../../../test/actionCreators';
import { requestAs } from '../../../../../test/requests';
import { enterLobby } from './enterLobby';

const { sandbox, me } = setUpSignedInUser();

test('the first visit adds the user to the lobby, later ones return unread messages', async () => {
  const { matches, social, users } = sandbox.world;
  // Picks an upcoming match whose lobby has no unread entry for this user. A lobby without a room
  // qualifies too.
  const match = matches.matches.find(
    (one) => one.isUpcoming && !social.chat.room(lobbyRoomId(one))?.unread.has(me().id),
  )!;
  const onMember = jest.fn();
  const visit = () =>
    enterLobby({
      userId: String(me().id),
      matchId: match.id,
      sportId: match.record.sport_id!,
      onMember,
    });
  expect(await visit()).toBe(0);
  expect(onMember).toHaveBeenCalledWith(expect.any(String));

  const other = users.withNumber('9100000000')!;
  const mutation = `mutation ($chatId: String!, $senderId: Int!) {
    createMessage(chatId: $chatId, senderId: $senderId, type: "text", content: "Hi") { content }
  }`;
  const variables = { chatId: lobbyRoomId(match), senderId: other.id };
  await requestAs(sandbox, other)('POST', '/chat/graphql', { query: mutation, variables });
  expect(await visit()).toBe(1);
});

test('without the chat server, the unread count is undefined', async () => {
  // The failure never runs out, so repeated requests can't succeed either.
  sandbox.interference.add({ path: '/chat', status: 500, times: Infinity });
  const lobby = { userId: me().id, matchId: 1, sportId: 1, onMember: () => {} };
  expect(await enterLobby(lobby)).toBeUndefined();
});
