import { useEffect, useSyncExternalStore } from 'react';

import type { LobbyMatch } from '../../../api/chat/messages';
import { useIsFocused } from '../../../shell/NavigationService';
import type { Draft } from './ComposerState';
import { getChatRoom, type Room, type RoomState } from './Room';

/** Returns a room that receives messages, even if its screen is not focused. */
export function useOpenRoom(chatId: string, userId: number, match?: LobbyMatch): Room {
  const room = getChatRoom(chatId, userId);
  useEffect(() => {
    if (match) room.setMatch(match);
  }, [room, match]);
  useEffect(() => room.open(), [room]);
  return room;
}

/**
 * Like `useOpenRoom`. Messages are marked as read while the screen is focused and the tab selected.
 */
export function useRoom(
  chatId: string,
  userId: number,
  match?: LobbyMatch,
  isTabVisible = true,
): Room {
  const room = useOpenRoom(chatId, userId, match);
  const isVisible = useIsFocused() && isTabVisible;
  useEffect(() => (isVisible ? room.show() : undefined), [room, isVisible]);
  return room;
}

export const useRoomState = (room: Room): RoomState =>
  useSyncExternalStore(room.subscribe, () => room.state);

export const useRoomDraft = (room: Room): Draft =>
  useSyncExternalStore(room.subscribe, () => room.draft);
