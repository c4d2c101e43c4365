/*
 * Fills the social part of a new world with a past: chat users, rivals, clubs, challenges,
 * lobbies, purchases and articles. One context object, built once, carries the world, the random
 * source, the start time and the users through a fixed series of steps. The order matters: people
 * enter the chat before the lobbies look up their admin there, and clubs exist before a challenge
 * is posted in the main user's club room. The steps share one random source, so an additional draw
 * in one of them shifts the values of those that follow.
 */
import { getArticleUrl } from '../pages/urls';
import { pick, randomInt, shuffled, type Random } from '../random';
import { day, hour, minute } from '../time';
import { testUserNumber } from '../users/people';
import type { User } from '../users/users';
import { changeGlimmo } from '../wallet/bonuses';
import type { World } from '../world';
import type { Room } from './chat/chat';
import { gifOf } from './chat/gifs';
import { lobbyRoomId, privateRoomId } from './chat/rooms';
import { clubRoomId, maxMembers } from './clubs';
import { isActiveUser } from './people';
import {
  clubMessages,
  keyPlayers,
  lobbyMessages,
  rivalMessages,
  sampleArticles,
  sampleClubs as clubPlans,
} from './sampleMessages';

/** Has no club, no rivals and no chats. */
const newcomer = '9000000002';
/** Can pin messages in lobbies, and has more rivals than some screens show. */
const lobbyAdmin = '9100000000';

interface SeedContext {
  world: World;
  social: World['social'];
  random: Random;
  /**
   * The start of the world in ms, not the clock of the machine. The seeded times count from here.
   */
  now: number;
  /** The main test user. */
  me: User;
  /**
   * Stays out of the crowd, because this number starts with 90 and the crowd takes numbers with
   * 91.
   */
  newUser: User;
  friends: readonly User[];
  others: readonly User[];
}

const time = (at: number): string => new Date(at).toISOString();

/** Creates rivals, clubs, chats and challenges from before the start of the world. */
export function seedSocial(world: World, social: World['social']): void {
  const random = world.random('society');
  // Shuffling first makes the cut at 14 a random one. The lobby admin's number starts with 91 too,
  // so the admin can land in either part, and later steps filter for that.
  const crowd = shuffled(
    random,
    world.users.all().filter((user) => isActiveUser(user) && user.mobileNumber.startsWith('91')),
  );
  const context: SeedContext = {
    world,
    social,
    random,
    now: world.startsAt,
    me: world.users.withNumber(testUserNumber)!,
    newUser: world.users.withNumber(newcomer)!,
    friends: crowd.slice(0, 14),
    others: crowd.slice(14),
  };
  addChatUsers(context);
  seedRivals(context);
  seedClubs(context);
  seedChallenges(context);
  seedLobbies(context);
  seedPurchasesAndArticles(context);
  social.checkins.streaks.set(context.me, {
    days: 6,
    lastPlayedAt: context.now - day,
    latest: 12,
    highest: 41,
    earned: { duck: 0, xp: 90, perq: 250, cash: 0 },
  });
}

/**
 * Makes active users known to the chat, which files the level under `xp`. Cubing the draw for
 * `lastActive` favours recent times: 0.5 gives 0.125 of three days, so nine hours ago.
 */
function addChatUsers({ world, social, random, now, newUser }: SeedContext): void {
  for (const user of world.users.all().filter(isActiveUser)) {
    social.xpLastWeek.set(user, Math.max(0, user.xp - randomInt(random, 0, 250)));
    if (user === newUser) continue;
    social.chat.addUser({
      userId: user.id,
      teamName: user.teamName,
      xp: user.level,
      profilePicture: user.photo,
      lastActive: time(now - random() ** 3 * 3 * day),
    });
  }
}

interface Conversation {
  /**
   * Two speakers take turns, and the second one writes last. More speakers write in random order.
   */
  speakers: readonly User[];
  lines: readonly string[];
  count: number;
  /** In ms. `endedAgo` is the time since the last message, `gap` the time between two messages. */
  endedAgo: number;
  gap: number;
}

/**
 * Writes messages from the oldest to the newest and returns the room. Nobody joins it here, so
 * callers do that themselves.
 */
