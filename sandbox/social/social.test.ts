/*
 * Tests rivals, chats, clubs, challenges, rewards, error answers and subscriptions against a
 * running sandbox. A client made for one user sends requests as that user, over HTTP below `/user`
 * and as GraphQL to `/chat/graphql`. The tests also reach into `sandbox.world` to find seeded
 * rivals and clubs, to finish a match or to move the clock. The world is reset before each test
 * and starts from a fixed seed and time, so a test can count on the seeded past but not on
 * anything another test did.
 */
import { createClient } from 'graphql-ws';
import { WebSocket } from 'ws';
import { type Body, requestAs } from '../../test/requests';
import { setUpSandbox } from '../../test/sandbox';
import type { League } from '../matches/league';
import { testUserNumber } from '../users/people';
import { seedUser, type UserSeed } from '../users/seedUser';
import type { User } from '../users/users';
import { day, minute } from '../time';
import { lobbyRoomId, privateRoomId } from './chat/rooms';
import { clubRoomId } from './clubs';

const startsAt = Date.parse('2026-03-14T09:00:00Z');
const sandbox = setUpSandbox({ seed: 'test', startsAt });
beforeEach(() => sandbox.reset());

/** Sends requests as this user. */
function createUserClient(number: string, seed: UserSeed = {}) {
  // `seed` comes last, so it can override the default. Later tests use `seedUser` on numbers that
  // exist already to change a user, so a second client for the same number works too.
  const user = seedUser(sandbox.world, number, { profileCreated: true, ...seed });
  const send = requestAs(sandbox, user);
  return {
    user,
    send,
    get: async (url: string) => (await send('GET', `/user${url}`)).body,
    post: (url: string, payload: object = {}) => send('POST', `/user${url}`, payload),
    put: (url: string, payload: object = {}) => send('PUT', `/user${url}`, payload),
    // GraphQL reports failures in the body, so the first error becomes a plain object that tests
    // can compare.
    async chat(query: string, variables: object = {}) {
      const { body } = await send('POST', '/chat/graphql', { query, variables });
      return body.errors ? { error: body.errors[0].message } : body.data;
    },
  };
}

/**
 * A function and not a constant, because the user has to be seeded anew after each reset.
 */
const asha = () => createUserClient(testUserNumber);
const ravi = () =>
  createUserClient('9811111111', { teamName: 'RaviRockets', xp: 5000, photo: 'r.png' });

const createMessage = `mutation CreateMessage($chatId: String!, $senderId: Int!, $type: String!, $content: String!, $replyTo: String) {
  createMessage(chatId: $chatId, senderId: $senderId, type: $type, content: $content, replyTo: $replyTo) { chatId senderId content }
}`;
const getMessages = `query GetMessages($chatId: String!, $offset: Int!, $userId: Int!) {
  getMessages(chatId: $chatId, offset: $offset, userId: $userId) {
    id senderId content type replyMessage { content teamName } reactions { userId reactionId } userDetails { teamName }
  }
}`;
const getRooms = `query GetUser($userId: Int!, $offset: Int) {
  getUser(userId: $userId) { id getPrivateRooms(offset: $offset) {
    chatId participants { userId unread } getUserDetails(userId: $userId) { userId } getAllrecentMessages { content }
  } }
}`;

