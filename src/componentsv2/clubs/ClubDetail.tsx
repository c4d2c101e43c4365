import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { endClubTalk } from '../../api/clubTalk';
import { callAllEvents } from '../../core/analytics';
import type { Routes } from '../../shell/NavigationService';
import type { SocialScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { EmptyState } from '../../ui/EmptyState';
import { Screen } from '../../ui/layout/Screen';
import { Tabs } from '../../ui/layout/Tabs';
import { Loader } from '../../ui/Loader';
import { NotLoaded } from '../../ui/NotLoaded';
import { AlertModal } from '../../ui/overlays/AlertModal';
import { useMyGraphqlId } from '../chat/people/useMyGraphqlId';
import { ClubChat } from '../chat/room/ClubChat';
import { ClubHeader } from './detail/ClubHeader';
import { ClubMenu } from './detail/ClubMenu';
import { InvitationBar, JoinButton } from './detail/GuestActions';
import { RequestsBadge, TalkBadge } from './detail/tabBadges';
import { useClub } from './detail/useClub';
import { ClubMembersTab } from './members/ClubMembersTab';
import { ClubTalkRoom } from './talk/ClubTalkRoom';

/** In ms. After this time, the server's lists no longer contain the user. */
const REFRESH_DELAY = 1000;

type ClubDetailProps = SocialScreenProps<Routes['ClubDetail']>;

/** An open screen can receive another club's id. The key resets its state. */
export const ClubDetail = (props: ClubDetailProps) => (
  <ClubPage key={props.navigation.state.params?.clubId} {...props} />
);

function ClubPage(props: ClubDetailProps) {
  const { navigation, actions, socialReducer, userReducer, commonReducer } = props;
  const { params } = navigation.state;
  const { clubId, notification, from, JoinClub } = params ?? {};
  const { clubJoinRequest } = socialReducer;
  const { id: userId = '', profile_photo_small: photo } = userReducer.userData;
  const chatUserId = useMyGraphqlId();
  const { club, viewer, step, isViewerLoading, isTalkLoading, load } = useClub(
    clubId,
    userId,
    socialReducer,
    actions,
  );
  const members = club.members ?? [];

  const [tab, setTab] = useState(notification ? 'talk' : 'chat');
  const [hasJoined, setJoined] = useState(false);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [isLeaving, setLeaving] = useState(false);

  // The notification of a talk may be tapped while the club is open, even several times.
  const [handledParams, setHandledParams] = useState(params);
  if (params !== handledParams) {
    setHandledParams(params);
    if (notification) setTab('talk');
  }

  const back = () => {
    if (from !== 'club_leaderboard' && (JoinClub || hasJoined)) navigation.leaveFor('Alerts');
    else navigation.goBack();
    actions.showGiphyModal('', '', '', []);
  };
  const leave = async () => {
    setLeaving(false);
    // Not after the response, which may take half a minute: the members would still hear the user.
    void endClubTalk({ silent: true });
    const leaving = actions.leaveClub(club.id, userId, chatUserId);
    navigation.leaveFor('Alerts');
    if (!(await leaving)) return;
    setTimeout(() => void actions.getAllClubs(), REFRESH_DELAY);
  };

  const invite = () => navigation.navigate('ClubInvite', { clubId });
  const captainEntries = [
    {
      title: 'Edit club',
      onPress: () =>
        navigation.navigate('EditClub', {
          clubDp: club.dp,
          clubId,
          clubName: club.club_name,
          description: club.description,
          permission: !!club.permission,
        }),
    },
    { title: 'Invite to club', onPress: viewer.isFull ? undefined : invite },
    { title: 'Kick Members', onPress: () => navigation.navigate('ClubKick', { clubId }) },
  ];

  const guest = {
    club,
    user: { id: userId, photo, chatUserId },
    actions,
    reload: () => void load(),
  };
  const memberList = (
    <ClubMembersTab
      {...{ club, viewer, userId, actions, navigation }}
      requests={clubJoinRequest}
      isInView={tab === 'members'}
      myGraphqlId={chatUserId}
      reload={load}
    />
  );
  return (
    <Screen
      header={
        club.club_name ? (
          <ClubHeader
            club={club}
            onBack={back}
            onMenu={viewer.isCaptain || viewer.isMember ? () => setMenuOpen(true) : undefined}
          />
        ) : undefined
      }
      onBack={back}
      maintenanceStatus={commonReducer.serverMaintenances}
      retry={() => void actions.onServiceMaintanenceCheck()}
    >
      {step === 'loading' && <Loader description="Loading Club Talk" />}
      {(step === 'loaded' || step === 'failed') && viewer.isInvited && <InvitationBar {...guest} />}
      {step === 'loaded' && !viewer.isMember && !viewer.isCaptain && !viewer.isInvited && (
        <JoinButton
          {...guest}
          viewer={viewer}
          isLoading={isViewerLoading}
          onPress={() => setJoined(true)}
        />
      )}
      {step === 'deleted' && (
        <EmptyState
          imageUrl={require('../../imagesv2/standings/no_rivals.svg')}
          width={120}
          height={120}
          description="This club no longer exists."
        />
      )}
      {step === 'failed' && (
        <NotLoaded
          imageUrl={require('../../imagesv2/standings/no_rivals.svg')}
          width={120}
          height={120}
          contentName="the club"
          onRetry={load}
        />
      )}
      {step === 'loaded' && members.length === 0 && (
        <EmptyState
          imageUrl={require('../../imagesv2/standings/no_rivals.svg')}
          width={120}
          height={120}
          description=" There are no members in the club."
        >
          {viewer.isCaptain && (
            <Button
              primary
              sm
              width={200}
              borderRadius={4}
              label="+ ADD MEMBERS"
              onPress={invite}
            />
          )}
        </EmptyState>
      )}
      {step === 'loaded' && members.length > 0 && !viewer.isMember && (
        <View style={styles.full}>{memberList}</View>
      )}
      {step === 'loaded' && viewer.isMember && (
        <Tabs
          selected={tab}
          onSelect={(next) => {
            setTab(next);
            void load();
          }}
          tabs={[
            {
              key: 'chat',
              title: 'Chat',
              content: (
                <ClubChat
                  isInView={tab === 'chat'}
                  onNewMessages={load}
                  {...{ club, actions, navigation }}
                />
              ),
            },
            {
              key: 'talk',
              title: 'Talk',
              badge: socialReducer.presentClubTalk && <TalkBadge />,
              content: (
                <ClubTalkRoom
                  isLoading={isTalkLoading}
                  {...{ club, userId, socialReducer, navigation }}
                />
              ),
            },
            {
              key: 'members',
              title: 'Members',
              badge: viewer.isCaptain && clubJoinRequest.length > 0 && <RequestsBadge />,
              content: memberList,
            },
          ]}
        />
      )}
      <ClubMenu
        isOpen={isMenuOpen}
        onClose={() => setMenuOpen(false)}
        entries={viewer.isCaptain ? captainEntries : []}
        leave={() => {
          callAllEvents('leave_club', userId);
          setLeaving(true);
        }}
      />
      {isLeaving && (
        <AlertModal
          alertModalText="Are you sure you want to leave the club"
          cancelText="No"
          cancelAction={() => setLeaving(false)}
          confirmText="Yes"
          confirmAction={leave}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
