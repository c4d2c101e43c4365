import { useEffect, useSyncExternalStore } from 'react';

import type { LobbyMatch } from '../../../api/chat/messages';
import { useIsFocused } from '../../../shell/NavigationService';
import type { Draft } from './ComposerState';
import { getChatRoom, type Room, type RoomState } from './Room';

/** A room whose messages come, wherever its screen is. */
export function useOpenRoom(chatId: string, userId: number, match?: LobbyMatch): Room {
  const room = getChatRoom(chatId, userId);
  useEffect(() => {
    if (match) room.setMatch(match);
  }, [room, match]);
  useEffect(() => room.open(), [room]);
  return room;
}

/** The same for a chat that is read while its screen has the focus, unless another tab of it is in view. */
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
