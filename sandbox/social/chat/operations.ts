import { refuse } from '../../http';
import type { User } from '../../users/users';
import type { World } from '../../world';
import { clubRoomId } from '../clubs';
import type { ChatUser, Message, Room } from './chat';
import { isPrivateRoom, isPublicRoom, lobbyRoomId } from './rooms';
import { schema } from './schema';

export interface Caller {
  world: World;
  user: User;
}

const pageSize = 50;
const maxMessageLength = 2000;

const refuseForbidden = (): never => refuse(403, 'Not allowed', 'This is not yours.');
const refuseMissing = (): never => refuse(404, 'Not found', 'There is no such thing.');

/** Refuses requests with another user's id. */
const requireOwnId = ({ user }: Caller, userId: number): void => {
  if (user.id !== userId) refuseForbidden();
};

const isOwnClub = ({ world, user }: Caller, chatId: string): boolean => {
  const club = world.social.clubs.of(user);
  return club !== undefined && clubRoomId(club) === chatId;
};

/** True if the user may read and write in the room, even if it doesn't exist yet. */
const mayEnter = (caller: Caller, chatId: string): boolean =>
  isPublicRoom(chatId) ||
  (isPrivateRoom(chatId) && chatId.split('_').includes(String(caller.user.id))) ||
  isOwnClub(caller, chatId) ||
  (caller.world.social.chat.room(chatId)?.unread.has(caller.user.id) ?? false);

export const requireRoomAccess = (caller: Caller, chatId: string): void => {
  if (!mayEnter(caller, chatId)) refuseForbidden();
};

/** True if the match, league or users in the room's id exist. */
function hasSubject({ matches, users }: World, chatId: string): boolean {
  const [first = 0, second = 0] = chatId.split('_').map(Number);
  if (isPrivateRoom(chatId)) return first < second && [first, second].every((id) => users.get(id));
  if (chatId.endsWith('_league')) return matches.league(second)?.match.id === first;
  return (
    !chatId.endsWith('_match') || matches.matches.some((match) => lobbyRoomId(match) === chatId)
  );
}

/** Adds the user to the room, and creates it if it is new. */
function joinRoom(caller: Caller, chatId: string): Room {
  requireRoomAccess(caller, chatId);
  if (!hasSubject(caller.world, chatId)) refuseMissing();
  const room = caller.world.social.chat.openRoom(chatId);
  room.join(...(isPrivateRoom(chatId) ? chatId.split('_').map(Number) : [caller.user.id]));
  return room;
}

/** Refuses messages that the user cannot see. */
function messageFor(caller: Caller, id: string): Message {
  const message = caller.world.social.chat.message(id);
  return message && mayEnter(caller, message.room.chatId) ? message : refuseMissing();
}

// Objects of the schema's types. Fields can be functions of their arguments and the caller.

const usersWith = ({ world }: Caller, ids: readonly number[]) =>
  ids.flatMap((id) => world.social.chat.user(id) ?? []).map(userView);

/** Users see only their own rooms. */
const ownRooms = (caller: Caller, { userId }: ChatUser): Room[] =>
  userId === caller.user.id ? caller.world.social.chat.roomsOf(userId) : [];

const lastMessageTime = ({ messages }: Room): string => messages.at(-1)?.createdAt ?? '';

const userView = (user: ChatUser) => ({
  ...user,
  chatIdList: (_: unknown, caller: Caller) => ownRooms(caller, user).map(({ chatId }) => chatId),
  getAllRooms: (_: unknown, caller: Caller) => ownRooms(caller, user).map(roomView),
  getPrivateRooms: ({ offset }: { offset?: number | null }, caller: Caller) => {
    const from = Math.max(0, offset ?? 0);
    return ownRooms(caller, user)
      .filter(({ chatId }) => isPrivateRoom(chatId))
      .sort((a, b) => lastMessageTime(b).localeCompare(lastMessageTime(a)))
      .slice(from, from + pageSize)
      .map(roomView);
  },
});