test('rivals can chat, and get push messages about requests and messages', async () => {
  const pushes = jest.spyOn(sandbox.devices, 'sendTo');
  const [me, other] = [asha(), ravi()];
  // The 999 must not come through: the push below has to carry the sender's id instead, while
  // `friendxp` stays unchanged.
  const screenData = { myId: other.user.id, friendDetailsFriendId: 999, friendxp: 7 };
  const request = { id: other.user.id, senderId: String(me.user.id), screenData };
  expect((await me.post('/social/friendrequest', request)).status).toBe(200);
  expect((await me.post('/social/friendrequest', request)).status).toBe(409);
  // `screenData` is compared as a JSON string, so the order of its keys counts. Replacing a value
  // after the spread keeps the key in its old place.
  expect(pushes).toHaveBeenLastCalledWith(other.user.mobileNumber, {
    type: 'push',
    data: expect.objectContaining({
      category: 'friend_request',
      largeIcon: me.user.photo,
      screenData: JSON.stringify({ ...screenData, friendDetailsFriendId: me.user.id }),
    }),
  });
  expect(await other.get('/social/friendrequest')).toMatchObject([{ user_id: me.user.id }]);
  expect(await other.get('/social/notification')).toMatchObject([{ read: false }]);
  // Seen by the receiver, `is_request_sent_by_user` speaks of the owner of the profile, who sent
  // the request.
  expect(await other.get(`/social/profile/${me.user.id}`)).toMatchObject({
    friend_status: 'Pending',
    is_friend: false,
    is_request_sent_by_user: true,
  });
  // Only the receiver can accept.
  const accept = (id: number) => ({ id, status: 'Accepted' });
  expect((await me.put('/social/friendrequest', accept(other.user.id))).status).toBe(404);
  expect((await other.put('/social/friendrequest', accept(me.user.id))).status).toBe(200);
  expect(await other.get('/social/friends')).toMatchObject([{ id: me.user.id }]);

  const chatId = privateRoomId(me.user, other.user);
  const message = { chatId, senderId: me.user.id, type: 'text', content: 'Beat me if you can' };
  // The receiver was seeded by this test and enters the chat with this call. The push below has to
  // contain the id they have there.
  await other.chat(
    'mutation($n: String!, $id: Int!) { createUser(teamName: $n, xp: 9, profilePicture: "", userId: $id, lastActive: "") { id } }',
    { n: 'RaviRockets', id: other.user.id },
  );
  expect(await me.chat(createMessage, message)).toMatchObject({ createMessage: { chatId } });
  // Sending a message and asking for its push are two requests. This one names the users from the
  // sender's side, and the push swaps them: `userId` becomes the receiver and `friendId` the
  // sender.
  await me.post('/social/chat-notification', {
    user_ids: [other.user.id],
    message: message.content,
    chatroom_id: chatId,
    chattype: '1on1',
    friendId: String(other.user.id),
    userId: String(me.user.id),
  });
  expect(pushes).toHaveBeenLastCalledWith(other.user.mobileNumber, {
    type: 'push',
    data: expect.objectContaining({
      type: 'chat',
      title: 'AshaXI',
      body: message.content,
      tag: chatId,
      userId: String(other.user.id),
      friendId: String(me.user.id),
      friendxp: String(me.user.level),
      myGraphqlId: sandbox.world.social.chat.user(other.user.id)?.id,
    }),
  });

  const unread = async () => {
    const { getUser } = await other.chat(getRooms, { userId: other.user.id });
    const [room] = getUser[0].getPrivateRooms;
    expect(room).toMatchObject({
      chatId,
      getUserDetails: [{ userId: me.user.id }],
      getAllrecentMessages: { content: message.content },
    });
    return room.participants.find(({ userId }: Body) => userId === other.user.id).unread;
  };
  expect(await unread()).toBe(1);
  await other.chat(`{ getResetChat(chatId: "${chatId}", userId: ${other.user.id}) }`);
  expect(await unread()).toBe(0);

  // The one who sent the request can end the tie as well. The list is empty since the other user
  // had no more rivals.
  expect((await me.post('/social/friendrequest/unfriend', { id: other.user.id })).status).toBe(200);
  expect(await other.get('/social/friends')).toEqual([]);
});

test('a long chat is sent in pages, with replies, reactions and deletions', async () => {
  const me = asha();
  // The first rival has to be the one with the long chat. If the seeding put another one first,
  // the page sizes below would not fit.
  const [friend] = sandbox.world.social.rivals.of(me.user);
  const chatId = privateRoomId(me.user, sandbox.world.social.rivals.of(me.user)[0]!);
  const read = async (offset: number) =>
    (await me.chat(getMessages, { chatId, offset, userId: me.user.id })).getMessages;
  // Pages start with the newest message, and `offset` counts back from there.
  const [last, before] = await read(0);
  // A page holds 50 messages, so 64 make one full page and one of 14. An offset at the end gives
  // an empty list, not an error.
  expect((await read(0)).length).toBe(50);
  expect((await read(50)).length).toBe(14);
  expect(await read(64)).toEqual([]);

  const response = {
    chatId,
    senderId: me.user.id,
    type: 'text',
    content: 'Sure',
    replyTo: last.id,
  };
  await me.chat(createMessage, response);
  const [sent] = await read(0);
  expect(sent.replyMessage).toMatchObject({ content: last.content, teamName: friend!.teamName });
  const react = (reactionId: number) =>
    me.chat(
      `mutation { sendReaction(id: "${last.id}", userId: ${me.user.id}, reactionId: ${reactionId}) { id } }`,
    );
  await react(1);
  await react(3);
  // The reply is now at index 0, so the message is at 1. `toEqual` wants the full list: reaction 3
  // has replaced 1, and there was none before.
  expect((await read(0))[1].reactions).toEqual([{ userId: me.user.id, reactionId: 3 }]);

  const remove = (id: string) =>
    me.chat(`mutation { deleteMessage(messageId: "${id}", userId: ${me.user.id}) }`);
  // The last message is the friend's, so the main user may not delete it.
  expect(await remove(last.id)).toEqual({ error: 'This is not yours.' });
  const unread = () => sandbox.world.social.chat.room(chatId)!.unread.get(friend!.id)!;
  const unreadBefore = unread();
  expect(await remove(sent.id)).toEqual({ deleteMessage: true });
  // The friend had not read the deleted message, so it no longer counts as unread.
  expect(unread()).toBe(unreadBefore - 1);
  expect((await read(0)).slice(0, 2).map(({ id }: Body) => id)).toEqual([last.id, before.id]);
});

