import { AxiosError } from 'axios';

import type { Disturbance } from '../../../../sandbox/interference';
import { privateRoomId } from '../../../../sandbox/social/chat/rooms';
import { setUpSignedInUser } from '../../../../test/actionCreators';
import { app } from '../../../../test/platform/app';
import { storage } from '../../../../test/platform/storage';
import { waitUntil } from '../../../../test/waitUntil';
import { clearChats } from '../../../api/chat/clearChats';
import { reportChatRead } from '../../../api/chat/messages';
import { getUserWithRooms } from '../../../api/chat/rooms';
import { createMessageId, readUnsent, storeUnsent } from '../../../api/chat/unsent';
import { http, TOKEN_EXPIRED } from '../../../api/http/client';
import { wait } from '../../../core/async/wait';
import { store } from '../../../core/store';
import { countUnreadMessages } from '../../../core/unreadChats';
import { sortNewestFirst } from './entries';
import { getChatRoom, Room } from './Room';

const { sandbox, me } = setUpSignedInUser();
const chatServer = '/chat/graphql';
const refused = { status: 403, body: { message: 'This is not yours.' } };
const cleanUps: (() => void)[] = [];
afterEach(() => {
  cleanUps.splice(0).forEach((close) => close());
  sandbox.interference.clear();
  jest.restoreAllMocks();
  storage.values.delete('unsentMessages');
});

/** Opens the chat with one of the user's rivals, and waits for its messages. */
async function open(rival = 0): Promise<Room> {
  const room = new Room(privateRoomId(me(), sandbox.world.social.rivals.of(me())[rival]!), me().id);
  cleanUps.push(room.open());
  await room.loadNewest();
  return room;
}

const countOnServer = ({ chatId }: Room, text: string): number =>
  sandbox.world.social.chat.room(chatId)!.messages.filter(({ content }) => content === text).length;
const countShown = ({ state }: Room, text: string): number =>
  state.messages!.filter(({ content }) => content === text).length;

test.each<[string, Omit<Disturbance, 'path'>, boolean]>([
  ['the server refuses it', refused, false],
  ['the connection breaks before it is sent', { cut: true }, false],
  ['the response is lost', { lost: true }, true],
  ['half of the response is lost', { lost: true, status: 200, body: '{"data": {' }, true],
  ['a gateway refuses it after the server has accepted it', { lost: true, status: 403 }, true],
  ['the response is slow', { delay: 700 }, true],
])('a message is either sent once or restored if %s', async (text, disturbance, isSent) => {
  const room = await open();
  sandbox.interference.add({ path: chatServer, ...disturbance });
  const sending = room.send({ type: 'text', content: text });
  expect([countShown(room, text), room.draft.text]).toEqual([1, '']);
  room.updateDraft({ text: 'and then' });

  expect(await sending).toBe(isSent);
  const count = Number(isSent);
  expect([countShown(room, text), countOnServer(room, text)]).toEqual([count, count]);
  expect(room.draft.text).toBe(isSent ? 'and then' : `${text} and then`);
  expect(!!room.draft.notice).toBe(!isSent);
});

test('letters that follow the sent text belong to the next message', async () => {
  const room = await open();
  const sending = room.send({ type: 'text', content: 'ha' });
  // The input field still shows the sent text.
  room.setText('hah');
  room.setText('haha');
  expect(room.draft.text).toBe('ha');
  // Now it shows the new one.
  room.setText('hah');
  expect(room.draft.text).toBe('hah');
  await sending;
});

test("a refused message is restored with the server's error message", async () => {
  const room = await open();
  const errors = [{ message: 'You are muted until 6 pm.', path: ['createMessage'] }];
  sandbox.interference.add({ path: chatServer, status: 200, body: { data: null, errors } });
  expect(await room.send({ type: 'text', content: 'Hello' })).toBe(false);
  const notice = 'The message was not sent. You are muted until 6 pm.';
  expect(room.draft).toMatchObject({ text: 'Hello', notice });
  expect(store.getState().commonReducer.errorMessage.description).toBe('You are muted until 6 pm.');
});

test('a restored message that has arrived is not sent again', async () => {
  const room = await open();
  const send = () => room.send({ type: 'text', content: 'Slow wire' });
  sandbox.interference.add({ path: chatServer, cut: true });
  expect(await send()).toBe(false);
  const chat = sandbox.world.social.chat.room(room.chatId)!;
  chat.add({ senderId: me().id, type: 'text', content: 'Slow wire' });
  expect(await send()).toBe(true);
  expect(countOnServer(room, 'Slow wire')).toBe(1);
  expect(room.draft.text).toBe('');
});

