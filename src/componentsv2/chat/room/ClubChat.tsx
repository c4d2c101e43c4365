import { useEffect, useMemo } from 'react';
import { useSelector } from 'react-redux';

import { ensureClubRoom } from '../../../api/chat/clubRooms';
import { clubRoomId } from '../../../core/chatRooms';
import { type Id, sameId } from '../../../core/records/id';
import type { Club } from '../../../core/records/social';
import { type RootState, store } from '../../../core/store';
import { useMyGraphqlId } from '../people/useMyGraphqlId';
import type { ChatHost, NotifyOthers } from './chatHost';
import { chatPlaceholder } from './chatPlaceholder';
import { ChatView } from './ChatView';
import { parseChallenges } from './entries';
import { useChatForeground } from './useChatForeground';
import { useOnNewMessages } from './useOnNewMessages';
import { useRoom, useRoomState } from './useRoom';

interface ClubChatProps extends Pick<ChatHost, 'actions' | 'navigation'> {
  club: Club & { id: Id };
  isInView: boolean;
  /** Called when other members have written. The club may have changed, too. */
  onNewMessages: () => unknown;
}

export function ClubChat({ club, isInView, onNewMessages, actions, navigation }: ClubChatProps) {
  const { id: clubId } = club;
  const userId = Number(useSelector((state: RootState) => state.userReducer.userData.id));
  const chatUserId = useMyGraphqlId();
  const room = useRoom(clubRoomId(clubId), userId, undefined, isInView);
  const state = useRoomState(room);
  const entries = useMemo(() => parseChallenges(state.messages), [state.messages]);
  useChatForeground('club');
  useEffect(() => {
    if (chatUserId) void ensureClubRoom({ chatUserId, userId, clubId });
  }, [chatUserId, userId, clubId]);

  // Reloads the club, so that a removed member soon loses the chat.
  useOnNewMessages(room, onNewMessages);

  const notifyMembers = async (message: string) => {
    const { team_name: teamName, profile_photo_small: photo } =
      store.getState().userReducer.userData;
    // Uses the prop: the store may contain another club when the message has been sent.
    const { club_name: clubName, dp } = club;
    let { members = [] } = club;
    // Members may have joined or left since the club was loaded.
    if (navigation.isFocused()) {
      await actions.clubDetails(clubId, (currentMembers = members) => {
        members = currentMembers;
      });
    }
    const memberIds = members.flatMap(({ id }) => id ?? []);
    const otherIds = memberIds.filter((id) => !sameId(id, userId));
    if (otherIds.length === 0) return;
    const roomArguments = [room.chatId, 'club'] as const;
    await actions.chatNotification(
      otherIds,
      message,
      teamName,
      ...roomArguments,
      photo,
      clubName,
      memberIds,
      dp,
    );
  };
  const notifyOthers: NotifyOthers = (message) => void notifyMembers(message);
  return (
    <ChatView
      {...{ room, entries, notifyOthers, actions, navigation }}
      kind="club"
      loadOlder={state.isComplete ? undefined : () => room.loadOlder()}
      placeholder={chatPlaceholder(state, entries, 'Loading Zorvani Club...')}
    />
  );
}
