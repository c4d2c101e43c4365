import { useEffect, useSyncExternalStore } from 'react';

import type { LobbyMatch } from '../../api/chat/messages';
import { useScreenFocus } from '../../shell/NavigationService';
import { type Draft, type Room, roomOf, type RoomState } from './room/Room';

/** A room while it is looked at: its messages come, and count as read while its screen has the focus. */
export function useRoom(chatId: string, userId: number, match?: LobbyMatch): Room {
  const room = roomOf(chatId, userId, match);
  useEffect(() => room.open(), [room]);

  const isFocused = useScreenFocus();
  const news = useSyncExternalStore(
    room.subscribe,
    () => room.state.messages?.find(({ senderId }) => senderId !== userId)?.id,
  );
  useEffect(() => {
    if (isFocused) room.markRead();
  }, [room, isFocused, news]);
  return room;
}

export const useRoomState = (room: Room): RoomState =>
  useSyncExternalStore(room.subscribe, () => room.state);

export const useDraft = (room: Room): Draft =>
  useSyncExternalStore(room.subscribe, () => room.draft);
