import { useEffect, useMemo } from 'react';
import { useSelector } from 'react-redux';

import type { ChatPerson } from '../../../api/chat/users';
import { privateRoomId } from '../../../core/chatRooms';
import { sameId } from '../../../core/records/id';
import type { LeagueInviteRecord, RivalProfile } from '../../../core/records/social';
import { type RootState, store } from '../../../core/store';
import { EmptyState } from '../../../ui/EmptyState';
import { Loader } from '../../../ui/Loader';
import { palette } from '../../../ui/palette';
import { useFriendGraphqlId } from '../people/useFriendGraphqlId';
import { useMyGraphqlId } from '../people/useMyGraphqlId';
import type { ChatHost, Relay } from './chatHost';
import { chatPlaceholder } from './chatPlaceholder';
import { ChatView } from './ChatView';
import { newestFirst } from './entries';
import { challengeEntries, clubInviteEntry } from './privateEntries';
import { useOnNewMessages } from './useOnNewMessages';
import { useRoom, useRoomState } from './useRoom';

const none: readonly LeagueInviteRecord[] = [];

interface ChatRoomProps extends Pick<ChatHost, 'actions' | 'navigation'> {
  /** Whom the user talks with. */
  friend: ChatPerson & { friendId: NonNullable<ChatPerson['friendId']> };
  /** Tells how the two stand to each other: only rivals write. Missing until it has come. */
  profile?: RivalProfile;
  /** Its tab is the one that is shown. */
  isInView?: boolean;
  /** The other one has written, and may have sent a challenge as well. */
  onNews: () => unknown;
}

/** The chat of two, with what they have challenged each other to. It fills its place. */
export function ChatRoom(props: ChatRoomProps) {
  const { friend, profile, isInView, onNews, actions, navigation } = props;
  const { friendId, teamName = '', profilePicture, xp } = friend;
  const userId = Number(useSelector((state: RootState) => state.userReducer.userData.id));
  const { getMutualLeagueInvites, mutualLeagueInvitesUserId, userClubInvites } = useSelector(
    (state: RootState) => state.socialReducer,
  );
  const challenges = sameId(mutualLeagueInvitesUserId, friendId) ? getMutualLeagueInvites : none;
  const room = useRoom(privateRoomId(userId, friendId), userId, undefined, isInView);
  const state = useRoomState(room);
  useOnNewMessages(room, onNews);
  const rival = useMemo(
    () => ({ friendId, teamName, profilePicture, xp }),
    [friendId, teamName, profilePicture, xp],
  );
  const relay = useRelay(rival, actions);

  const { messages } = state;
  const entries = useMemo(() => {
    const { chatId } = room;
    const invite = userClubInvites.findLast(({ admin_id }) => sameId(admin_id, friendId));
    return newestFirst([
      ...(messages ?? []),
      ...(messages ? challengeEntries(challenges, chatId) : []),
      ...(messages && invite ? [clubInviteEntry(invite, rival, chatId)] : []),
    ]);
  }, [room, messages, challenges, userClubInvites, friendId, rival]);

  const areRivals = profile?.friend_status === 'Accepted';
  // A message from this user means that the request to be rivals was accepted.
  const news = messages?.find(({ senderId }) => sameId(senderId, friendId))?.id;
  useEffect(() => {
    if (news && !areRivals) void actions.getFriendsProfile(friendId);
  }, [news, areRivals, friendId, actions]);

  const greeting = areRivals
    ? `${teamName} & you are now Rivals\nSay hello!`
    : `Add ${teamName} as Rival to chat, challenge & discuss game plans.`;
  const loading = 'Loading Chat...';
  const nothing = profile ? <Handshake text={greeting} /> : <Loader description={loading} />;
  return (
    <ChatView
      {...{ room, entries, rival, relay, actions, navigation }}
      kind="private"
      readOlder={state.isWhole ? undefined : () => room.readOlder()}
      instead={chatPlaceholder(state, entries, loading, nothing)}
      barred={areRivals ? undefined : <></>}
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

/** Has the rival's phone tell of a message. */
function useRelay(rival: ChatPerson, actions: ChatHost['actions']): Relay {
  const myGraphqlId = useMyGraphqlId();
  const friendGraphqlId = useFriendGraphqlId(rival);

  return (message, isGif) => {
    const { userReducer, socialReducer } = store.getState();
    const { id: userId = '', team_name, profile_photo_small, xp } = userReducer.userData;
    const { friendId = '', teamName, profilePicture } = rival;
    // Where his profile does not load, what the chat knows of him serves.
    const asListed = { id: friendId, team_name: teamName, profile_photo_small: profilePicture };
    const profile: RivalProfile = socialReducer.friendsProfile[friendId] ?? asListed;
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