function addConversation({ social, random, now }: SeedContext, roomId: string, plan: Conversation) {
  const { speakers, lines, count, endedAgo, gap } = plan;
  const room = social.chat.openRoom(roomId);
  const first = randomInt(random, 0, lines.length - 1);
  // Counts down, so `left - 1` is the number of messages still to follow. With a count of 3 and a
  // gap of 4 minutes they lie 8, 4 and 0 minutes before the end.
  for (let left = count; left > 0; left--) {
    // The last message has `left` 1 and so belongs to the second of two speakers. A single speaker
    // goes through `pick` as well.
    const speaker = speakers.length === 2 ? speakers[left % 2]! : pick(random, speakers);
    room.add({
      senderId: speaker.id,
      type: 'text',
      content: lines[(first + count - left) % lines.length]!,
      createdAt: time(now - endedAgo - (left - 1) * gap),
    });
  }
  return room;
}

/** Gives all users rivals. The main test user also has chats and open requests. */
function seedRivals(context: SeedContext): void {
  const { world, social, random, now, me, newUser, friends, others } = context;
  const { rivals, notifications } = social;
  const crowd = [...friends, ...others];
  crowd.forEach((user, index) => {
    // Ties each user to the next, the one after and one further on, wrapping at the end: in a
    // crowd of 100, index 99 meets 0 and 1. The crowd needs more than 40 users, or a step could
    // lead back to the user.
    for (const step of [1, 2, randomInt(random, 3, 40)]) {
      const other = crowd[(index + step) % crowd.length]!;
      rivals.setRelation(user, other, 'Accepted', now - randomInt(random, 1, 90) * day);
    }
  });
  const admin = world.users.withNumber(lobbyAdmin)!;
  for (const user of others.filter((other) => other !== admin).slice(0, 200)) {
    rivals.setRelation(admin, user, 'Accepted', now - randomInt(random, 1, 90) * day);
  }
  for (const friend of friends) {
    rivals.setRelation(friend, me, 'Accepted', now - randomInt(random, 1, 90) * day);
  }
  const [asked, ...strangers] = others.slice(0, 5) as [User, ...User[]];
  rivals.setRelation(me, asked, 'Pending', now - 2 * day);
  // `pop` has to come before the loop: it takes one of the four strangers for the new user and
  // leaves three to ask the main user.
  rivals.setRelation(strangers.pop()!, newUser, 'Pending', now - hour);
  strangers.forEach((stranger, index) => {
    rivals.setRelation(stranger, me, 'Pending', now - (1 + index * 5) * hour);
    notifications.add(me, {
      title: 'Rival request',
      message: `${stranger.teamName} wants to be your rival!`,
      image: stranger.photo,
    });
  });

  // The first chat has several pages, and two chats have unread messages.
  friends.slice(0, 7).forEach((friend, index) => {
    // In the chats at index 2 and 5 the main user writes last, in the others the friend. The 61
    // messages of the first grow to 64 with the three added below. Squaring spreads the ends: 20,
    // 80 and 180 minutes ago, up to 980 for the seventh chat.
    const room = addConversation(context, privateRoomId(me, friend), {
      speakers: index % 3 === 2 ? [friend, me] : [me, friend],
      lines: rivalMessages,
      count: index === 0 ? 61 : randomInt(random, 3, 14),
      endedAgo: (index + 1) ** 2 * 20 * minute,
      gap: 4 * minute,
    });
    room.join(me.id, friend.id);
    if (index === 0) addGifsAndReactions(context, room, friend);
    if (index === 1) room.unread.set(me.id, 1);
    if (index === 3) room.unread.set(me.id, 2);
  });
}

/** Adds GIFs, replies and many reactions to the end of a chat. */
function addGifsAndReactions(
  { world, me, friends, others }: SeedContext,
  room: Room,
  friend: User,
): void {
  const last = room.messages.at(-1)!;
  const after = (seconds: number) => time(Date.parse(last.createdAt) + seconds * 1000);
  const response = { type: 'text', content: 'Ha! Mine took four wickets.', replyTo: last.id };
  room.add({ ...response, senderId: me.id, createdAt: after(20) });
  const gif = { type: 'gif', content: gifOf(world, 'Howzat!') };
  const sent = room.add({ ...gif, senderId: me.id, createdAt: after(40) });
  const back = { type: 'gif', content: gifOf(world, 'Oh no'), replyTo: sent.id };
  room.add({ ...back, senderId: friend.id, createdAt: after(60) });
  // `friend` is the first of `friends`, so `slice(1)` keeps them from reacting twice. Twelve fans
  // go through the six reactions two times, which gives reaction 1 six times and 2, 3 and 4 twice
  // each.
  const fans = [friend, ...friends.slice(1), ...others].slice(0, 12);
  last.reactions = fans.map(({ id }, index) => ({
    userId: id,
    reactionId: [1, 1, 2, 1, 4, 3][index % 6]!,
  }));
  sent.reactions = [{ userId: friend.id, reactionId: 2 }];
}

