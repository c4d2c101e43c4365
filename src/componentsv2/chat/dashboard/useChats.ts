import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { getClubRoom, getUserWithRooms } from '../../../api/chat/rooms';
import { askAgain } from '../../../core/askAgain';
import type { Id } from '../../../core/records/id';
import type { ChatListEntry } from '../../../core/records/social';
import { type RootState, store } from '../../../core/store';
import { countWaiting } from '../../../core/waitingPeople';
import { useScreenFocus } from '../../../shell/NavigationService';
import { useIsConnected } from '../../../ui/useIsConnected';
import { useRenewed } from '../../../ui/useRenewed';
import { storeChatList } from '../list/refreshChatList';
import { clubSummary } from './clubSummary';

const PERIOD = 8000;

interface Answer {
  rooms: readonly ChatListEntry[];
  clubRoom?: ChatListEntry;
}

/** Who waits for the user's answer, whom else they may know, and what their club is up to. */
export async function loadPeople(): Promise<boolean> {
  const club = async () => {
    await actions.userClub();
    const clubId = store.getState().socialReducer.userClub[0]?.id;
    if (clubId !== undefined) await actions.getClubLeagueInvites(clubId);
  };
  const [areRequestsKnown] = await Promise.all([
    actions.getFriendsList(),
    actions.userClubInvites(),
    club(),
    actions.getAllFriendsList({ newUsers: true }),
    actions.getLeagueInvites(),
  ]);
  return areRequestsKnown;
}

/** Keeps the store's chats, the club's news and the tab's number up to date while the screen is in view. */
export function useChats(userId: Id | undefined): void {
  const isFocused = useScreenFocus();
  const isConnected = useIsConnected();
  const {
    pendingFriendRequest,
    getLeagueInvites,
    userClubInvites,
    getClubLeagueInvites,
    userClub,
  } = useSelector((state: RootState) => state.socialReducer);
  const clubId = userClub[0]?.id;
  // Only what has been answered in this visit: other screens have changed more since the last one.
  const answer = useRef<Answer>(undefined);
  const [areAllKnown, setAllKnown] = useState(false);

  const build = useEffectEvent(() => {
    if (userId === undefined || !answer.current) return;
    const { rooms, clubRoom } = answer.current;
    storeChatList(userId, rooms);

    const { socialReducer: social } = store.getState();
    const known = social.getClubChatList;
    const news = clubRoom && clubSummary(clubRoom, userId, social.getClubLeagueInvites, known);
    const isSame = news?.createdAt === known.createdAt && news?.unread === known.unread;
    if (news && !isSame) {
      const { message = '', type = '', createdAt = '', unread = 0 } = news;
      actions.setClubChatList(message, type, createdAt, unread);
    }

    if (!areAllKnown) return;
    const people = countWaiting({
      userId,
      rooms,
      requests: social.pendingFriendRequest,
      leagueInvites: social.getLeagueInvites,
      clubInvites: social.userClubInvites,
    });
    const count = people + (news?.unread ? 1 : 0);
    if (count !== social.unreadChats) actions.unreadChats(count);
  });

  useRenewed('people', async () => {
    const areKnown = await loadPeople();
    if (areKnown) setAllKnown(true);
    return areKnown;
  });
  useEffect(
    () => build(),
    [pendingFriendRequest, getLeagueInvites, userClubInvites, getClubLeagueInvites, areAllKnown],
  );
  useEffect(() => {
    if (!isFocused || !isConnected || userId === undefined) return;
    const ask = async (isWanted: () => boolean) => {
      const [user, clubRoom] = await Promise.all([
        getUserWithRooms(userId),
        clubId === undefined ? undefined : getClubRoom(clubId),
      ]);
      if (isWanted()) {
        answer.current = { rooms: user?.getPrivateRooms ?? [], clubRoom };
        build();
      }
      return true;
    };
    // What is there stays until the next answer.
    const stop = askAgain(ask, { every: PERIOD });
    return () => {
      stop();
      answer.current = undefined;
    };
  }, [isFocused, isConnected, userId, clubId]);
}