const isOfClub = (chatId: string): boolean => chatId.endsWith('_club');

/**
 * In clubs, the message starts with the sender's name. Challenges are skipped, since the app lists
 * them elsewhere.
 */
function lastMessageOf({ chatId, messages }: Room, caller: Caller) {
  const last = messages.findLast(({ type }) => type !== 'invite');
  const name = last && caller.world.social.chat.user(last.senderId)?.teamName;
  if (!last || !name || !isOfClub(chatId)) return last && messageView(last);
  return { ...messageView(last), content: `${name}: ${String(last.content)}` };
}

const roomView = (room: Room) => ({
  id: room.id,
  chatId: room.chatId,
  participants: [...room.unread].map(([userId, count]) => ({ userId, unread: count })),
  getUserDetails: ({ userId }: { userId?: number | null }, caller: Caller) =>
    usersWith(
      caller,
      [...room.unread.keys()].filter((id) => id !== userId),
    ),
  getAllrecentMessages: (_: unknown, caller: Caller) => lastMessageOf(room, caller),
});

const messageView = (message: Message) => ({
  ...message,
  userDetails: (_: unknown, caller: Caller) => usersWith(caller, [message.senderId]),
  replyMessage: (_: unknown, caller: Caller) => {
    if (!message.replyTo) return undefined;
    const original = message.room.messages.find(({ id }) => id === message.replyTo);
    const sender = original && caller.world.social.chat.user(original.senderId);
    return original && { ...original, teamName: sender?.teamName ?? '' };
  },
});

// Operations

export const queries = {
  getUser: ({ userId }: { userId: number }, caller: Caller) => usersWith(caller, [userId]),

  getRoom({ chatId }: { chatId: string }, caller: Caller) {
    const room = caller.world.social.chat.room(chatId);
    return room && mayEnter(caller, chatId) ? [roomView(room)] : [];
  },

  getMessages(
    { chatId, offset, userId }: { chatId: string; offset: number; userId: number },
    caller: Caller,
  ) {
    requireOwnId(caller, userId);
    requireRoomAccess(caller, chatId);
    return (caller.world.social.chat.room(chatId)?.page(offset, pageSize) ?? []).map(messageView);
  },

  getAllMessageReactions: ({ messageId }: { messageId: string }, caller: Caller) =>
    messageFor(caller, messageId).reactions.map(({ reactionId, userId }) => ({
      reactionId,
      userDetails: usersWith(caller, [userId]),
    })),

  /** Returns the latest pinned message with those before and after it. */
  getPinnedMessage({ chatId }: { chatId: string }, caller: Caller) {
    requireRoomAccess(caller, chatId);
    const room = caller.world.social.chat.room(chatId);
    if (!room) return null;
    const position = room.messages.toReversed().findIndex(({ pinComment }) => pinComment);
    if (position < 0) return null;
    const from = Math.max(0, position - 20);
    return { position, message: room.page(from, position + 20 - from).map(messageView) };
  },

  getResetChat({ chatId, userId }: { chatId: string; userId: number }, caller: Caller) {
    requireOwnId(caller, userId);
    const room = caller.world.social.chat.room(chatId);
    if (!room?.unread.has(userId)) return false;
    room.unread.set(userId, 0);
    return true;
  },
};

type ClubOperation = { id: string; userId: number; clubId: string };

/** Returns the club of a room. Refuses users who are not members. */
function clubWith({ world }: Caller, { userId, clubId }: ClubOperation) {
  const club = world.social.clubs.all().find((other) => clubRoomId(other) === clubId);
  return club?.members.some(({ id }) => id === userId) ? club : refuseForbidden();
}

