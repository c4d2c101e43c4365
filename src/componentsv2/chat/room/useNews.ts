import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';

import { bunched } from '../../../api/chat/bunched';
import { app } from '../../../platform/app';
import { useScreenFocus } from '../../../shell/NavigationService';
import type { Room } from './Room';
import { useRoomState } from './useRoom';

/**
 * Whoever writes may have done more: calls back when others have written in a room whose screen is in view,
 * and when a message of the user's was not taken there.
 */
export function useNews(room: Room, onNews: () => unknown): void {
  const isFocused = useScreenFocus();
  // Not the whole draft: each letter would draw the chat anew.
  const notice = useSyncExternalStore(room.subscribe, () => room.draft.notice);
  const { messages } = useRoomState(room);
  const news = messages?.find(({ senderId }) => senderId !== room.userId)?.id;
  const tell = useEffectEvent(() => {
    if (isFocused && app.state() === 'active') void onNews();
  });
  const calls = useRef<ReturnType<typeof bunched>>(undefined);
  useEffect(() => {
    const all = bunched(() => tell());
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
