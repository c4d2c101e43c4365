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
export function useOnNewMessages(room: Room, onNewMessages: () => unknown): void {
  const isFocused = useIsFocused();
  // Not the whole draft: each letter would draw the chat anew.
  const notice = useSyncExternalStore(room.subscribe, () => room.draft.notice);
  const { messages } = useRoomState(room);
  const newestId = messages?.find(({ senderId }) => senderId !== room.userId)?.id;
  const notify = useEffectEvent(() => {
    if (isFocused && app.getState() === 'active') void onNewMessages();
  });
  const throttled = useRef<ReturnType<typeof throttleWithJitter>>(undefined);
  useEffect(() => {
    const throttle = throttleWithJitter(() => notify());
    throttled.current = throttle;
    return throttle.stop;
  }, []);
  const knownId = useRef(newestId);
  useEffect(() => {
    // The page has just asked when the first messages come.
    if (notice || (knownId.current && newestId !== knownId.current)) throttled.current?.call();
    knownId.current = newestId;
  }, [notice, newestId]);
}