/**
 * The main test user leads the first club, whose members are in the voice room. The lobby admin
 * leads the second one. Another club is dissolved.
 */
function seedClubs(context: SeedContext): void {
  const { world, social, random, now, me, newUser, friends } = context;
  const { clubs } = social;
  const popular = world.users.withNumber(lobbyAdmin)!;
  // A separate array, so `splice` can take people out of it without changing `context.others`.
  // Whoever is taken is gone for later clubs, which keeps a user from joining two.
  const free = context.others.filter((user) => user !== popular);
  const mates = friends.filter((user) => user !== popular);
  for (const [index, [name, description]] of clubPlans.entries()) {
    const [fewest, most] = index < 10 ? [4, 14] : [1, 5];
    const size = index === 3 ? maxMembers : randomInt(random, fewest, most);
    const members = index === 0 ? [me, ...mates.slice(0, 8)] : free.splice(0, size);
    if (index === 1) members[0] = popular;
    const picture = world.file(`clubs/${name}.png`);
    const needsApproval = index % 2 === 0;
    const club = clubs.create(members[0]!, {
      name,
      description,
      picture,
      needsApproval,
    });
    for (const member of members.slice(1)) clubs.addMember(club, member);
    const room = addConversation(context, clubRoomId(club), {
      speakers: members,
      lines: clubMessages,
      count: randomInt(random, 4, 30),
      endedAgo: (index + 1) * 35 * minute,
      gap: 9 * minute,
    });
    room.join(...members.map(({ id }) => id));
  }
  // Relies on `all` listing clubs in the order of creation, with the main user's first.
  const [own, second, third] = clubs.all();
  const [by, muted, ...rest] = own!.members.slice(1, 5) as [User, User];
  own!.voiceRoom = { by, users: new Set([by, muted, ...rest]), muted: new Set([muted]) };
  const gone = { name: 'Yesterday', description: 'It was nice', picture: '', needsApproval: false };
  // Arguments are evaluated from left to right, so `free[2]` is read before `splice` removes that
  // person with up to five more. The first two stay for the requests below.
  clubs.dissolve(clubs.create(free[2]!, gone), free.splice(2, 6));
  social.chat.room(clubRoomId(own!))!.unread.set(me.id, 2);
  for (const user of free.slice(0, 2)) own!.requests.add(user);
  second!.invited.set(newUser, now - 3 * hour);
  third!.invited.set(newUser, now - 5 * hour);
}

/** Creates a decided challenge, an open one, and one for the whole club. */
function seedChallenges({ world, social, now, me, friends }: SeedContext): void {
  const { challenges, rivals, clubs, chat } = social;
  const megaLeagueOf = (match: (typeof matches)[number] | undefined) =>
    match?.leagues.find(({ record }) => record.winning_amount_splitup.is_mega_league);
  const { matches } = world.matches;

  const decided = megaLeagueOf(
    matches.findLast(({ record, joined }) => record.match_status === 'completed' && joined.has(me)),
  );
  const opponent = decided?.entries.find(({ user }) => user !== me)?.user;
  if (decided && opponent) {
    // The opponent can be anyone in the league, so the tie comes first and the challenge then goes
    // between rivals.
    rivals.setRelation(opponent, me, 'Accepted', now - 20 * day);
    challenges.send(opponent, [me], decided, decided.match.startsAt - 2 * hour);
  }

  // Checks for a mega league inside the search, so a match without one is passed over instead of
  // ending the search.
  const open = megaLeagueOf(
    matches.find((match) => match.isUpcoming && !match.joined.has(me) && megaLeagueOf(match)),
  );
  if (!open) return;
  challenges.send(friends[2]!, [me], open, now - 10 * minute);
  const [by, roomId, at] = [friends[1]!, clubRoomId(clubs.of(me)!), now - 30 * minute];
  // Returns the text of the invitation, which the next line posts. At 30 minutes ago it follows
  // the last club message, 35 minutes ago.
  const content = challenges.createForRoom(by, roomId, open, at);
  chat.openRoom(roomId).add({ senderId: by.id, type: 'invite', content, createdAt: time(at) });
}

