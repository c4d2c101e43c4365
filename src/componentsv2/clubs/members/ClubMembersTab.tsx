import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import { addUserToClub } from '../../../api/chat/clubRooms';
import type { Decision } from '../../../api/clubs';
import { callAllEvents } from '../../../core/analytics';
import { profileParams } from '../../../core/profileParams';
import { sameId, type Id } from '../../../core/records/id';
import type { Club, ClubJoinRequest, ClubMember } from '../../../core/records/social';
import type { Navigation } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/Icon';
import { List } from '../../../ui/layout/List';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { icons, profileIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import type { Viewer } from '../detail/viewer';
import { ClubJoinRequestCard } from './ClubJoinRequestCard';
import { ClubMemberRow, memberColumns } from './ClubMemberRow';
import { ExploreClubsBanner } from './ExploreClubsBanner';
import { sortMembers } from './sortMembers';
import { useStableRequests } from './useStableRequests';

interface ClubMembersTabProps {
  club: Club & { id: Id };
  viewer: Viewer;
  userId: Id;
  /** Only captains see them. */
  requests: readonly ClubJoinRequest[];
  isInView: boolean;
  myGraphqlId: string;
  actions: Pick<Actions, 'acceptOrRejectRequest'>;
  navigation: Pick<Navigation, 'navigate'>;
  reload: () => Promise<unknown>;
}

export function ClubMembersTab(props: ClubMembersTabProps) {
  const { club, viewer, userId, requests, isInView, navigation, reload } = props;
  const { members = [], max_limit: limit } = club;
  const rows = useStableRequests(requests, isInView);
  /** By the id of the user who has requested to join. */
  const [decisions, setDecisions] = useState<Readonly<Record<Id, Decision>>>({});

  const openProfile = (person: ClubMember) => {
    if (sameId(person.id, userId)) return navigation.navigate('MyProfile');
    const { id, team_name: teamName, profile_photo_small: profilePicture, level: xp } = person;
    const friend = { teamName, friendId: id, profilePicture, xp };
    navigation.navigate('OtherUserProfile', profileParams(id, friend));
  };
  const decide = async (request: ClubJoinRequest, decision: Decision) => {
    const { id } = request;
    if (id === undefined) return;
    const isDecided = await props.actions.acceptOrRejectRequest(decision, id, club.id);
    if (isDecided) setDecisions((current) => ({ ...current, [id]: decision }));
    if (isDecided && decision === 'approved') {
      const member = { chatUserId: props.myGraphqlId, userId: id, clubId: club.id };
      addUserToClub(member).catch(() => {});
    }
    // Also after a failure, since only the response may be lost.
    await reload();
  };
  const invite = () => {
    callAllEvents('invite_club', userId);
    navigation.navigate('ClubInvite', { clubId: club.id });
  };

  return (
    <List
      data={sortMembers(members, club.admin_id)}
      keyExtractor={({ id }, index) => String(id ?? index)}
      extraData={club}
      onRefresh={reload}
      renderItem={({ item, index }) => (
        <ClubMemberRow
          member={item}
          isCaptain={sameId(item.id, club.admin_id)}
          isViewer={sameId(item.id, userId)}
          isLight={index % 2 === 1}
          onPress={() => openProfile(item)}
        />
      )}
      ListHeaderComponent={
        <>
          {viewer.isCaptain && rows.length > 0 && (
            <View style={styles.requests}>
              <TextView h3 accessibilityRole="header" style={styles.heading}>
                Requests to join club
              </TextView>
              {rows.map((request) => (
                <ClubJoinRequestCard
                  key={request.id}
                  request={request}
                  isPending={requests.some(({ id }) => sameId(id, request.id))}
                  decision={decisions[request.id ?? '']}
                  onPress={() => openProfile(request)}
                  decide={(decision) => decide(request, decision)}
                />
              ))}
            </View>
          )}
          <View style={styles.above}>
            <TextView smallBold accessibilityRole="header">
              {`Members (${members.length}/${limit ?? members.length})`}
            </TextView>
            {viewer.isCaptain && (
              <Button primary sm width="auto" disabled={viewer.isFull} onPress={invite}>
                {palette.windowWidth >= 360 && (
                  <Icon name={icons.addUser} width={24} height={24} mr={8} />
                )}
                <TextView extraSmallBold textTransform="uppercase">
                  {viewer.isFull ? 'Club Full' : 'Invite Rivals to club'}
                </TextView>
              </Button>
            )}
          </View>
          <View style={styles.titles}>
            <TextView extraSmall opacity={0.6} style={styles.name}>
              Name
            </TextView>
            <View style={[memberColumns.xp, styles.xp]}>
              <SvgDrawing svg={profileIcons.xpBadge} width={20} height={20} />
            </View>
            <TextView extraSmall align="right" opacity={0.6} style={memberColumns.level}>
              Level
            </TextView>
          </View>
        </>
      }
      ListFooterComponent={
        viewer.isFull && !viewer.isMember ? (
          <ExploreClubsBanner navigation={navigation} />
        ) : undefined
      }
    />
  );
}

const styles = StyleSheet.create({
  requests: { paddingTop: 16 },
  heading: { marginHorizontal: 16, marginBottom: 8 },
  above: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  titles: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: palette.card,
  },
  name: { flex: 1 },
  xp: { alignItems: 'flex-end' },
});
