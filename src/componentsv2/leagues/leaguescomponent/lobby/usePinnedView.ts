import { useEffect, useState } from 'react';

import {
  type ChatMessage,
  getMessages,
  getPinnedMessage,
  type LobbyMatch,
  MESSAGES_PER_PAGE,
  type PinnedMessage,
} from '../../../../api/chat/messages';
import { retryWithBackoff } from '../../../../core/retryWithBackoff';
import { withOlder } from '../../../chat/message/messages';
import type { Room } from '../../../chat/room/Room';
import { useRoomState } from '../../../chat/room/useRoom';

/** A stretch of the room's history, the newest first. */
interface HistoryRange {
  messages: readonly ChatMessage[];
  /** How many messages were newer than these when the newest of the room was this one. */
  from: number;
  newest?: string;
}

/** Pages share so many messages, so that nothing is missing between them. */
const OVERLAP = 5;

/**
 * What is pinned in a lobby, and the way to it: it may lie so far back that only what surrounds it is
 * loaded, until the reader has scrolled from there to the newest messages.
 */
export function usePinnedView(room: Room, match: LobbyMatch) {
  const { messages: live = [], isWhole } = useRoomState(room);
  const [pinned, setPinned] = useState<PinnedMessage>();
  const [range, setRange] = useState<HistoryRange>();
  const [focus, setFocus] = useState<{ id: string }>();

  // A message may open the lobby before the match's day is known, and without it nothing is answered.
  useEffect(() => {
    const load = async (isCurrent: () => boolean) => {
      const response = await getPinnedMessage(room.chatId, match);
      if (isCurrent()) setPinned(response);
      return true;
    };
    return retryWithBackoff(load);
  }, [room, match]);

  const message = pinned?.message.find(({ pinComment }) => pinComment);
  const show = () => {
    if (!pinned || !message) return;
    if (!live.some(({ id }) => id === message.id)) {
      const from = Math.max(0, pinned.position - pinned.message.indexOf(message));
      setRange({ messages: pinned.message, from, newest: live[0]?.id });
    }
    setFocus({ id: message.id });
  };

  /** Where a message stands that had so many newer ones when the stretch was loaded. */
  const getCurrentOffset = (position: number) =>
    position +
    Math.max(
      0,
      live.findIndex(({ id }) => id === range?.newest),
    );
  const loadPage = (offset: number) =>
    getMessages(room.chatId, offset, room.userId, match).catch(() => undefined);

  const hasGap = !!range && range.from > 0;
  const readOlder = async () => {
    if (!range) return room.readOlder();
    const page = await loadPage(getCurrentOffset(range.from + range.messages.length - OVERLAP));
    if (page?.length) {
      setRange((current) => current && { ...current, messages: withOlder(current.messages, page) });
    }
  };
  const readNewer = async () => {
    if (!range) return;
    const from = Math.max(0, range.from - MESSAGES_PER_PAGE + OVERLAP);
    const page = await loadPage(getCurrentOffset(from));
    if (page) {
      setRange(
        (current) => current && { ...current, from, messages: withOlder(page, current.messages) },
      );
    }
  };
  return {
    pinned: message,
    show,
    focus,
    /** All that can be scrolled through from here. */
    messages: range ? (hasGap ? range.messages : withOlder(live, range.messages)) : live,
    readOlder: !range && isWhole ? undefined : readOlder,
    readNewer: hasGap ? readNewer : undefined,
    /** Leaves the stretch of the past and shows the newest messages again. */
    showNewest: hasGap ? () => setRange(undefined) : undefined,
  };
}
