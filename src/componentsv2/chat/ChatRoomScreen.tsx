/*
 * Opens a chat from the navigation parameters alone and loads what is missing. The rival's profile
 * is read from the store, where the requests are expected to put it, and they are repeated at an
 * interval and on new messages. Until the profile arrives, the room is told that it is unknown;
 * after the timeout, an accepted friendship is assumed. Without a user id, nothing is loaded and
 * an empty state is shown.
 */
import { useSelector } from 'react-redux';

import { actions } from '../../api';
import type { RootState } from '../../core/store';
import type { Routes } from '../../shell/NavigationService';
import type { BareScreenProps } from '../../shell/wrappers';
import { EmptyState } from '../../ui/EmptyState';
import { POLL_INTERVAL, useLoad } from '../../ui/hooks/useLoad';
import { useWaitWithTimeout } from '../../ui/hooks/useWaitWithTimeout';
import { Screen } from '../../ui/layout/Screen';
import { ChatRoom } from './room/ChatRoom';
import { useChatForeground } from './room/useChatForeground';

/** Used if the profile does not load in time: links to this screen are for rivals. */
const assumedProfile = { friend_status: 'Accepted' } as const;

/** A private chat without the rival's profile. Links and notifications open it. */
export function ChatRoomScreen({ navigation }: BareScreenProps<Routes['ChatRoom']>) {
  // The id may be given directly or only within `friendDetails`; the direct one wins.
  const { friendDetails = {}, user_id = friendDetails.friendId } = navigation.state.params ?? {};
  const profile = useSelector(({ socialReducer }: RootState) =>
    user_id === undefined ? undefined : socialReducer.friendsProfile[user_id],
  );
  useChatForeground('chat');
  // A different id in the parameters starts the requests again, so the screen can be reused for
  // another rival.
  const { isLoading, refetch } = useLoad(
    [
      () => actions.getFriendsProfile(user_id ?? ''),
      () => actions.getMutualLeagueInvites(user_id ?? ''),
      () => actions.userClubInvites(),
    ],
    { enabled: user_id !== undefined, deps: [user_id], refetchInterval: POLL_INTERVAL },
  );

  // Waits only while there is no profile yet. One that is already in the store is used at once,
  // even during a reload.
  const isWaiting = useWaitWithTimeout(!profile && isLoading);

  // Details from the link take precedence over the profile, which only fills the gaps.
  const { teamName = profile?.team_name } = friendDetails;
  return (
    <Screen title={teamName ?? 'Chat'}>
      {user_id === undefined ? (
        <EmptyState
          imageUrl={require('../../imagesv2/chat/no-messages.svg')}
          width={120}
          height={120}
          description="No messages!"
        />
      ) : (
        <ChatRoom
          friend={{
            teamName,
            friendId: user_id,
            profilePicture: friendDetails.profilePicture ?? profile?.profile_photo_small,
            xp: friendDetails.xp ?? profile?.level,
          }}
          profile={profile ?? (isWaiting ? undefined : assumedProfile)}
          onNewMessages={refetch}
          {...{ actions, navigation }}
        />
      )}
    </Screen>
  );
}
