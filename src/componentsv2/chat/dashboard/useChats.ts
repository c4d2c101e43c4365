import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { getClubRoom, getUserWithRooms } from '../../../api/chat/rooms';
import type { Id } from '../../../core/records/id';
import type { ChatListEntry } from '../../../core/records/social';
import { retryWithBackoff } from '../../../core/retryWithBackoff';
import { type RootState, store } from '../../../core/store';
import { countUnreadChats } from '../../../core/unreadChats';
import { useIsFocused } from '../../../shell/NavigationService';
import { useIsConnected } from '../../../ui/useIsConnected';
import { POLL_INTERVAL, useLoad } from '../../../ui/useLoad';
import { storeChatList } from '../list/refreshChatList';
import { clubSummary } from './clubSummary';

const PERIOD = 8000;

interface Answer {
  rooms: readonly ChatListEntry[];
  clubRoom?: ChatListEntry;
}

/** The user's club, and what its members are invited to. */
async function loadClub(): Promise<boolean> {
  const isKnown = await actions.userClub();
  const clubId = store.getState().socialReducer.userClub[0]?.id;
  return isKnown && (clubId === undefined || actions.getClubLeagueInvites(clubId));
}

/**
 * Keeps the store's chats, the club's news and the tab's number up to date while the screen is in view.
 * Answers how to load anew what has not come by itself.
 */
export function useChats(userId: Id | undefined): () => Promise<unknown> {
  const isFocused = useIsFocused();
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
  const response = useRef<Answer>(undefined);

  /** Who waits for the user's answer. */
  const waiting = [
    () => actions.getFriendsList(),
    () => actions.getLeagueInvites(),
    () => actions.userClubInvites(),
  ];
  const { data: areAllLoaded } = useLoad(waiting, { refetchInterval: POLL_INTERVAL });
  useLoad(loadClub, { refetchInterval: POLL_INTERVAL });
  /** Whom else he may know. */
  const loadOthers = () => actions.getAllFriendsList({ newUsers: true });
  useLoad(loadOthers);

  const build = useEffectEvent(() => {
    if (userId === undefined || !response.current) return;
    const { rooms, clubRoom } = response.current;
    storeChatList(userId, rooms);

    const { socialReducer: social } = store.getState();
    const known = social.getClubChatList;
    const news = clubRoom && clubSummary(clubRoom, userId, social.getClubLeagueInvites, known);
    const isSame = news?.createdAt === known.createdAt && news?.unread === known.unread;
    if (news && !isSame) {
      const { message = '', type = '', createdAt = '', unread = 0 } = news;
      actions.setClubChatList(message, type, createdAt, unread);
    }

    if (!areAllLoaded) return;
    const people = countUnreadChats({
      userId,
      rooms,
      requests: social.pendingFriendRequest,
      leagueInvites: social.getLeagueInvites,
      clubInvites: social.userClubInvites,
    });
    const count = people + (news?.unread ? 1 : 0);
    if (count !== social.unreadChats) actions.unreadChats(count);
  });

  useEffect(
    () => build(),
    [pendingFriendRequest, getLeagueInvites, userClubInvites, getClubLeagueInvites, areAllLoaded],
  );
  useEffect(() => {
    if (!isFocused || !isConnected || userId === undefined) return;
    const ask = async (isWanted: () => boolean) => {
      const [user, clubRoom] = await Promise.all([
        getUserWithRooms(userId),
        clubId === undefined ? undefined : getClubRoom(clubId),
      ]);
      if (isWanted()) {
        response.current = { rooms: user?.getPrivateRooms ?? [], clubRoom };
        build();
      }
      return true;
    };
    // What is there stays until the next answer.
    const stop = retryWithBackoff(ask, { every: PERIOD });
    return () => {
      stop();
      response.current = undefined;
    };
  }, [isFocused, isConnected, userId, clubId]);

  return () => Promise.all([...waiting, loadClub, loadOthers].map((load) => load()));
}