describe('a room that does not receive new messages immediately', () => {
  const load = async () => {
    const rival = sandbox.world.social.rivals.of(me())[0]!;
    const room = new Room(privateRoomId(me(), rival), me().id);
    await room.loadNewest();
    return room;
  };
  const sendAll = (room: Room, ...texts: string[]) =>
    Promise.all(texts.map((content) => room.send({ type: 'text', content })));
  /** The message arrives, but the room does not notice. */
  const sendUnnoticed = async (room: Room, text: string) => {
    const loading = jest.spyOn(room, 'loadNewest').mockResolvedValue(true);
    sandbox.interference.add({ path: chatServer, lost: true });
    expect([await sendAll(room, text), room.draft.text]).toEqual([[false], text]);
    loading.mockRestore();
  };

  test('two equal messages both arrive if the response to the first is lost', async () => {
    const room = await load();
    sandbox.interference.add({ path: chatServer, lost: true });
    sandbox.interference.add({ path: chatServer, cut: true, times: 3 });
    await sendAll(room, 'Ha', 'Ha');
    await room.loadNewest();
    const counts = [countOnServer(room, 'Ha'), countShown(room, 'Ha')];
    expect([...counts, room.draft.text]).toEqual([2, 2, '']);
  }, 15_000);

  test('the first of two equal messages is restored if only the second arrives', async () => {
    const room = await load();
    sandbox.interference.add({ path: chatServer, cut: true });
    expect(await sendAll(room, 'Hm', 'Hm')).toEqual([false, true]);
    await room.loadNewest();
    expect([countOnServer(room, 'Hm'), room.draft.text]).toEqual([1, 'Hm']);
  });

  test('the second of two equal messages is restored if only the first arrives', async () => {
    const room = await load();
    const loading = jest.spyOn(room, 'loadNewest').mockResolvedValue(true);
    expect(await sendAll(room, 'Oh')).toEqual([true]);
    sandbox.interference.add({ path: chatServer, cut: true });
    expect(await sendAll(room, 'Oh')).toEqual([false]);
    loading.mockRestore();
    await room.loadNewest();
    expect([countOnServer(room, 'Oh'), room.draft.text]).toEqual([1, 'Oh']);
  });

  test('a new message arrives even if it equals one that has just been repeated', async () => {
    const room = await load();
    await sendUnnoticed(room, 'Ho');
    await sendAll(room, 'Ho', 'Ho');
    expect([countOnServer(room, 'Ho'), room.draft.text]).toEqual([2, '']);
  });

  test('a new text is sent unchanged if it starts like a deleted one that has arrived', async () => {
    const room = await load();
    await sendUnnoticed(room, 'Yes');
    // Until then, the input field may not show the restored text.
    await wait(600);
    room.setText('');
    await room.loadNewest();
    await sendAll(room, 'Yes but later');
    expect(countOnServer(room, 'Yes but later')).toBe(1);
  });

  test('a message that has arrived is recognised after it was repeated offline', async () => {
    const room = await load();
    await sendUnnoticed(room, 'Hey');
    sandbox.interference.add({ path: chatServer, cut: true });
    expect([await sendAll(room, 'Hey you'), room.draft.text]).toEqual([[false], 'Hey you']);
    await room.loadNewest();
    expect(room.draft.text).toBe('you');
  });
});

test('an edited message stays as typed if it fails again, and after a restart', async () => {
  const room = await open();
  const send = (content: string) => room.send({ type: 'text', content });
  sandbox.interference.add({ path: chatServer, cut: true, times: Infinity });
  await send('See you at 5');
  await send('See you at 5pm');
  expect(room.draft.text).toBe('See you at 5pm');
  room.setText('See you at 5pm?');
  room.show()();
  sandbox.interference.clear();

  const nextRoom = new Room(room.chatId, me().id);
  cleanUps.push(nextRoom.open(), nextRoom.show());
  await waitUntil(() => nextRoom.draft.text !== '');
  expect(nextRoom.draft.text).toBe('See you at 5pm?');
}, 30_000);

