import { ALL_CLUBS, storeShownChat } from './shownChats';

test.each([
  [ALL_CLUBS, 6],
  ['17_42', 25],
])('the notification of %s keeps the last %i messages', (room, count) => {
  const sentMessages = Array.from({ length: 40 }, (_, timestamp) => ({ text: 'Hi', timestamp }));
  const { messages } = storeShownChat(room, { person: { name: 'Ravi' }, messages: sentMessages });
  expect(messages).toEqual(sentMessages.slice(40 - count));
});
