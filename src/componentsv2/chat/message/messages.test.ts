/*
 * Checks how pages of messages are merged, and which URLs `getGif` lets through. The merge tests
 * build lists of numbered messages and compare only their ids, so they cover order, gaps and
 * duplicates but not content.
 */
import type { ChatMessage } from '../../../api/chat/messages';
import { getGif, mergeMessages, mergeNewestPage } from './messages';

jest.mock('../../../core/config', () => {
  // With a sandbox, GIFs come from its address.
  delete process.env.EXPO_PUBLIC_SANDBOX_URL;
  // The real config is loaded only after the variable is deleted, so it can't pick up a sandbox
  // address while it is evaluated.
  return jest.requireActual('../../../core/config');
});

/** Newer messages have higher ids. */
const message = (id: number): ChatMessage => ({
  id: String(id),
  chatId: '7_5_league',
  senderId: 1,
  content: '',
  type: 'text',
  createdAt: new Date(id * 1000).toISOString(),
});
/**
 * Newest first, with both ends included: `createMessages(3, 1)` has the ids 3, 2, 1.
 */
const createMessages = (from: number, to: number) =>
  Array.from({ length: from - to + 1 }, (_, index) => message(from - index));
const ids = (messages: ChatMessage[]) => messages.map(({ id }) => Number(id));

test('the newest page keeps older messages, and removes deleted ones', () => {
  const loaded = createMessages(120, 1);
  // Ids 123 to 73 are 51 messages, and 50 without the deleted one. That has to count as a full
  // page, or the merge would drop everything below 73.
  const page = createMessages(123, 73).filter(({ id }) => id !== '100');
  const read = ids(mergeNewestPage(loaded, page));
  expect(read).toEqual(ids(createMessages(123, 1)).filter((id) => id !== 100));
  // A short page is taken as the whole chat, so 9 and 1 both go.
  expect(ids(mergeNewestPage(createMessages(9, 1), createMessages(8, 2)))).toEqual(
    ids(createMessages(8, 2)),
  );
});

test('older messages are dropped if the newest page does not reach them', () => {
  // The page ends at 151, which is not among the loaded ids 60 to 11.
  expect(ids(mergeNewestPage(createMessages(60, 11), createMessages(200, 151)))).toEqual(
    ids(createMessages(200, 151)),
  );
});

test('overlapping pages show each message once', () => {
  // Both lists hold 13, 12 and 11.
  expect(ids(mergeMessages(createMessages(60, 11), createMessages(13, 1)))).toEqual(
    ids(createMessages(60, 1)),
  );
});

const animated = 'https://gifs.zorvani.example/moving';
const still = 'https://media2.zorvani.example/still';
const none = { url: undefined, still: undefined };

test.each([
  [`${animated}||${still}`, { url: animated, still }],
  [`${animated}||undefined`, { url: animated, still: animated }],
  [animated, { url: animated, still: animated }],
  ['https://stranger.example/1.gif', none],
  [`${animated}||https://stranger.example/1.png`, none],
  ['https://stranger.example\\.zorvani.example/1.gif', none],
  ['https://gifs.zorvani.example@stranger.example/1.gif', none],
  ['https://notzorvani.example/1.gif', none],
])('getGif accepts only URLs of the GIF service: %s', (content, urls) => {
  expect(getGif({ type: 'gif', content })).toEqual(urls);
});