/** Fills the lobbies of live and upcoming matches with messages and articles. */
function seedLobbies(context: SeedContext): void {
  const { world, social, random, now, me, others } = context;
  const admin = world.users.withNumber(lobbyAdmin)!;
  social.chat.user(admin.id)!.isAdmin = true;
  for (const match of world.matches.matches) {
    // Keeps matches that start between an hour ago and eight hours from now.
    if (match.startsAt > now + 8 * hour || match.startsAt < now - hour) continue;
    const { t1_short_name: a = '', t2_short_name: b = '' } = match.record;
    // The main user stays out of the list and so writes nothing here. Someone else must have
    // joined, since speakers are drawn from it.
    const people = [...match.joined.keys()].filter((user) => user !== me);
    const room = addConversation(context, lobbyRoomId(match), {
      speakers: people,
      lines: lobbyMessages.map((line) =>
        line.replace('{a}', a).replace('{b}', b).replace('{men}', keyPlayers[match.sport]),
      ),
      count: randomInt(random, 15, 70),
      endedAgo: 2 * minute,
      gap: 25_000,
    });
    room.join(...people.map(({ id }) => id));
    room.add({
      senderId: admin.id,
      type: 'text',
      content: 'Be fair to each other, and have a great match!',
      createdAt: time(now - 10 * minute),
      pinComment: true,
    });
    social.lobbies.postIntroduction(match, now);
    const mega = match.leagues.find(({ record }) => record.winning_amount_splitup.is_mega_league);
    if (mega && match.isUpcoming) {
      for (const by of people.slice(0, 3)) {
        const at = now - 3 * minute;
        const content = social.challenges.createForRoom(by, room.chatId, mega, at);
        // The challenge already exists at this point, so the second and third person have one
        // without a message in the chat.
        if (by !== people[0]) continue;
        room.add({ senderId: by.id, type: 'invite', content, createdAt: time(at) });
      }
    }
    for (const [domain, name] of sampleArticles.slice(randomInt(random, 0, 2))) {
      const link = getArticleUrl(world, domain, name);
      const isFound = random() < 0.3;
      const earlierViews = randomInt(random, 0, 40) ** 2;
      social.articles.publish({ match, by: pick(random, others), link, isFound, earlierViews });
    }
  }
}

/** Gives the main test user purchases and shared articles. */
function seedPurchasesAndArticles({ world, social, now, me }: SeedContext): void {
  const home = {
    contact_person_name: 'Asha Kulkarni',
    street: '14, Lake View Road',
    state: 'KA',
    city: 'Mysuru',
    pincode: '570001',
    landmark: '',
    mobile_number: '9812345670',
  };
  // Titles must match those in the store exactly, as the lookup below has no fallback. The numbers
  // are ms before the start.
  const bought = [
    ['50% off', 24 * day],
    ['Wireless Earphones', 20 * day],
    ['Zorvani Cap', 2 * day - hour],
    ['25% off', 15 * hour],
  ] as const;
  for (const [title, ago] of bought) {
    const offer = social.store.offers.find(({ data }) => data?.title === title)!;
    const address = offer.reward_type === 'promo_code' ? undefined : home;
    // Credits the exact price an hour before the purchase, so the purchase need not draw on the
    // user's earlier balance.
    changeGlimmo(world, me, offer.reward_cost, 'Share and earn', now - ago - hour);
    social.store.redeem(me, offer, address, now - ago);
  }
  for (const match of world.matches.matches.filter(({ isUpcoming }) => isUpcoming)) {
    const link = (name: string) => getArticleUrl(world, 'ashaplays.example', name);
    const shared = { match, by: me, isOwn: true };
    const captains = link('five-captains-who-beat-the-field');
    social.articles.publish({ ...shared, link: captains, earlierViews: 1204 });
    social.articles.publish({ ...shared, link: link('my-ten-favourite-sixes') }, 'Rejected');
    social.articles.share({ ...shared, link: link('will-it-rain-tonight') });
  }
}
