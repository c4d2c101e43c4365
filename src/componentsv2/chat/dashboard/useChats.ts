import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { getClubRoom, getUserWithRooms } from '../../../api/chat/rooms';
import { retryWithBackoff } from '../../../core/async/retryWithBackoff';
import type { Id } from '../../../core/records/id';
import type { ChatListEntry } from '../../../core/records/social';
import { type RootState, store } from '../../../core/store';
import { countUnreadChats } from '../../../core/unreadChats';
import { useIsFocused } from '../../../shell/NavigationService';
import { useIsConnected } from '../../../ui/hooks/useIsConnected';
import { POLL_INTERVAL, useLoad } from '../../../ui/hooks/useLoad';
import { storeChatList } from '../list/refreshChatList';
import { summarizeClubChat } from './summarizeClubChat';

const REFRESH_INTERVAL = 8000;

interface RoomsResponse {
  rooms: readonly ChatListEntry[];
  clubRoom?: ChatListEntry;
}

async function loadClub(): Promise<boolean> {
  const isLoaded = await actions.userClub();
  const clubId = store.getState().socialReducer.userClub[0]?.id;
  return isLoaded && (clubId === undefined || actions.getClubLeagueInvites(clubId));
}

/**
 * Updates the chat list, the club's summary and the number of unread chats while the screen is
 * focused. Returns a function that reloads everything else.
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
  // Only from this visit: other screens may have changed the chats since the last one.
  const response = useRef<RoomsResponse>(undefined);

  const inviteLoaders = [
    () => actions.getFriendsList(),
    () => actions.getLeagueInvites(),
    () => actions.userClubInvites(),
  ];
  const { data: areAllLoaded } = useLoad(inviteLoaders, { refetchInterval: POLL_INTERVAL });
  useLoad(loadClub, { refetchInterval: POLL_INTERVAL });
  const loadNewUsers = () => actions.getAllFriendsList({ newUsers: true });
  useLoad(loadNewUsers);

  const updateStore = useEffectEvent(() => {
    if (userId === undefined || !response.current) return;
    const { rooms, clubRoom } = response.current;
    storeChatList(userId, rooms);

    const { socialReducer: social } = store.getState();
    const previous = social.getClubChatList;
    const summary =
      clubRoom && summarizeClubChat(clubRoom, userId, social.getClubLeagueInvites, previous);
    const isSame = summary?.createdAt === previous.createdAt && summary?.unread === previous.unread;
    if (summary && !isSame) {
      const { message = '', type = '', createdAt = '', unread = 0 } = summary;
      actions.setClubChatList(message, type, createdAt, unread);
    }

    if (!areAllLoaded) return;
    const unreadChats = countUnreadChats({
      userId,
      rooms,
      requests: social.pendingFriendRequest,
      leagueInvites: social.getLeagueInvites,
      clubInvites: social.userClubInvites,
    });
    const count = unreadChats + (summary?.unread ? 1 : 0);
    if (count !== social.unreadChats) actions.unreadChats(count);
  });

  useEffect(
    () => updateStore(),
    [pendingFriendRequest, getLeagueInvites, userClubInvites, getClubLeagueInvites, areAllLoaded],
  );
  useEffect(() => {
    if (!isFocused || !isConnected || userId === undefined) return;
    const loadRooms = async (isCurrent: () => boolean) => {
      const [user, clubRoom] = await Promise.all([
        getUserWithRooms(userId),
        clubId === undefined ? undefined : getClubRoom(clubId),
      ]);
      if (isCurrent()) {
        response.current = { rooms: user?.getPrivateRooms ?? [], clubRoom };
        updateStore();
      }
      return true;
    };
    const stop = retryWithBackoff(loadRooms, { every: REFRESH_INTERVAL });
    return () => {
      stop();
      response.current = undefined;
    };
  }, [isFocused, isConnected, userId, clubId]);

  return () => Promise.all([...inviteLoaders, loadClub, loadNewUsers].map((load) => load()));
}
