import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';

import { throttleWithJitter } from '../../../api/chat/throttleWithJitter';
import { app } from '../../../platform/app';
import { useIsFocused } from '../../../shell/NavigationService';
import type { Room } from './Room';
import { useRoomState } from './useRoom';

/**
 * Calls back when other users have written, or when a message could not be sent: other data may
 * have changed, too. Only while the screen is focused.
 */
export function useOnNewMessages(room: Room, onNewMessages: () => unknown): void {
  const isFocused = useIsFocused();
  // Not the whole draft, which would re-render the chat with each letter.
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
    // The screen has just loaded its data when the first messages arrive.
    if (notice || (knownId.current && newestId !== knownId.current)) throttled.current?.call();
    knownId.current = newestId;
  }, [notice, newestId]);
}
