import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ChatPerson } from '../../api/chat/users';
import { sameId, type Id } from '../../core/records/id';
import type { RivalListEntry, RivalProfile } from '../../core/records/social';
import type { Routes } from '../../shell/NavigationService';
import type { SocialScreenProps } from '../../shell/wrappers';
import { POLL_INTERVAL, useLoad } from '../../ui/hooks/useLoad';
import { useWaitWithTimeout } from '../../ui/hooks/useWaitWithTimeout';
import { Screen } from '../../ui/layout/Screen';
import { Tabs } from '../../ui/layout/Tabs';
import { Loader } from '../../ui/Loader';
import { RivalButtons } from './people/RivalButtons';
import { RivalHeader } from './people/RivalHeader';
import { RivalMenu } from './people/RivalMenu';
import { RivalRivalsList } from './people/RivalRivalsList';
import { StatsComparison } from './people/StatsComparison';
import { ChatRoom } from './room/ChatRoom';
import { useChatForeground } from './room/useChatForeground';

type Props = SocialScreenProps<Routes['OtherUserProfile']>;

export function OtherUserProfile(props: Props) {
  const { user_id: userId, friendDetails } = props.navigation.state.params ?? {};
  useChatForeground('chat');
  if (userId === undefined) {
    return (
      <Screen>
        <Loader description="Loading Profile" />
      </Screen>
    );
  }
  // An open profile can receive another user's id. The key resets its state.
  return <Profile key={userId} {...props} userId={userId} friendDetails={friendDetails} />;
}

/** If the profile does not load, the list of rivals has enough data for a chat. */
function findListedRival(userId: Id, rivals: readonly RivalListEntry[]): RivalProfile | undefined {
  const rival = rivals.find(({ id }) => sameId(id, userId));
  return rival && { ...rival, id: userId, is_friend: true, friend_status: 'Accepted' };
}

interface ProfileProps extends Props {
  userId: Id;
  friendDetails?: ChatPerson;
}

function Profile(props: ProfileProps) {
  const { userId, friendDetails = {}, actions, navigation, userReducer, socialReducer } = props;
  const { userData: me } = userReducer;
  const [selectedTab, setSelectedTab] = useState<string>();
  const [hasFailed, setFailed] = useState(false);
  const loadedProfile = socialReducer.friendsProfile[userId];
  const [rivalFromList] = useState(() => findListedRival(userId, socialReducer.allFriendsList));
  const isWaiting = useWaitWithTimeout(!loadedProfile && !hasFailed);
  const profile = loadedProfile ?? (isWaiting ? undefined : rivalFromList);

  const loadRivals = () => actions.getAllFriendsList({ userId });
  const loadProfile = async () => {
    const isLoaded = await actions.getFriendsProfile(userId);
    setFailed(!isLoaded);
    return isLoaded;
  };
  const loadChallenges = () => actions.getMutualLeagueInvites(userId);
  const loadInvitations = () => actions.userClubInvites();
  const { refetch } = useLoad([loadProfile, loadChallenges, loadInvitations], {
    deps: [userId],
    refetchInterval: POLL_INTERVAL,
  });
  // Not polled, since the list can have hundreds of rows.
  useLoad(loadRivals, { deps: [userId] });

  const remove = async () => {
    await actions.unFriendRival(userId);
    await loadRivals();
  };

  if (!profile) {
    return (
      <Screen>
        <Loader
          description={
            hasFailed ? 'The profile could not be loaded. Trying again…' : 'Loading Profile'
          }
        />
      </Screen>
    );
  }
  const areRivals = profile.friend_status === 'Accepted';
  const tab = selectedTab ?? (areRivals ? 'chat' : 'stats');
  const friend = {
    friendId: userId,
    teamName: profile.team_name ?? friendDetails.teamName,
    profilePicture: profile.profile_photo_small ?? friendDetails.profilePicture,
    xp: profile.level ?? friendDetails.xp,
  };
  return (
    <Screen header={null}>
      <RivalHeader profile={profile} onBack={navigation.goBack}>
        {areRivals && <RivalMenu remove={remove} />}
      </RivalHeader>
      {!sameId(userId, me.id) && (
        <RivalButtons {...{ userId, profile, friend, me, actions }} onResponse={loadRivals} />
      )}
      <View style={styles.tabs}>
        <Tabs
          selected={tab}
          onSelect={(next) => {
            setSelectedTab(next);
            void refetch();
            if (next === 'rivals') void loadRivals();
          }}
          // In the chat, a swipe replies to a message.
          swipeEnabled={tab !== 'chat'}
          tabs={[
            {
              key: 'chat',
              title: 'Chat',
              content: (
                <ChatRoom
                  isInView={tab === 'chat'}
                  onNewMessages={refetch}
                  {...{ friend, profile, actions, navigation }}
                />
              ),
            },
            { key: 'stats', title: 'Stats', content: <StatsComparison {...{ profile, me }} /> },
            {
              key: 'rivals',
              title: 'Rivals',
              content: (
                <RivalRivalsList
                  rivals={socialReducer.rivalFriendsList[userId]}
                  reload={loadRivals}
                  myId={me.id}
                  {...{ profile, navigation }}
                />
              ),
            },
          ]}
        />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({ tabs: { flex: 1 } });