test('restored messages keep their order, and disappear if they have arrived', async () => {
  const room = await open();
  const texts = ['One', 'Two'];
  sandbox.interference.add({ path: chatServer, cut: true, times: 8 });
  await Promise.all(texts.map((content) => room.send({ type: 'text', content })));
  expect(room.draft.text).toBe('One Two');

  const chat = sandbox.world.social.chat.room(room.chatId)!;
  chat.add({ senderId: me().id, type: 'text', content: 'One' });
  await room.loadNewest();
  expect(room.draft).toMatchObject({ text: 'Two', notice: expect.any(String) });

  room.setText('Two three');
  chat.add({ senderId: me().id, type: 'text', content: 'Two' });
  expect(await room.send({ type: 'text', content: 'Two three' })).toBe(true);
  expect(['Two', 'three', 'Two three'].map((text) => countOnServer(room, text))).toEqual([1, 1, 0]);
}, 30_000);

test('a message that fails for lack of a token is restored without checking the room', async () => {
  const room = await open();
  const post = jest.spyOn(http, 'post').mockRejectedValueOnce(new AxiosError('', TOKEN_EXPIRED));
  post.mockClear();
  expect(await room.send({ type: 'text', content: 'Later' })).toBe(false);
  expect(post).toHaveBeenCalledTimes(1);
  post.mockRestore();
  expect(room.draft.text).toBe('Later');
});

test('typing does not replace a text that is being restored', async () => {
  const room = await open();
  sandbox.interference.add({ path: chatServer, ...refused });
  await room.send({ type: 'text', content: 'Important' });
  room.setText('x');
  expect(room.draft).toMatchObject({ text: 'Important x', notice: expect.any(String) });
  room.setText('Important');
  room.setText('Importan');
  expect(room.draft).toMatchObject({ text: 'Importan', notice: undefined });
  room.setText('');
});

test('a toast shows a failed message in other screens, and a restart restores it', async () => {
  const room = await open();
  const send = () => room.send({ type: 'text', content: 'Coming?' });
  const createRoom = () => new Room(room.chatId, me().id);
  sandbox.interference.add({ path: chatServer, ...refused });
  await send();
  expect(store.getState().commonReducer.errorMessage.description).toContain('Coming?');
  const secondRoom = createRoom();
  cleanUps.push(secondRoom.open(), secondRoom.show());
  await waitUntil(() => secondRoom.draft.text === 'Coming?');
  await storeUnsent(room.chatId, [{ id: createMessageId(), text: 'Well?' }], new Set());
  app.enter('background');
  app.enter('active');
  await waitUntil(() => secondRoom.draft.text === 'Coming? Well?');

  await secondRoom.send({ type: 'text', content: secondRoom.draft.text });
  const thirdRoom = createRoom();
  cleanUps.push(thirdRoom.open(), thirdRoom.show());
  await thirdRoom.loadNewest();
  expect(thirdRoom.draft.text).toBe('');
});

test('messages in progress when Android ends the app are restored unless they arrived', async () => {
  const room = await open(4);
  const { chatId } = room;
  const post = jest.spyOn(http, 'post').mockReturnValueOnce(new Promise(() => {}));
  void room.send({ type: 'text', content: 'On my way' });
  void room.send({ type: 'text', content: 'Wait for me' });
  await waitUntil(() => post.mock.calls.length > 0);
  post.mockRestore();

  const openRoom = () => {
    const next = new Room(chatId, me().id);
    cleanUps.push(next.open(), next.show());
    return next;
  };
  const second = openRoom();
  await waitUntil(() => second.draft.text === 'On my way Wait for me');
  const chat = sandbox.world.social.chat.room(chatId)!;
  chat.add({ senderId: me().id, type: 'text', content: 'On my way' });
  const third = openRoom();
  await waitUntil(() => third.draft.text === 'Wait for me');
  expect(await third.send({ type: 'text', content: third.draft.text })).toBe(true);
  expect([countOnServer(room, 'On my way'), countOnServer(room, 'Wait for me')]).toEqual([1, 1]);
  expect(await readUnsent(chatId)).toEqual([]);
  await third.loadNewest();
});

