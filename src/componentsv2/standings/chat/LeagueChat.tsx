// No screen uses this component. It shows the chat room of a league's members.
import { useEffect, useEffectEvent, useMemo } from 'react';
import { useSelector } from 'react-redux';

import { leagueRoomId } from '../../../core/chatRooms';
import type { Id } from '../../../core/records/id';
import type { RootState } from '../../../core/store';
import { EmptyState } from '../../../ui/EmptyState';
import type { ChatHost } from '../../chat/room/chatHost';
import { chatPlaceholder } from '../../chat/room/chatPlaceholder';
import { ChatView } from '../../chat/room/ChatView';
import { parseChallenges } from '../../chat/room/entries';
import { useRoom, useRoomState } from '../../chat/room/useRoom';

interface LeagueChatProps extends Pick<ChatHost, 'actions' | 'navigation'> {
  matchId: Id;
  leagueId: Id;
  /** Called when the chat opens. */
  resetUnread: () => void;
}

export function LeagueChat({ matchId, leagueId, actions, navigation, ...host }: LeagueChatProps) {
  const userId = Number(useSelector((state: RootState) => state.userReducer.userData.id));
  const room = useRoom(leagueRoomId(matchId, leagueId), userId);
  const state = useRoomState(room);
  const entries = useMemo(() => parseChallenges(state.messages), [state.messages]);

  const reset = useEffectEvent(() => host.resetUnread());
  useEffect(() => reset(), []);

  return (
    <ChatView
      {...{ room, entries, actions, navigation }}
      kind="league"
      loadOlder={state.isComplete ? undefined : () => room.loadOlder()}
      placeholder={chatPlaceholder(state, entries, 'Loading Chat...', greeting)}
    />
  );
}

const greeting = (
  <EmptyState
    imageUrl={require('../../../imagesv2/chat/no-messages.svg')}
    width={100}
    height={100}
    description="Say hello to all !"
  />
);
