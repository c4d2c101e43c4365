import { AxiosError } from 'axios';

import { setUpSignedInUser } from '../../../test/creators';
import { app } from '../../../test/platform/app';
import { requestAs } from '../../../test/requests';
import { waitUntil } from '../../../test/waitUntil';
import { clubRoomId } from '../../../sandbox/social/clubs';
import { http, TOKEN_EXPIRED } from '../http/client';
import { Refusal } from './graphqlRequests';
import { gql, graphqlClient, onConnected } from './client';
import { createMessage } from './mutations';

const { sandbox, me } = setUpSignedInUser();
const club = () => sandbox.world.social.clubs.of(me())!;
const message = (content: string) => ({
  chatId: clubRoomId(club()),
  senderId: me().id,
  type: 'text',
  content,
  replyTo: null,
});

test.each([
  ['an error', () => sandbox.world.sessions.end(me(), false)],
  [
    'a word',
    () => sandbox.interference.add({ path: '/chat/graphql', status: 401, body: 'Unauthorized' }),
  ],
  ['nothing', () => sandbox.interference.add({ path: '/chat/graphql', status: 401, body: '' })],
])('a message is sent although its token was refused with %s', async (response, refuse) => {
  refuse();
  await createMessage(message(response));
  const { messages } = sandbox.world.social.chat.room(clubRoomId(club()))!;
  expect(messages.at(-1)).toMatchObject({ content: response });
});

test('a message for which the session could not be renewed has certainly not been sent', async () => {
  const failure = new AxiosError('No new token', TOKEN_EXPIRED);
  jest.spyOn(http, 'post').mockRejectedValueOnce(failure);
  await expect(createMessage(message('Hello again'))).rejects.toBeInstanceOf(Refusal);
});

test('a socket that is refused for its token comes back with a new one', async () => {
  sandbox.world.sessions.end(me(), false);
  const heard = jest.fn();
  const query = 'subscription ($chatId: String!) { messageSent(chatId: $chatId) { content } }';
  const subscription = graphqlClient
    .subscribe({ query: gql(query), variables: { chatId: clubRoomId(club()) } })
    .subscribe(heard);

  const member = club().members.find((other) => other !== me())!;
  const variables = { ...message('Hi'), senderId: member.id };
  const mutation = `mutation ($chatId: String!, $senderId: Int!) {
    createMessage(chatId: $chatId, senderId: $senderId, type: "text", content: "Hi") { content }
  }`;
  const end = Date.now() + 10_000;
  while (heard.mock.calls.length === 0 && Date.now() < end) {
    await requestAs(sandbox, member)('POST', '/chat/graphql', { query: mutation, variables });
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  subscription.unsubscribe();
  expect(heard.mock.calls[0]).toMatchObject([{ data: { messageSent: { content: 'Hi' } } }]);
});

test('who comes back after a while gets a new line, since the old one may be dead', async () => {
  const connected = jest.fn();
  const forget = onConnected(connected);
  const query = 'subscription ($chatId: String!) { messageSent(chatId: $chatId) { content } }';
  const subscription = graphqlClient
    .subscribe({ query: gql(query), variables: { chatId: clubRoomId(club()) } })
    .subscribe(() => {});
  await waitUntil(() => connected.mock.calls.length === 1);

  const leaveFor = (time: number) => {
    app.enter('background');
    const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + time);
    app.enter('active');
    now.mockRestore();
  };
  leaveFor(5000);
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(connected).toHaveBeenCalledTimes(1);
  leaveFor(60_000);
  await waitUntil(() => connected.mock.calls.length === 2);
  subscription.unsubscribe();
  forget();
});