test('an old message with the same text is not mistaken for the lost one', async () => {
  const room = new Room(privateRoomId(me(), sandbox.world.social.rivals.of(me())[2]!), me().id);
  const chat = sandbox.world.social.chat.room(room.chatId)!;
  chat.add({ senderId: me().id, type: 'text', content: 'Ok' });
  sandbox.interference.add({ path: chatServer, cut: true, times: 2 });
  cleanUps.push(room.open());
  const send = () => room.send({ type: 'text', content: 'Ok' });
  expect([await send(), countOnServer(room, 'Ok'), room.draft.text]).toEqual([false, 1, 'Ok']);
  expect([await send(), countOnServer(room, 'Ok'), room.draft.text]).toEqual([true, 2, '']);
});

test('a sent message stays visible if the room cannot be loaded', async () => {
  const room = await open();
  const reading = jest.spyOn(room, 'loadNewest').mockResolvedValue(false);
  expect(await room.send({ type: 'text', content: 'Still here' })).toBe(true);
  expect(countShown(room, 'Still here')).toBe(1);
  reading.mockRestore();
  await room.loadNewest();
  expect([countShown(room, 'Still here'), countOnServer(room, 'Still here')]).toEqual([1, 1]);
});

test('a message is sent while others write without a pause', async () => {
  const room = await open();
  const chat = sandbox.world.social.chat.room(room.chatId)!;
  sandbox.interference.add({ path: chatServer, delay: 100, times: 1000 });
  const rival = sandbox.world.social.rivals.of(me())[0]!;
  let at = 0;
  const chatter = setInterval(() => {
    chat.add({ senderId: rival.id, type: 'text', content: `Again ${(at += 1)}` });
    void room.loadNewest();
  }, 30);
  const sending = ['Me', 'too'].map((content) => room.send({ type: 'text', content }));
  const all = Promise.all(sending).then(() => 'sent');
  const late = new Promise((resolve) => setTimeout(resolve, 3000, 'stuck'));
  const outcome = await Promise.race([all, late]);
  clearInterval(chatter);
  expect(outcome).toBe('sent');
  expect([countShown(room, 'Me'), countShown(room, 'too')]).toEqual([1, 1]);
});

test('messages arrive in order, without waiting for the room to load', async () => {
  const room = await open();
  sandbox.interference.add({ path: chatServer, delay: 500 });
  const texts = ['One', 'Two', 'Two', 'Three'];
  const reading = jest.spyOn(room, 'loadNewest').mockReturnValue(new Promise(() => {}));
  await Promise.all(texts.map((content) => room.send({ type: 'text', content })));
  reading.mockRestore();
  await room.loadNewest();
  const read = room.state.messages!.slice(0, 4).map(({ content }) => content);
  expect(read.toReversed()).toEqual(texts);
});

test("a message in progress is the newest, even if the phone's clock is slow", async () => {
  const room = await open();
  const chat = sandbox.world.social.chat.room(room.chatId)!;
  const createdAt = new Date(sandbox.world.now() + 60_000).toISOString();
  const before = chat.add({ senderId: me().id, type: 'text', content: 'Before', createdAt });
  await room.loadNewest();
  const sending = room.send({ type: 'text', content: 'After' });
  const read = sortNewestFirst(room.state.messages!).map(({ content }) => content);
  expect(read.slice(0, 2)).toEqual(['After', 'Before']);
  chat.remove(before);
  await sending;
});

test('a message in progress stays below those that the server has received later', () => {
  const message = { chatId: '1_2', senderId: 1, type: 'text', content: 'Hi' };
  const sending = { ...message, id: 'a', createdAt: '2025-04-01T14:00:00Z', isSending: true };
  const received = { ...message, id: 'b', createdAt: '2025-04-01T14:00:02Z' };
  expect(sortNewestFirst([sending, received])).toEqual([sending, received]);
});

test('a deleted message disappears even if the response is lost', async () => {
  const room = await open();
  await room.send({ type: 'text', content: 'Oops' });
  await room.loadNewest();
  sandbox.interference.add({ path: chatServer, lost: true });
  await room.remove(room.state.messages![0]!.id);
  expect([countShown(room, 'Oops'), countOnServer(room, 'Oops')]).toEqual([0, 0]);
});

