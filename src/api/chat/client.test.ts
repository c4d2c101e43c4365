import { AxiosError } from 'axios';

import { clubRoomId } from '../../../sandbox/social/clubs';
import { setUpSignedInUser } from '../../../test/actionCreators';
import { app } from '../../../test/platform/app';
import { requestAs } from '../../../test/requests';
import { waitUntil } from '../../../test/waitUntil';
import { http, TOKEN_EXPIRED } from '../http/client';
import { gql, graphqlClient, onConnected } from './client';
import { Refusal } from './graphqlRequests';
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
    'a single word',
    () => sandbox.interference.add({ path: '/chat/graphql', status: 401, body: 'Unauthorized' }),
  ],
  [
    'an empty body',
    () => sandbox.interference.add({ path: '/chat/graphql', status: 401, body: '' }),
  ],
])('a message is sent again after its token was refused with %s', async (content, refuse) => {
  refuse();
  await createMessage(message(content));
  const { messages } = sandbox.world.social.chat.room(clubRoomId(club()))!;
  expect(messages.at(-1)).toMatchObject({ content: content });
});

test('a message counts as refused if the token cannot be refreshed', async () => {
  const failure = new AxiosError('No new token', TOKEN_EXPIRED);
  jest.spyOn(http, 'post').mockRejectedValueOnce(failure);
  await expect(createMessage(message('Hello again'))).rejects.toBeInstanceOf(Refusal);
});

test('a socket whose token was refused reconnects with a new one', async () => {
  sandbox.world.sessions.end(me(), false);
  const onMessage = jest.fn();
  const query = 'subscription ($chatId: String!) { messageSent(chatId: $chatId) { content } }';
  const subscription = graphqlClient
    .subscribe({ query: gql(query), variables: { chatId: clubRoomId(club()) } })
    .subscribe(onMessage);

  const member = club().members.find((other) => other !== me())!;
  const variables = { ...message('Hi'), senderId: member.id };
  const mutation = `mutation ($chatId: String!, $senderId: Int!) {
    createMessage(chatId: $chatId, senderId: $senderId, type: "text", content: "Hi") { content }
  }`;
  const deadline = Date.now() + 10_000;
  while (onMessage.mock.calls.length === 0 && Date.now() < deadline) {
    await requestAs(sandbox, member)('POST', '/chat/graphql', { query: mutation, variables });
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  subscription.unsubscribe();
  expect(onMessage.mock.calls[0]).toMatchObject([{ data: { messageSent: { content: 'Hi' } } }]);
});

test('the socket reconnects after a minute in the background', async () => {
  const onConnect = jest.fn();
  const stopListening = onConnected(onConnect);
  const query = 'subscription ($chatId: String!) { messageSent(chatId: $chatId) { content } }';
  const subscription = graphqlClient
    .subscribe({ query: gql(query), variables: { chatId: clubRoomId(club()) } })
    .subscribe(() => {});
  await waitUntil(() => onConnect.mock.calls.length === 1);

  const returnAfter = (time: number) => {
    app.enter('background');
    const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + time);
    app.enter('active');
    now.mockRestore();
  };
  returnAfter(5000);
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(onConnect).toHaveBeenCalledTimes(1);
  returnAfter(60_000);
  await waitUntil(() => onConnect.mock.calls.length === 2);
  subscription.unsubscribe();
  stopListening();
});
