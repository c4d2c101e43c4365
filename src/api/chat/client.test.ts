import { useSignedIn } from '../../../test/creators';
import { askAs } from '../../../test/requests';
import { roomOf } from '../../../sandbox/social/clubs';
import { gql, graphqlClient } from './client';
import { createMessage } from './mutations';

const { sandbox, me } = useSignedIn();
const club = () => sandbox.world.social.clubs.of(me())!;
const message = (content: string) => ({
  chatId: roomOf(club()),
  senderId: me().id,
  type: 'text',
  content,
  replyTo: null,
});

test('a message is sent although the session has to be renewed for it', async () => {
  sandbox.world.sessions.end(me(), false);
  await createMessage(message('Hello'));
  const { messages } = sandbox.world.social.chat.room(roomOf(club()))!;
  expect(messages.at(-1)).toMatchObject({ content: 'Hello' });
});

test('a socket that is refused for its token comes back with a new one', async () => {
  sandbox.world.sessions.end(me(), false);
  const heard = jest.fn();
  const query = 'subscription ($chatId: String!) { messageSent(chatId: $chatId) { content } }';
  const subscription = graphqlClient
    .subscribe({ query: gql(query), variables: { chatId: roomOf(club()) } })
    .subscribe(heard);

  const member = club().members.find((other) => other !== me())!;
  const variables = { ...message('Hi'), senderId: member.id };
  const mutation = `mutation ($chatId: String!, $senderId: Int!) {
    createMessage(chatId: $chatId, senderId: $senderId, type: "text", content: "Hi") { content }
  }`;
  const until = Date.now() + 10_000;
  while (heard.mock.calls.length === 0 && Date.now() < until) {
    await askAs(sandbox, member)('POST', '/chat/graphql', { query: mutation, variables });
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  subscription.unsubscribe();
  expect(heard.mock.calls[0]).toMatchObject([{ data: { messageSent: { content: 'Hi' } } }]);
});
