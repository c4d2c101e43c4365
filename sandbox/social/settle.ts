/*
 * Gives a fresh world its social past in one function that runs from top to bottom. It puts people
 * into the chat, then adds rivals, chats of two, clubs, challenges and lobbies, and ends with the
 * streak of the main user. The blocks share one random source and one shuffled crowd, from which
 * they cut people by position, so the order of the blocks and of the draws decides who ends up
 * where. Chat users must exist before the admin flag is set, and clubs before a challenge is
 * posted to one.
 */
import type { LiveMatch } from '../matches/match';
import { between, pick, shuffled } from '../matches/random';
import { player } from '../users/people';
import type { User } from '../users/users';
import type { World } from '../world';
import type { ChatUser } from './chat/chat';
import { lobbyOf, roomOfTwo } from './chat/rooms';
import { maxMembers, roomOf } from './clubs';
import { day } from './days';
import { isAround } from './people';
import { articleLinks, betweenRivals, clubNames, inClubs, inLobbies } from './smallTalk';
import type { SocialWorld } from './world';

const minute = 60_000;
const hour = 60 * minute;

/** Has neither rivals nor a club nor ever chatted. */
const newcomer = '9000000002';

const known = (
  { id, teamName, level, photo }: User,
  at: number,
): Omit<ChatUser, 'id' | 'isAdmin'> => ({
  userId: id,
  teamName,
  xp: level,
  profilePicture: photo,
  lastActive: new Date(at).toISOString(),
});

