import { useEffect, useState } from 'react';

import {
  type ChatMessage,
  getMessages,
  getPinnedMessage,
  type LobbyMatch,
  MESSAGES_PER_PAGE,
  type PinnedMessage,
} from '../../../../api/chat/messages';
import { retryWithBackoff } from '../../../../core/async/retryWithBackoff';
import { mergeMessages } from '../../../chat/message/messages';
import type { Room } from '../../../chat/room/Room';
import { useRoomState } from '../../../chat/room/useRoom';

/** A part of the room's messages, newest first. */
interface HistoryRange {
  messages: readonly ChatMessage[];
  /**
   * The number of newer messages in the room when the range was loaded. `newest` was the room's
   * newest message at that time.
   */
  from: number;
  newest?: string;
}

/** Pages overlap by this number of messages, so that none is missing between them. */
const OVERLAP = 5;

/**
 * Returns the pinned message and the messages to show. An old pinned message is shown with the
 * messages around it, until the user has scrolled from there to the newest ones.
 */
export function usePinnedView(room: Room, match: LobbyMatch) {
  const { messages: live = [], isComplete } = useRoomState(room);
  const [pinned, setPinned] = useState<PinnedMessage>();
  const [range, setRange] = useState<HistoryRange>();
  const [focus, setFocus] = useState<{ id: string }>();

  // The lobby may open before the date of the match is loaded. Without the date, the server returns
  // no pinned message.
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

  /** Adds the number of messages that have arrived since the range was loaded. */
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
    if (!range) return room.loadOlder();
    const page = await loadPage(getCurrentOffset(range.from + range.messages.length - OVERLAP));
    if (page?.length) {
      setRange(
        (current) => current && { ...current, messages: mergeMessages(current.messages, page) },
      );
    }
  };
  const readNewer = async () => {
    if (!range) return;
    const from = Math.max(0, range.from - MESSAGES_PER_PAGE + OVERLAP);
    const page = await loadPage(getCurrentOffset(from));
    if (page) {
      setRange(
        (current) =>
          current && { ...current, from, messages: mergeMessages(page, current.messages) },
      );
    }
  };
  return {
    pinned: message,
    show,
    focus,
    messages: range ? (hasGap ? range.messages : mergeMessages(live, range.messages)) : live,
    readOlder: !range && isComplete ? undefined : readOlder,
    readNewer: hasGap ? readNewer : undefined,
    /** Closes the old range and shows the newest messages again. */
    showNewest: hasGap ? () => setRange(undefined) : undefined,
  };
}
