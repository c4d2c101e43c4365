import { useEffect, useMemo } from 'react';
import { useSelector } from 'react-redux';

import type { ChatPerson } from '../../../api/chat/users';
import { privateRoomId } from '../../../core/chatRooms';
import { sameId } from '../../../core/records/id';
import type { LeagueInviteRecord, RivalProfile } from '../../../core/records/social';
import { type RootState, store } from '../../../core/store';
import { EmptyState } from '../../../ui/EmptyState';
import { Loader } from '../../../ui/Loader';
import { palette } from '../../../ui/theme/palette';
import { useFriendGraphqlId } from '../people/useFriendGraphqlId';
import { useMyGraphqlId } from '../people/useMyGraphqlId';
import type { ChatHost, NotifyOthers } from './chatHost';
import { chatPlaceholder } from './chatPlaceholder';
import { ChatView } from './ChatView';
import { sortNewestFirst } from './entries';
import { challengeEntries, clubInviteEntry } from './privateEntries';
import { useOnNewMessages } from './useOnNewMessages';
import { useRoom, useRoomState } from './useRoom';

const noInvites: readonly LeagueInviteRecord[] = [];

interface ChatRoomProps extends Pick<ChatHost, 'actions' | 'navigation'> {
  friend: ChatPerson & { friendId: NonNullable<ChatPerson['friendId']> };
  /** Only rivals can write. Undefined until loaded. */
  profile?: RivalProfile;
  isInView?: boolean;
  /** Called when the friend has written, and may have sent a challenge, too. */
  onNewMessages: () => unknown;
}

/** A private chat, with the challenges and club invitations between both users. */
export function ChatRoom(props: ChatRoomProps) {
  const { friend, profile, isInView, onNewMessages, actions, navigation } = props;
  const { friendId, teamName = '', profilePicture, xp } = friend;
  const userId = Number(useSelector((state: RootState) => state.userReducer.userData.id));
  const { getMutualLeagueInvites, mutualLeagueInvitesUserId, userClubInvites } = useSelector(
    (state: RootState) => state.socialReducer,
  );
  const challenges = sameId(mutualLeagueInvitesUserId, friendId)
    ? getMutualLeagueInvites
    : noInvites;
  const room = useRoom(privateRoomId(userId, friendId), userId, undefined, isInView);
  const state = useRoomState(room);
  useOnNewMessages(room, onNewMessages);
  const rival = useMemo(
    () => ({ friendId, teamName, profilePicture, xp }),
    [friendId, teamName, profilePicture, xp],
  );
  const notifyOthers = useNotifyRival(rival, actions);

  const { messages } = state;
  const entries = useMemo(() => {
    const { chatId } = room;
    const invite = userClubInvites.findLast(({ admin_id }) => sameId(admin_id, friendId));
    return sortNewestFirst([
      ...(messages ?? []),
      ...(messages ? challengeEntries(challenges, chatId) : []),
      ...(messages && invite ? [clubInviteEntry(invite, rival, chatId)] : []),
    ]);
  }, [room, messages, challenges, userClubInvites, friendId, rival]);

  const areRivals = profile?.friend_status === 'Accepted';
  // A message from this user means that the request to be rivals was accepted.
  const newestFromFriend = messages?.find(({ senderId }) => sameId(senderId, friendId))?.id;
  useEffect(() => {
    if (newestFromFriend && !areRivals) void actions.getFriendsProfile(friendId);
  }, [newestFromFriend, areRivals, friendId, actions]);

  const greeting = areRivals
    ? `${teamName} & you are now Rivals\nSay hello!`
    : `Add ${teamName} as Rival to chat, challenge & discuss game plans.`;
  const loadingText = 'Loading Chat...';
  const emptyContent = profile ? (
    <Handshake text={greeting} />
  ) : (
    <Loader description={loadingText} />
  );
  return (
    <ChatView
      {...{ room, entries, rival, notifyOthers, actions, navigation }}
      kind="private"
      loadOlder={state.isComplete ? undefined : () => room.loadOlder()}
      placeholder={chatPlaceholder(state, entries, loadingText, emptyContent)}
      composerReplacement={areRivals ? undefined : <></>}
    />
  );
}

const size = Math.min(300, palette.windowWidth - 60);

const Handshake = ({ text }: { text: string }) => (
  <EmptyState
    imageUrl={require('../../../imagesv2/chat/rivals-shake-hands.svg')}
    width={size}
    height={size * 0.7}
    description={text}
  />
);

/** Returns a function that sends a push notification to the rival. */
function useNotifyRival(rival: ChatPerson, actions: ChatHost['actions']): NotifyOthers {
  const myGraphqlId = useMyGraphqlId();
  const friendGraphqlId = useFriendGraphqlId(rival);

  return (message, isGif) => {
    const { userReducer, socialReducer } = store.getState();
    const { id: userId = '', team_name, profile_photo_small, xp } = userReducer.userData;
    const { friendId = '', teamName, profilePicture } = rival;
    // Used if the rival's profile is not loaded.
    const knownProfile = { id: friendId, team_name: teamName, profile_photo_small: profilePicture };
    const profile: RivalProfile = socialReducer.friendsProfile[friendId] ?? knownProfile;
    if (!profile.id) return;
    void actions.chatNotification(
      [friendId],
      message,
      isGif ? team_name : profile.team_name,
      privateRoomId(userId, friendId),
      '1on1',
      friendGraphqlId,
      myGraphqlId,
      profile_photo_small,
      profile.profile_photo_small,
      friendId,
      userId,
      xp,
      profile.xp_earned,
      team_name,
    );
  };
}
