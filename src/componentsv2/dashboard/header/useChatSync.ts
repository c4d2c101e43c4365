import { useEffect, useEffectEvent, useRef } from 'react';

import { actions } from '../../../api';
import { createChatUser, updateChatUser } from '../../../api/chat/mutations';
import type { UserWithRooms } from '../../../api/chat/rooms';
import type { Id } from '../../../core/records/id';
import { retryWithBackoff } from '../../../core/retryWithBackoff';
import { serverTime } from '../../../core/serverTime';
import { storeData } from '../../../core/storage';
import { store } from '../../../core/store';
import { countUnreadChats } from '../../../core/unreadChats';
import { chatProfileUpdate, initialChatProfile } from './chatProfile';

/** The chats' number can wait until the page stands. */
const MATCHES_FIRST = 800;

/** Brings the chat client along, so it is loaded when the rest of the dashboard is there. */
const load = () => import('../../../api/chat/rooms');

/** What the chat knows of the user: a list of one or none, or nothing where it did not answer. */
interface UserAnswer {
  getUser?: UserWithRooms[];
}

async function askChatUser(userId: Id): Promise<UserAnswer | undefined> {
  try {
    const user = await (await load()).getUserWithRooms(userId);
    return { getUser: user ? [user] : [] };
  } catch {
    return undefined;
  }
}

/** What a creator calls back with, in a record of its own; nothing when it fails. */
async function answerOf<Answer>(
  ask: (onResponse: (response: Answer) => void) => Promise<unknown>,
): Promise<{ answer: Answer } | undefined> {
  let answered: { answer: Answer } | undefined;
  await ask((response) => {
    answered = { answer: response };
  });
  return answered;
}

/** Counts who waits for the user in the chats, unless an answer is missing: then the old number stays. */
async function countUnread(userId: Id, held: UserAnswer): Promise<void> {
  const [requests, leagueInvites, clubInvites, club] = await Promise.all([
    answerOf(actions.getFriendsList),
    answerOf(actions.getLeagueInvites),
    answerOf(actions.userClubInvites),
    answerOf(actions.userClub),
  ]);
  if (!requests || !leagueInvites || !clubInvites || !club) return;
  const clubId = club.answer?.id;
  const clubRoom =
    clubId === undefined
      ? undefined
      : await (await load()).getClubRoom(clubId).catch(() => undefined);
  const count = countUnreadChats({
    userId,
    rooms: held.getUser?.[0]?.getPrivateRooms ?? [],
    requests: requests.answer,
    leagueInvites: leagueInvites.answer,
    clubInvites: clubInvites.answer,
    club: club.answer,
    clubRoom,
  });
  actions.unreadChats(count);
}

/** Keeps the chat server's record of the user in step with the profile, and the chat tab's number. */
async function syncChatUnreadCount(held: UserAnswer, isFresh: boolean): Promise<void> {
  const { userReducer, matchReducer } = store.getState();
  const { userData } = userReducer;
  if (!userData.id) return;

  const chatUser = held.getUser?.[0];
  if (chatUser) {
    actions.chatFriendList(held);
    const face = chatProfileUpdate(chatUser, userData, matchReducer.profileStats, serverTime());
    if (face) updateChatUser(face);
    actions.storeMyGraphqlId(chatUser.id);
    void storeData('MyGraphqlId', chatUser.id);
  } else if (isFresh && held.getUser) {
    createChatUser(initialChatProfile(userData, matchReducer.profileStats, serverTime())).catch(
      () => {},
    );
  }
  await countUnread(userData.id, held);
}

/** Returns what to call when the user returns to the dashboard. */
export function useChatSync(userId: Id | undefined): () => void {
  // Undefined until the first attempt has ended, without `getUser` until one has succeeded.
  const latest = useRef<UserAnswer>(undefined);

  const sync = async (id: Id, isWanted: () => boolean): Promise<boolean> => {
    const response = await askChatUser(id);
    if (!isWanted()) return false;
    const isFirst = !latest.current?.getUser;
    latest.current = response ?? latest.current ?? {};
    await syncChatUnreadCount(latest.current, !!response && isFirst);
    return !!response;
  };
  const start = useEffectEvent((id: Id) =>
    // `refresh` may have loaded the user since the last attempt.
    retryWithBackoff(async (isWanted) => !!latest.current?.getUser || sync(id, isWanted)),
  );

  // Not `useEnsureLoaded`: the chat tab shows the number on other screens, too.
  useEffect(() => {
    if (!userId) return;
    let stop: (() => void) | undefined;
    const timer = setTimeout(() => {
      stop = start(userId);
    }, MATCHES_FIRST);
    return () => {
      clearTimeout(timer);
      stop?.();
      latest.current = undefined;
    };
  }, [userId]);

  const refresh = async () => {
    // The first attempt is still in progress, and its response will be as recent.
    if (!userId || !latest.current) return;
    await sync(userId, () => !!latest.current);
  };
  return () => {
    void actions.saveChatReactions();
    refresh().catch(() => {});
  };
}
