import type { ChatMessage } from '../../../api/chat/messages';
import { gifOf, withNewest, withOlder } from './messages';

/** The higher its number, the newer a message. */
const message = (id: number): ChatMessage => ({
  id: String(id),
  chatId: '7_5_league',
  senderId: 1,
  content: '',
  type: 'text',
  createdAt: new Date(id * 1000).toISOString(),
});
const down = (from: number, to: number) =>
  Array.from({ length: from - to + 1 }, (_, at) => message(from - at));
const ids = (messages: ChatMessage[]) => messages.map(({ id }) => Number(id));

test('the newest page keeps older ones, and takes away what was deleted', () => {
  const held = down(120, 1);
  const page = down(123, 73).filter(({ id }) => id !== '100');
  const read = ids(withNewest(held, page));
  expect(read).toEqual(ids(down(123, 1)).filter((id) => id !== 100));
  expect(ids(withNewest(down(9, 1), down(8, 2)))).toEqual(ids(down(8, 2)));
});

test('older ones that the newest page does not reach are not shown as if nothing lay between', () => {
  expect(ids(withNewest(down(60, 11), down(200, 151)))).toEqual(ids(down(200, 151)));
});

test('pages that overlap, since messages came between them, show each message once', () => {
  expect(ids(withOlder(down(60, 11), down(13, 1)))).toEqual(ids(down(60, 1)));
});

const moving = 'https://gifs.zorvani.example/moving';
const still = 'https://media2.zorvani.example/still';
const none = { url: undefined, still: undefined };

test.each([
  [`${moving}||${still}`, { url: moving, still }],
  [`${moving}||undefined`, { url: moving, still: moving }],
  [moving, { url: moving, still: moving }],
  ['https://stranger.example/1.gif', none],
  [`${moving}||https://stranger.example/1.png`, none],
  ['https://stranger.example\\.zorvani.example/1.gif', none],
  ['https://gifs.zorvani.example@stranger.example/1.gif', none],
  ['https://notzorvani.example/1.gif', none],
])('the pictures of a GIF in %s', (content, pictures) => {
  expect(gifOf({ type: 'gif', content })).toEqual(pictures);
});