test('users cannot read or write in the chats of others, or in their name', async () => {
  const [me, stranger] = [asha(), ravi()];
  const { chat, clubs } = sandbox.world.social;
  const chatId = privateRoomId(me.user, sandbox.world.social.rivals.of(me.user)[0]!);
  const clubRoom = clubRoomId(clubs.of(me.user)!);
  const [mine, theirs] = [me.user.id, stranger.user.id];
  const text = { type: 'text', content: 'Boo' };
  // All of these are sent by the stranger, under their own id or the main user's. They read,
  // write, enter rooms and edit a chat profile; two go to room ids made up from numbers.
  const attempts: [query: string, variables: object][] = [
    [getMessages, { chatId, offset: 0, userId: theirs }],
    [getMessages, { chatId, offset: 0, userId: mine }],
    [getMessages, { chatId: clubRoom, offset: 0, userId: theirs }],
    [createMessage, { ...text, chatId, senderId: theirs }],
    [createMessage, { ...text, chatId, senderId: mine }],
    [createMessage, { ...text, chatId: `${theirs}_987654`, senderId: theirs }],
    [createMessage, { ...text, chatId: '987654_1_match', senderId: theirs }],
    [
      'mutation($id: Int!, $room: String!) { addInGroup(id: "", userId: $id, chatId: $room, type: "public") { id } }',
      { id: theirs, room: chatId },
    ],
    [
      'mutation($id: Int!, $room: String!) { addUserToClub(id: "", userId: $id, clubId: $room) { id } }',
      { id: theirs, room: clubRoom },
    ],
    [
      'mutation($id: String!) { updateUser(id: $id, xp: 1, profilePicture: "") { id } }',
      { id: chat.user(mine)?.id },
    ],
  ];
  const before = chat.room(chatId)!.messages.length;
  for (const [query, variables] of attempts) {
    // The query stands on both sides so that a failure shows which attempt it was.
    expect([query, await stranger.chat(query, variables)]).toEqual([
      query,
      { error: expect.any(String) },
    ]);
  }
  // An error in the answer would not prove that nothing was stored, so the room is counted too.
  expect(chat.room(chatId)!.messages).toHaveLength(before);
  const { getUser } = await stranger.chat(getRooms, { userId: mine });
  expect(getUser[0].getPrivateRooms).toEqual([]);

  // Without a token the answer is an HTTP status, unlike the GraphQL errors above.
  const signedOut = await fetch(`${sandbox.world.url}/chat/graphql`, { method: 'POST' });
  expect(signedOut.status).toBe(401);
});

