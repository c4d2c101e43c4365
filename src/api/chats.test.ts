import {
  callbackMock,
  nonEmptyList,
  setUpSignedInUser,
  testActionCreators,
} from '../../test/actionCreators';
import { secrets } from '../../test/platform/secrets';
import { appStorage } from '../core/storage/storage';
import { store } from '../core/store';
import { chatNotificationReply, createChatNotificationBody } from './chat/chatNotification';
import * as chat from './chats';

const { sandbox, me } = setUpSignedInUser();
const rival = () => sandbox.world.social.rivals.of(me())[0]!;
const room = () => {
  const ids = [me().id, rival().id].sort((a, b) => a - b);
  return sandbox.world.social.chat.room(ids.join('_'))!;
};

testActionCreators<typeof chat>(sandbox, {
  chatNotification: [
    () =>
      chat.chatNotification([rival().id], 'Hi', 'AshaXI', '1_club', 'club', '', 'Rocks', [7], ''),
    { dispatched: [] },
    {},
  ],
  sendMessageReaction: [
    () => chat.sendMessageReaction(room().messages.at(-1)!.id, me().id, 3),
    { dispatched: [] },
    {},
  ],
  saveChatReactions: [
    () => chat.saveChatReactions(),
    { state: { 'socialReducer.chatMessageReactions': nonEmptyList } },
    {},
  ],
  setChatList: [
    () => chat.setChatList([{ chatId: '1_2' }]),
    { state: { 'socialReducer.loadedChatList': true } },
  ],
  setClubChatList: [
    () => chat.setClubChatList('Hi', 'text', 'now', 2),
    {
      state: {
        'socialReducer.getClubChatList': {
          message: 'Hi',
          type: 'text',
          createdAt: 'now',
          unread: 2,
        },
      },
    },
  ],
  unreadChats: [() => chat.unreadChats(4), { state: { 'socialReducer.unreadChats': 4 } }],
  storeMyGraphqlId: [
    () => chat.storeMyGraphqlId('g1'),
    { state: { 'socialReducer.myGraphqlId': 'g1' } },
  ],
  friendGraphqlId: [
    () => chat.friendGraphqlId('g2'),
    { state: { 'socialReducer.friendGraphqlId': 'g2' } },
  ],
  chatForeground: [
    () => chat.chatForeground('club'),
    { state: { 'socialReducer.chatForeground': 'club' } },
  ],
  chatFriendList: [
    () => chat.chatFriendList({ getUser: [] }),
    { state: { 'socialReducer.chatFriendList': { getUser: [] } } },
  ],
  showGiphyModal: [
    () => chat.showGiphyModal('1_2', 1, 'private', [1, 2], callbackMock),
    { callbackCalls: [[true]], state: { 'socialReducer.giphyModal.participants': [1, 2] } },
  ],
  readLobbyTooltip: [
    () => chat.readLobbyTooltip(),
    { state: { 'socialReducer.lobbyTooltipRead': true } },
  ],
});

const waitForRequest = (path: string) =>
  new Promise((resolve) => {
    const listen = ({ url = '', headers }: { url?: string; headers: object }) => {
      if (!url.startsWith(path)) return;
      sandbox.app.server.off('request', listen);
      resolve(headers);
    };
    sandbox.app.server.on('request', listen);
  });

test('a reaction reaches the chat server', async () => {
  const message = room().messages.at(-1)!;
  store.dispatch(chat.sendMessageReaction(message.id, me().id, 2));
  await waitForRequest('/chat');
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(message.reactions).toEqual([{ userId: me().id, reactionId: 2 }]);
});

test('only notifications about messages between two users contain both their ids', () => {
  expect(
    createChatNotificationBody(
      [7],
      'Hi',
      'AshaXI',
      '7_9',
      '1on1',
      'g7',
      'g9',
      'me.png',
      undefined,
      '7',
      9,
      30,
    ),
  ).toMatchObject({ friendId: '7', userId: '9', myxp: '30', largeIcon: '' });
  expect(
    createChatNotificationBody(
      [7],
      'Hi',
      'AshaXI',
      '5_club',
      'club',
      'me.png',
      'Rocks',
      [7, 9],
      'c.png',
    ),
  ).toEqual({
    user_ids: [7],
    message: 'Hi',
    team_name: 'AshaXI',
    chatroom_id: '5_club',
    chattype: 'club',
    largeIcon: 'me.png',
    clubName: 'Rocks',
    club: true,
    participants: [7, 9],
    clubIcon: 'c.png',
  });
});

test('a reply from a notification is sent only with a stored token', async () => {
  const send = () =>
    chatNotificationReply([7], 'Hi', 'AshaXI', '5_club', 'club', 'me.png', 'Rocks', [7], 'c.png');
  const request = waitForRequest('/user/social/chat-notification');
  await send();
  const token = secrets.values.get('accesstoken');
  expect(await request).toMatchObject({ 'x-access-token': token });
  await appStorage.remove(['accesstoken']);
  await expect(send()).resolves.toBeUndefined();
});