/** The people of a fresh world have known each other for a while. */
export function settle(world: World, social: SocialWorld): void {
  const random = world.random('society');
  const { rivals, clubs, chat, challenges, notifications, checkins, articles } = social;
  const now = world.startsAt;
  const everybody = world.users.all().filter(isAround);
  const me = world.users.withNumber(player)!;
  const fresh = world.users.withNumber(newcomer)!;
  const crowd = shuffled(
    random,
    everybody.filter(({ mobileNumber }) => mobileNumber.startsWith('91')),
  );

  for (const user of everybody) {
    social.xpLastWeek.set(user, Math.max(0, user.xp - between(random, 0, 250)));
    // The new user has no chat entry. The cube favours recent activity: a draw of 0.5 gives 0.125
    // of three days, so nine hours ago.
    if (user !== fresh) chat.addUser(known(user, now - random() ** 3 * 3 * day));
  }
  // One of the crowd looks after the lobbies.
  const admin = crowd[0]!;
  chat.user(admin.id)!.isAdmin = true;

  /** Some lines, one after the other; the last so long before now. */
  const talk = (
    roomId: string,
    speakers: readonly User[],
    lines: readonly string[],
    count: number,
    endedAgo: number,
    gap: number,
  ) => {
    const room = chat.open(roomId);
    const from = between(random, 0, lines.length - 1);
    for (let at = 0; at < count; at++) {
      // The last line has `at` equal to `count - 1`, which leaves just `endedAgo`. Three lines
      // with a gap of 4 minutes lie 8, 4 and 0 minutes before that.
      const createdAt = new Date(now - endedAgo - (count - 1 - at) * gap).toISOString();
      // Two speakers alternate from the first one, so with 64 lines the second has the last word.
      const senderId = speakers.length === 2 ? speakers[at % 2]!.id : pick(random, speakers).id;
      room.add({ senderId, type: 'text', content: lines[(from + at) % lines.length]!, createdAt });
    }
    return room;
  };

  // Rivals
  crowd.forEach((user, at) => {
    for (const step of [1, 2, between(random, 3, 40)]) {
      const other = crowd[(at + step) % crowd.length]!;
      // Two steps can hit the same pair, and then the first tie stays: in a crowd of 50, index 0
      // reaches 30 with a step of 30, and index 30 gets back with 20.
      if (!rivals.between(user, other)) {
        rivals.tie(user, other, 'Accepted', now - between(random, 1, 90) * day);
      }
    }
  });
  const friends = crowd.slice(0, 14);
  friends.forEach((friend, at) => rivals.tie(friend, me, 'Accepted', now - (at + 2) * 3 * day));
  // Positions 14 to 18 follow the friends and are used once each in this block, so nobody has two
  // of these requests. The three here are 1, 6 and 11 hours old.
  for (const [at, stranger] of crowd.slice(14, 17).entries()) {
    rivals.tie(stranger, me, 'Pending', now - (at * 5 + 1) * hour);
    notifications.add(me, {
      title: 'Rival request',
      message: `${stranger.teamName} wants to be your rival!`,
      image: stranger.photo,
    });
  }
  rivals.tie(me, crowd[17]!, 'Pending', now - 2 * day);
  rivals.tie(crowd[18]!, fresh, 'Pending', now - hour);

  // Chats of two: the first is long, and two hold something unread
  friends.slice(0, 7).forEach((friend, at) => {
    const count = at === 0 ? 64 : between(random, 2, 14);
    const room = chat.open(roomOfTwo(me, friend));
    room.join(me.id, friend.id);
    talk(
      room.chatId,
      [me, friend],
      betweenRivals,
      count,
      (at + 1) * (at + 1) * 20 * minute,
      4 * minute,
    );
    // Comes after the talk, so these counts are the ones that remain.
    room.unread.set(me.id, at === 1 ? 1 : at === 3 ? 3 : 0);
    room.unread.set(friend.id, 0);
  });

  // Clubs
  let next = 0;
  for (const [at, [name, description]] of clubNames.entries()) {
    const size = at === 3 ? maxMembers : between(random, 4, 14);
    // The old `next` is read before `+=` moves it on, so the cuts do not overlap: with sizes 9 and
    // 5 they are 0 to 8 and 9 to 13.
    const members = crowd.slice(next, (next += size));
    // The main user leads the first club on top of the people drawn; elsewhere the first one drawn
    // leads.
    const captain = at === 0 ? me : members[0]!;
    const picture = world.file(`clubs/${name}.png`);
    const club = clubs.found(captain, { name, description, picture, isGuarded: at % 2 === 0 });
    for (const member of members) if (member !== captain) clubs.admit(club, member);
    const room = chat.open(roomOf(club));
    room.join(...club.members.map(({ id }) => id));
    talk(
      room.chatId,
      club.members,
      inClubs,
      between(random, 4, 30),
      (at + 1) * 35 * minute,
      9 * minute,
    );
    for (const { id } of club.members) room.unread.set(id, id === me.id ? 2 : 0);
  }
  const homeless = crowd.slice(next);
  const [own, second, third] = clubs.all();
  for (const user of homeless.slice(0, 2)) own!.requests.add(user);
  second!.invited.set(fresh, now - 3 * hour);
  third!.invited.set(fresh, now - 5 * hour);

  // Challenges: one is over, one is open
  const lastPlayed = world.matches.matches.findLast(
    ({ record, joined }) => record.match_status === 'completed' && joined.has(me),
  );
  const duel = (match: LiveMatch | undefined) =>
    match?.leagues.find(({ record }) => record.winning_amount_splitup.is_mega_league);
  const played = duel(lastPlayed);
  const opponent = played?.entries.find(({ user }) => user !== me)?.user;
  if (played && opponent) {
    // An existing tie is left as it is.
    if (!rivals.between(opponent, me)) rivals.tie(opponent, me, 'Accepted', now - 20 * day);
    challenges.send(opponent, [me], played, played.match.startsAt - 2 * hour);
  }
  const upcoming = world.matches.matches.filter(
    ({ isUpcoming, leagues }) => isUpcoming && leagues.length,
  );
  // Takes the second upcoming match. With fewer than two, `duel` gets undefined and the challenges
  // are skipped.
  const open = duel(upcoming[1]);
  if (open) {
    challenges.send(friends[2]!, [me], open, now - 10 * minute);
    const roomId = roomOf(own!);
    const at = now - 30 * minute;
    // The text comes back for the message below. Half an hour ago is later than the club's last
    // line, which is 35 minutes old.
    const content = challenges.post(friends[1]!, roomId, open, at);
    chat.open(roomId).add({
      senderId: friends[1]!.id,
      type: 'invite',
      content,
      createdAt: new Date(at).toISOString(),
    });
  }

  // Lobbies
  for (const match of world.matches.matches) {
    if (match.startsAt > now + 8 * hour || match.startsAt < now - hour) continue;
    const { t1_short_name: a = '', t2_short_name: b = '' } = match.record;
    const lines = inLobbies.map((line) => line.replace('{a}', a).replace('{b}', b));
    const people = [...match.joined.keys()].filter((user) => user !== me);
    const room = chat.open(lobbyOf(match));
    room.join(...people.map(({ id }) => id));
    talk(room.chatId, people, lines, between(random, 15, 70), 2 * minute, 25_000);
    room.add({
      senderId: admin.id,
      type: 'text',
      content: 'Be fair to each other, and have a great match!',
      createdAt: new Date(now - 10 * minute).toISOString(),
      pinComment: true,
    });
    for (const link of articleLinks.slice(between(random, 0, 2))) {
      articles.publish(match, pick(random, crowd), link);
    }
  }

  // Nearly a week of daily games
  checkins.streaks.set(me, {
    days: 6,
    lastPlayedAt: now - day,
    latest: 12,
    highest: 41,
    earned: { duck: 0, xp: 90, perq: 250, cash: 0 },
  });
}