test('a long room loads page by page, and removes deleted messages', async () => {
  // Not opened, since open rooms receive each new message immediately.
  const room = new Room(privateRoomId(me(), sandbox.world.social.rivals.of(me())[1]!), me().id);
  const chat = sandbox.world.social.chat.room(room.chatId)!;
  for (let index = 0; index < 120; index++)
    chat.add({ senderId: me().id, type: 'text', content: `${index}` });
  const all = chat.messages.length;
  await room.loadNewest();
  expect([room.state.messages!.length, room.state.isComplete]).toEqual([50, false]);
  while (!room.state.isComplete) await room.loadOlder();
  expect(room.state.messages!.map(({ id }) => id)).toEqual(
    chat.messages.map(({ id }) => id).toReversed(),
  );

  await room.remove(room.state.messages![80]!.id);
  expect([room.state.messages!.length, chat.messages.length]).toEqual([all - 1, all - 1]);
});

test('no message is missing between pages after others were deleted', async () => {
  const room = new Room(privateRoomId(me(), sandbox.world.social.rivals.of(me())[3]!), me().id);
  const chat = sandbox.world.social.chat.openRoom(room.chatId);
  for (let index = 0; index < 180; index++)
    chat.add({ senderId: me().id, type: 'text', content: `${index}` });
  await room.loadNewest();
  const takeBack = (count: number) =>
    chat.messages.slice(-count).forEach((one) => chat.remove(one));
  for (const count of [3, 20]) {
    takeBack(count);
    await room.loadOlder();
  }
  while (!room.state.isComplete) await room.loadOlder();
  await room.loadNewest();
  expect(room.state.messages!.map(({ id }) => id)).toEqual(
    chat.messages.map(({ id }) => id).toReversed(),
  );
});

describe('a busy room', () => {
  const getRequests = (post: jest.SpyInstance) =>
    post.mock.calls.flatMap(([, body]) => /Get(Messages|ResetChat)/.exec(String(body))?.[1] ?? []);
  const waitBriefly = () => new Promise((resolve) => setTimeout(resolve, 300));

  test('requests new messages at intervals, and none while hidden', async () => {
    const room = await open();
    const hide = room.show();
    const chat = sandbox.world.social.chat.room(room.chatId)!;
    const { id: senderId } = sandbox.world.social.rivals.of(me())[0]!;
    await waitBriefly();
    const post = jest.spyOn(http, 'post');
    const addMessages = async (text: string, ...expectedRequests: string[]) => {
      for (let index = 0; index < 20; index++)
        chat.add({ senderId, type: 'text', content: `${text} ${index}` });
      await waitUntil(() => room.state.messages?.[0]?.content === `${text} 19`);
      await waitUntil(() => getRequests(post).length >= expectedRequests.length);
      await waitBriefly();
      expect(getRequests(post)).toEqual(expectedRequests);
      post.mockClear();
    };
    await addMessages('Seen', 'Messages', 'ResetChat');
    app.enter('background');
    await addMessages('In the pocket');
    expect(chat.unread.get(me().id)).toBe(20);
    app.enter('active');
    await waitUntil(() => chat.unread.get(me().id) === 0);
    hide();
    post.mockClear();
    await addMessages('Covered');
  });

  test('requests the messages once when the user returns to the app', async () => {
    const room = await open();
    const timers = jest.spyOn(globalThis, 'setTimeout');
    const hide = room.show();
    const runPoll = timers.mock.calls.find(([, delay]) => delay === 30_000)![0];
    await waitBriefly();
    const post = jest.spyOn(http, 'post').mockClear();
    const now = jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 20_000);
    app.enter('background');
    app.enter('active');
    // Phones stop timers in the background, so the poll may be due now.
    runPoll();
    now.mockRestore();
    await waitBriefly();
    expect(getRequests(post).filter((name) => name === 'Messages')).toHaveLength(1);
    hide();
  });

  test('repeats requests after a reconnect until missed messages are loaded', async () => {
    const room = await open();
    const hide = room.show();
    await waitBriefly();
    const random = jest.spyOn(Math, 'random').mockReturnValue(0);
    // After a minute in the background, the app opens a new connection.
    app.enter('background');
    const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
    sandbox.interference.add({ path: chatServer, status: 500, times: 2 });
    app.enter('active');
    now.mockRestore();
    await waitBriefly();
    const chat = sandbox.world.social.chat.room(room.chatId)!;
    chat.add({ senderId: me().id, type: 'text', content: 'Missed' });
    // Removes the event, so that the app does not receive it.
    sandbox.world.social.chat.takeNewMessages();
    await waitUntil(() => room.state.messages?.[0]?.content === 'Missed');
    random.mockRestore();
    hide();
  });

  test('drops old messages unless the user is reading them', async () => {
    const room = await open();
    const chat = sandbox.world.social.chat.room(room.chatId)!;
    const addMessages = async () => {
      for (let index = 0; index < 200; index++)
        chat.add({ senderId: me().id, type: 'text', content: 'x' });
      const { id } = chat.messages.at(-1)!;
      await waitUntil(() => room.state.messages?.[0]?.id === id);
      return room.state.messages!.length;
    };
    expect(await addMessages()).toBe(150);
    expect(room.state.isComplete).toBe(false);
    room.setReadingOlder(true);
    expect(await addMessages()).toBe(350);
  });
});

