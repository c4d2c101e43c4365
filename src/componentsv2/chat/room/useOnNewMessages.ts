import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';

import { throttleWithJitter } from '../../../api/chat/throttleWithJitter';
import { app } from '../../../platform/app';
import { useIsFocused } from '../../../shell/NavigationService';
import type { Room } from './Room';
import { useRoomState } from './useRoom';

/**
 * Whoever writes may have done more: calls back when others have written in a room whose screen is in view,
 * and when a message of the user's was not taken there.
 */
export function useOnNewMessages(room: Room, onNews: () => unknown): void {
  const isFocused = useIsFocused();
  // Not the whole draft: each letter would draw the chat anew.
  const notice = useSyncExternalStore(room.subscribe, () => room.draft.notice);
  const { messages } = useRoomState(room);
  const news = messages?.find(({ senderId }) => senderId !== room.userId)?.id;
  const tell = useEffectEvent(() => {
    if (isFocused && app.getState() === 'active') void onNews();
  });
  const calls = useRef<ReturnType<typeof throttleWithJitter>>(undefined);
  useEffect(() => {
    const all = throttleWithJitter(() => tell());
    calls.current = all;
    return all.stop;
  }, []);
  const known = useRef(news);
  useEffect(() => {
    // The page has just asked when the first messages come.
    if (notice || (known.current && news !== known.current)) calls.current?.call();
    known.current = news;
  }, [notice, news]);
}
