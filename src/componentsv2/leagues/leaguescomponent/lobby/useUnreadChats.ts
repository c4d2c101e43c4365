import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Actions } from '../../../../api';
import type { Id } from '../../../../core/records/id';
import type { MatchStatus } from '../../../../core/records/match';
import { store } from '../../../../core/store';

interface Lobby {
  matchId: Id;
  sportId: Id;
  matchStatus?: MatchStatus;
  actions: Pick<Actions, 'storeMyGraphqlId'>;
}

/** Returns the number of messages that were unread when the screen opened. */
export function useUnreadChats({ matchId, sportId, matchStatus, actions }: Lobby) {
  const [unreadChats, setUnreadChats] = useState(0);
  const isRead = useRef(false);
  const hasLobby = matchStatus === 'upcoming' || matchStatus === 'ongoing';

  const enter = useEffectEvent(async (): Promise<number> => {
    const userId = store.getState().userReducer.userData.id;
    if (userId === undefined) return 0;
    const { enterLobby } = await import('./enterLobby');
    const onMember = actions.storeMyGraphqlId;
    return (await enterLobby({ userId, matchId, sportId, onMember })) ?? 0;
  });
  useEffect(() => {
    if (!hasLobby) return;
    enter().then(
      // If the screen has opened with the lobby, the messages are read by now.
      (count) => !isRead.current && setUnreadChats(count),
      () => {},
    );
  }, [hasLobby]);

  const resetUnread = () => {
    isRead.current = true;
    setUnreadChats(0);
  };
  return { unreadChats, resetUnread };
}