test('a reaction stays if an earlier response does not contain it', async () => {
  const room = await open();
  const { id } = room.state.messages![0]!;
  const post = http.post.bind(http);
  jest.spyOn(http, 'post').mockImplementationOnce(async (...request) => {
    const response = await post(...request);
    const reactions = [{ userId: me().id, reactionId: 2 }];
    sandbox.world.social.chat.message(id)!.reactions = reactions;
    room.showReaction(id, 2);
    return response as never;
  });
  await room.loadNewest();
  await waitUntil(() => room.state.messages![0]!.reactions?.length === 1);
});

test('the chat list does not count messages that have just been read', async () => {
  const rival = sandbox.world.social.rivals.of(me())[0]!;
  const chatId = privateRoomId(me(), rival);
  sandbox.world.social.chat.room(chatId)!.add({ senderId: rival.id, type: 'text', content: 'Hi' });
  const post = http.post.bind(http);
  jest.spyOn(http, 'post').mockImplementationOnce(async (...request) => {
    await wait(100);
    return (await post(...request)) as never;
  });
  void reportChatRead(chatId, me().id);
  const rooms = (await getUserWithRooms(me().id))?.getPrivateRooms ?? [];
  expect(
    countUnreadMessages(
      rooms.find((room) => room.chatId === chatId)!,
      me().id,
    ),
  ).toBe(0);
});

test('an older page leaves no gap if many messages arrive while it loads', async () => {
  // The room is not open, so it receives no events, which could fill the gap.
  const room = new Room(privateRoomId(me(), sandbox.world.social.rivals.of(me())[1]!), me().id);
  await room.loadNewest();
  const chat = sandbox.world.social.chat.room(room.chatId)!;
  const add = (count: number) => {
    for (let index = 0; index < count; index++)
      chat.add({ senderId: me().id, type: 'text', content: 'x' });
  };
  add(100);
  await room.loadNewest();
  const post = http.post.bind(http);
  jest.spyOn(http, 'post').mockImplementationOnce(async (...request) => {
    const response = await post(...request);
    add(60);
    await room.loadNewest();
    return response as never;
  });
  await room.loadOlder();
  const ids = chat.messages.map(({ id }) => id).toReversed();
  expect(room.state.messages!.map(({ id }) => id)).toEqual(
    ids.slice(0, room.state.messages!.length),
  );
});

test.each([
  ['refused', { ...refused, delay: 300 }],
  ['accepted', { delay: 300 }],
])('a logout empties the room for good if a message is %s afterwards', async (_case, response) => {
  const room = getChatRoom(privateRoomId(me(), sandbox.world.social.rivals.of(me())[0]!), me().id);
  await room.loadNewest();
  sandbox.interference.add({ path: chatServer, ...response });
  const post = jest.spyOn(http, 'post');
  const sending = room.send({ type: 'text', content: 'Private' });
  await waitUntil(() => post.mock.calls.length > 0);
  post.mockRestore();
  await clearChats();
  expect(await sending).toBe(false);
  await wait(200);
  expect([room.draft.text, room.state.messages]).toEqual(['', undefined]);
});

test('listeners are called once for many messages, and immediately while typing', async () => {
  const room = await open();
  await new Promise((resolve) => setTimeout(resolve, 50));
  const listener = jest.fn();
  room.subscribe(listener);
  const chat = sandbox.world.social.chat.room(room.chatId)!;
  for (let count = 0; count < 60; count += 1) {
    chat.add({ senderId: me().id, type: 'text', content: `${count}` });
  }
  await waitUntil(() => room.state.messages?.[0]?.content === '59');
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(listener.mock.calls.length).toBeLessThan(10);

  listener.mockClear();
  room.updateDraft({ text: 'H' });
  expect(listener).toHaveBeenCalledTimes(1);
});