test('a captain creates a club, approves members, and is replaced after leaving', async () => {
  const [captain, member] = [ravi(), createUserClient('9822222222', { teamName: 'MeeraMax' })];
  const plan = {
    club_name: 'Rocketeers',
    description: 'We fly',
    permission: 1,
    file_name: 'dp.png',
    is_base64: true,
    dp: 'data:image/png;base64,aGVsbG8=',
  };
  // The plan is the same for both. The refused user was seeded without XP, the accepted one with
  // 5000.
  expect((await member.post('/clubs', plan)).status).toBe(403);
  const { body } = await captain.post('/clubs', plan);
  const [{ id: club_id }] = body;
  expect(body).toMatchObject([{ admin_id: captain.user.id, permission: true, max_limit: 20 }]);
  // The name differs only in case and still counts as taken.
  expect(
    (await asha().send('GET', '/user/clubs/club-name-check?club_name=rocketeers')).status,
  ).toBe(409);

  const room = `${club_id}_club`;
  // Both mutations used here take the same arguments. Entering the club's chat is a step of its
  // own, apart from joining the club over HTTP.
  const enter = (operation: string, user: number) =>
    `mutation { ${operation}(id: "", userId: ${user}, clubId: "${room}") { chatId } }`;
  await captain.chat(enter('createClub', captain.user.id));
  await member.post('/clubs/user-join', { user_id: member.user.id, club_id });
  expect(await member.get('/clubs/details')).toEqual([]);
  expect(await captain.get(`/clubs/club-invites?club_id=${club_id}`)).toMatchObject([
    { id: member.user.id },
  ]);
  const approval = { status: 'approved', user_id: member.user.id, club_id };
  expect((await member.put('/clubs/club-invites', approval)).status).toBe(403);
  expect((await captain.put('/clubs/club-invites', approval)).status).toBe(200);
  expect(await member.get('/clubs/details')).toMatchObject([{ id: club_id }]);
  await captain.chat(enter('addUserToClub', member.user.id));
  // An entry in `unread` marks who is in the room, so the test checks that it exists and not its
  // value.
  expect(sandbox.world.social.chat.room(room)!.unread.has(member.user.id)).toBe(true);

  // The voice room closes when the last user leaves.
  const talk = { userId: member.user.id, clubId: club_id };
  await member.post('/clubs/create-join-clubtalk', talk);
  expect(await captain.get(`/clubs/get-clubtalk-users?clubId=${club_id}`)).toMatchObject({
    members: [{ id: member.user.id }],
    createdBy: member.user.id,
  });
  await member.post('/clubs/leave-clubtalk', { ...talk, userId: [member.user.id] });
  expect(await captain.get(`/clubs/get-clubtalk-users?clubId=${club_id}`)).toEqual({});

  // Members of a club cannot be invited to another one.
  const invite = { club_id, user_ids: [asha().user.id] };
  expect((await captain.post('/clubs/invites', invite)).body.message).toBe(
    'user is member in another group',
  );
  // The captain's leaving removes them from the chat and passes the lead to the remaining member.
  // When that one leaves too, the club is gone.
  await captain.put(`/clubs/leave?club_id=${club_id}`);
  expect(sandbox.world.social.chat.room(room)!.unread.has(captain.user.id)).toBe(false);
  expect(await member.get('/clubs/details')).toMatchObject([{ admin_id: member.user.id }]);
  await member.put(`/clubs/leave?club_id=${club_id}`);
  expect((await member.send('GET', `/user/clubs/club-detail?club_id=${club_id}`)).status).toBe(404);
});

test('a challenge reaches rival, club and lobby, and ends with the match', async () => {
  const me = asha();
  const { world } = sandbox;
  const match = world.matches.matches.find(
    ({ isUpcoming, sport }) => isUpcoming && sport === 'cricket',
  )!;
  const rivals = world.social.rivals.of(me.user);
  const rivalIn = ({ entries }: League) => entries.find(({ user }) => rivals.includes(user))?.user;
  // The league needs a rival in it and must lack the main user; `guest` is then a rival from
  // outside. So the two invited people cover both cases: already in, and still free to join.
  const league = match.leagues.find(
    (one) => rivalIn(one) && !one.entries.some(({ user }) => user === me.user),
  )!;
  const rival = rivalIn(league)!;
  const guest = rivals.find((one) => !league.entries.some(({ user }) => user === one))!;
  const club = world.social.clubs.of(me.user)!;
  const invite = {
    user_ids: [rival.id, guest.id],
    club_id: club.id,
    league_id: league.record.id,
    all_selected: false,
    invite_lobby: true,
  };
  const stranger = { ...invite, user_ids: [ravi().user.id] };
  expect((await me.post('/social/league/invite', stranger)).status).toBe(403);
  expect((await me.post('/social/league/invite', invite)).status).toBe(200);

  // Opens a client for the invited user. Invitations are grouped by the id of the inviter, so
  // undefined means none from the main user.
  const openInvites = async ({ mobileNumber }: User) =>
    (await createUserClient(mobileNumber).get('/social/get-league-invites'))[me.user.id];
  expect(await openInvites(guest)).toMatchObject([
    { id: me.user.id, match_status: 'upcoming', data: { league_id: league.record.id } },
  ]);
  // The rival has joined the league already.
  expect(await openInvites(rival)).toBeUndefined();
  // `toMatchObject` compares the lengths of arrays, so there must be two: the new invitation
  // first, and one more that the club had before.
  expect(await me.get(`/social/get-lobby-invites?club_id=${club.id}`)).toMatchObject({
    invitedLeagues: [{ match_name: match.record.name }, {}],
  });
  // The content of an invitation is JSON. Messages come newest first, so `find` gives the latest
  // invitation in the room.
  const challengeIn = async (chatId: string) => {
    const { getMessages: list } = await me.chat(getMessages, {
      chatId,
      offset: 0,
      userId: me.user.id,
    });
    return JSON.parse(list.find(({ type }: Body) => type === 'invite').content);
  };
  for (const room of [clubRoomId(club), lobbyRoomId(match)]) {
    const { id, invited_by } = await challengeIn(room);
    expect([id, invited_by[0].user_id]).toEqual([league.record.id, me.user.id]);
  }

  // From here the match is over: the guest's open invitation vanishes, and the challenge with the
  // rival is listed as completed.
  match.finishNow(world);
  expect(await openInvites(guest)).toBeUndefined();
  const [decided] = await me.get(`/social/get-mutual-league-invites?invited_by=${rival.id}`);
  // Only one of the two has played, so there is no winner.
  expect(decided).toMatchObject({ match_status: 'completed', rival_points: expect.any(Number) });
  expect(decided.winners).toBeUndefined();
  // The same lobby message now names winners, so its content follows the match after it was sent.
  expect((await challengeIn(lobbyRoomId(match))).winners.length).toBeGreaterThan(0);
});

