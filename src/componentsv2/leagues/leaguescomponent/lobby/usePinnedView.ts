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
interface Stretch {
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
  const [stretch, setStretch] = useState<Stretch>();
  const [focus, setFocus] = useState<{ id: string }>();

  // A message may open the lobby before the match's day is known, and without it nothing is answered.
  useEffect(() => {
    const ask = async (isWanted: () => boolean) => {
      const answer = await getPinnedMessage(room.chatId, match);
      if (isWanted()) setPinned(answer);
      return true;
    };
    return retryWithBackoff(ask);
  }, [room, match]);

  const message = pinned?.message.find(({ pinComment }) => pinComment);
  const show = () => {
    if (!pinned || !message) return;
    if (!live.some(({ id }) => id === message.id)) {
      const from = Math.max(0, pinned.position - pinned.message.indexOf(message));
      setStretch({ messages: pinned.message, from, newest: live[0]?.id });
    }
    setFocus({ id: message.id });
  };

  /** Where a message stands that had so many newer ones when the stretch was loaded. */
  const now = (position: number) =>
    position +
    Math.max(
      0,
      live.findIndex(({ id }) => id === stretch?.newest),
    );
  const read = (offset: number) =>
    getMessages(room.chatId, offset, room.userId, match).catch(() => undefined);

  const isApart = !!stretch && stretch.from > 0;
  const readOlder = async () => {
    if (!stretch) return room.readOlder();
    const page = await read(now(stretch.from + stretch.messages.length - OVERLAP));
    if (page?.length) {
      setStretch((held) => held && { ...held, messages: withOlder(held.messages, page) });
    }
  };
  const readNewer = async () => {
    if (!stretch) return;
    const from = Math.max(0, stretch.from - MESSAGES_PER_PAGE + OVERLAP);
    const page = await read(now(from));
    if (page) {
      setStretch((held) => held && { ...held, from, messages: withOlder(page, held.messages) });
    }
  };
  return {
    pinned: message,
    show,
    focus,
    /** All that can be scrolled through from here. */
    messages: stretch ? (isApart ? stretch.messages : withOlder(live, stretch.messages)) : live,
    readOlder: !stretch && isWhole ? undefined : readOlder,
    readNewer: isApart ? readNewer : undefined,
    /** Leaves the stretch of the past and shows the newest messages again. */
    leave: isApart ? () => setStretch(undefined) : undefined,
  };
}