export const mutations = {
  /** Apps also create the users that they want to write to. */
  createUser(known: Omit<ChatUser, 'id' | 'isAdmin'>, { world }: Caller) {
    if (!world.users.get(known.userId)) refuseMissing();
    const { chat } = world.social;
    return userView(chat.user(known.userId) ?? chat.addUser(known));
  },

  updateUser(
    {
      id,
      xp,
      profilePicture,
      lastActive,
    }: Pick<ChatUser, 'id' | 'xp' | 'profilePicture'> & { lastActive?: string | null },
    { world, user }: Caller,
  ) {
    const known = world.social.chat.user(user.id);
    if (known?.id !== id) return refuseForbidden();
    Object.assign(known, { xp, profilePicture, lastActive: lastActive ?? known.lastActive });
    return userView(known);
  },

  createMessage(
    {
      chatId,
      senderId,
      type,
      content,
      replyTo,
      pinComment,
    }: {
      chatId: string;
      senderId: number;
      type: string;
      content: string;
      replyTo?: string | null;
      pinComment?: boolean | null;
    },
    caller: Caller,
  ) {
    requireOwnId(caller, senderId);
    if (type !== 'text' && type !== 'gif') refuse(400, 'Message', 'Send a text or a GIF.');
    if (!content.trim() || content.length > maxMessageLength) {
      refuse(400, 'Message', 'A message has some text, but not that much.');
    }
    const isAdmin = caller.world.social.chat.user(senderId)?.isAdmin ?? false;
    if (pinComment && !isAdmin) refuseForbidden();
    const room = joinRoom(caller, chatId);
    return messageView(
      room.add({
        senderId,
        type,
        content,
        replyTo: replyTo || null,
        pinComment: pinComment === true,
      }),
    );
  },

  deleteMessage({ messageId, userId }: { messageId: string; userId: number }, caller: Caller) {
    requireOwnId(caller, userId);
    const message = messageFor(caller, messageId);
    if (message.senderId !== userId) return refuseForbidden();
    message.room.remove(message);
    return true;
  },

  /** Replaces the user's earlier reaction. */
  sendReaction(
    { id, userId, reactionId }: { id: string; userId: number; reactionId: number },
    caller: Caller,
  ) {
    requireOwnId(caller, userId);
    const message = messageFor(caller, id);
    const others = message.reactions.filter((reaction) => reaction.userId !== userId);
    message.reactions = [...others, { userId, reactionId }];
    return messageView(message);
  },

  deleteReaction({ messageId, userId }: { messageId: string; userId: number }, caller: Caller) {
    requireOwnId(caller, userId);
    const message = messageFor(caller, messageId);
    message.reactions = message.reactions.filter((reaction) => reaction.userId !== userId);
    return true;
  },

  createClub(operation: ClubOperation, caller: Caller) {
    requireOwnId(caller, operation.userId);
    clubWith(caller, operation);
    const room = caller.world.social.chat.openRoom(operation.clubId);
    room.join(operation.userId);
    return roomView(room);
  },

  /** Members add themselves, or are added by the captain. */
  addUserToClub(operation: ClubOperation, caller: Caller) {
    const club = clubWith(caller, operation);
    if (club.captain !== caller.user) requireOwnId(caller, operation.userId);
    const room = caller.world.social.chat.openRoom(operation.clubId);
    room.join(operation.userId);
    return roomView(room);
  },

  removeUserFromClub({ userId, clubId }: ClubOperation, caller: Caller) {
    requireOwnId(caller, userId);
    const room = caller.world.social.chat.room(clubId);
    if (!room || !isOfClub(clubId)) return refuseMissing();
    room.unread.delete(userId);
    return roomView(room);
  },

  addInGroup({ userId, chatId }: { userId: number; chatId: string }, caller: Caller) {
    requireOwnId(caller, userId);
    return isPublicRoom(chatId) ? roomView(joinRoom(caller, chatId)) : refuseForbidden();
  },
};

// `on` delivers each event as a list of its arguments: here, one message.
schema.getSubscriptionType()!.getFields().messageSent!.resolve = ([message]: [Message]) =>
  messageView(message);