test('rewards can be claimed once, and the reward store takes its price', async () => {
  // The figures fit the sums below: 290 XP and two gains of 10 make 310, and 60 perq has to cover
  // the games and one offer.
  const me = createUserClient('9833333333', {
    teamName: 'DailyDev',
    xp: 290,
    balance: { perq: 60 },
  });
  const tasks = async () => (await me.get('/social/profile')).tasks;
  expect((await me.post('/social/claimxp', { task_id: 2 })).status).toBe(409);

  expect(await me.get('/social/game-data')).toMatchObject({
    enable_checkin: true,
    checkins_completed: 0,
  });
  // `repeat` tells a further try from the first game of the day. It must agree with what was
  // played: a repeat without a first game is refused, and so is a second first game.
  const play = (score: number, repeat: boolean) =>
    me.post('/social/daily-checkin-game', { score, repeat });
  expect((await play(7, true)).status).toBe(409);
  expect((await play(7, false)).body).toMatchObject({
    scores: { latest: 7 },
    claimed_reward: { reward_type: 'xp', xp_earned: 10 },
    nextTarget: { score: 10, reward_type: 'perq' },
  });
  expect((await play(99, false)).status).toBe(409);
  expect((await play(12, true)).body.claimed_reward).toMatchObject({ perq_earned: 10 });
  // 60 perq, plus 10 earned, minus 1 taken by the games, leaves 69.
  expect(sandbox.world.ledger.balance(me.user.id).perq).toBe(69);

  expect((await me.post('/social/claimxp', { task_id: 2 })).body).toEqual({ xp: 10 });
  expect((await me.post('/social/claimxp', { task_id: 2 })).status).toBe(409);
  expect((await tasks())[1]).toMatchObject({ is_completed: true, xp_claimed: true });
  expect(me.user).toMatchObject({ xp: 310, level: 3 });

  const offers = await me.get('/rewards');
  const buy = (title: string, more = {}) => {
    const { id } = offers.find(({ data }: Body) => data.title === title);
    return me.post('/rewards/purchase-reward', { reward_id: id, ...more });
  };
  expect(await buy('Zorvani Cap')).toMatchObject({
    status: 402,
    body: { err: expect.any(String) },
  });
  expect((await buy('25% off')).status).toBe(200);
  expect(sandbox.world.ledger.balance(me.user.id).perq).toBe(19);
  expect(await me.get('/rewards/redeemed-items')).toMatchObject([{ promo_code: 'SUPER25' }]);
  const codes = await me.get('/promocode');
  expect(codes.find((code: Body) => code.promo_code === 'SUPER25').redemption_count).toBe(6);

  // The bonus for a new level is paid within a minute. The streak continues the next day.
  sandbox.world.advance(minute);
  const { bonus } = sandbox.world.ledger.balance(me.user.id);
  seedUser(sandbox.world, me.user.mobileNumber, { xp: 600 });
  sandbox.world.advance(day);
  expect(sandbox.world.ledger.balance(me.user.id).bonus).toBe(bonus + 5);
  expect(await me.get('/social/game-data')).toMatchObject({
    enable_checkin: true,
    checkins_completed: 1,
  });
  expect((await tasks())[1].is_completed).toBe(false);
  // Sets the streak directly instead of playing 20 days. Even a score of 0 extends it to 21.
  seedUser(sandbox.world, me.user.mobileNumber, { streak: 20 });
  await play(0, false);
  expect((await me.get('/social/game-data')).checkins_completed).toBe(21);
});

test('invalid requests get an error message', async () => {
  const me = asha();
  const match = sandbox.world.matches.matches.at(-2)!.id;
  const requests: ['GET' | 'POST' | 'PUT', string, object?][] = [
    ['POST', '/user/social/friendrequest', { id: me.user.id }],
    ['POST', '/user/social/friendrequest', { id: 'x' }],
    ['POST', '/user/social/friendrequest/unfriend', { id: 987_654 }],
    ['GET', '/user/social/profile/0'],
    ['POST', '/user/social/contact-sync', { contact_list: 'all' }],
    ['POST', '/user/social/chat-notification', { user_ids: [1], chatroom_id: '1_2', message: 'x' }],
    ['POST', '/user/social/league/invite', { user_ids: null, league_id: 1 }],
    ['POST', '/user/social/daily-checkin-game', { score: -1 }],
    ['POST', '/user/season/claim?mission_id=99'],
    ['POST', '/user/rewards/purchase-reward', { reward_id: 1 }],
    ['POST', '/user/share/add-user-card', { user_card_photo: [{}] }],
    ['POST', '/user/article', { matchId: match, link: 'javascript:alert(1)' }],
    ['PUT', '/user/clubs/', { club_id: 1 }],
    ['POST', '/user/clubs', { club_name: 'x' }],
    ['POST', '/user/clubs/kick-player', { club_id: null, member_ids: [] }],
    ['POST', '/chat/graphql', { query: 5.5, variables: 'x' }],
  ];
  for (const [method, url, payload] of requests) {
    const { status, body } = await me.send(method, url, payload);
    if (url === '/chat/graphql') expect(body.errors).toHaveLength(1);
    else {
      // Only a 4xx status will do, so an unhandled exception that ends in a 500 fails the test.
      // The url stands on both sides to name the request.
      expect([url, status >= 400 && status < 500]).toEqual([url, true]);
      expect(body).toMatchObject({ title: expect.any(String), message: expect.any(String) });
    }
  }
});

test('subscribers receive new messages only with a valid token', async () => {
  const [me, friend] = [asha(), sandbox.world.social.rivals.of(asha().user)[0]!];
  const chatId = privateRoomId(me.user, friend);
  // The token goes along with the connection, not with each query. There are no retries, so a
  // refusal reaches the test at once.
  const clientWith = (token: string) =>
    createClient({
      url: `${sandbox.world.url.replace('http', 'ws')}/chat/graphql`,
      webSocketImpl: WebSocket,
      connectionParams: { 'x-access-token': token },
      retryAttempts: 0,
    });
  const query = `subscription MessageSent($chatId: String!) {
    messageSent(chatId: $chatId) { content senderId userDetails { teamName } }
  }`;

  const client = clientWith(sandbox.world.sessions.open(friend.id).accesstoken);
  const messages = client.iterate<Body>({ query, variables: { chatId } });
  const heard = messages.next();
  const message = { chatId, senderId: me.user.id, type: 'text', content: 'Are you there?' };
  // Subscribers get only later messages, so this repeats until one arrives.
  let isHeard = false;
  // A promise cannot be asked whether it is done, so a flag ends the loop. Each awaited request
  // leaves time for the message to arrive.
  void heard.then(() => (isHeard = true));
  while (!isHeard) await me.chat(createMessage, message);
  expect((await heard).value.data.messageSent).toEqual({
    content: 'Are you there?',
    senderId: me.user.id,
    userDetails: [{ teamName: 'AshaXI' }],
  });
  // Closes the socket, which would otherwise stay open after the test.
  await client.dispose();

  const intruder = clientWith('no token').iterate({ query, variables: { chatId } });
  // In graphql-ws, 4403 is the close code for a connection that the server forbids.
  await expect(intruder.next()).rejects.toMatchObject({ code: 4403 });
});
