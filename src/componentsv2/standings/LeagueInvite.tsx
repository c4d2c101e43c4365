import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { validationMessage } from '../../core/validation/validationMessage';
import { matchNavIcons } from '../../imagesv2/leaguetabbar/matchNavIcons';
import type { Routes } from '../../shell/NavigationService';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { Avatar } from '../../ui/Avatar';
import { EmptyState } from '../../ui/EmptyState';
import { Checkbox } from '../../ui/forms/Checkbox';
import { InputBox } from '../../ui/forms/InputBox';
import { ClubPicture } from '../../ui/game/ClubPicture';
import { LevelBadge } from '../../ui/game/LevelBadge';
import { useEnsureLoaded } from '../../ui/hooks/useEnsureLoaded';
import { useIfFocused } from '../../ui/hooks/useIfFocused';
import { useIsKeyboardOpen } from '../../ui/hooks/useIsKeyboardOpen';
import { useMatchBegun } from '../../ui/hooks/useMatchBegun';
import { usePending } from '../../ui/hooks/usePending';
import { Icon } from '../../ui/Icon';
import { AboveKeyboard } from '../../ui/layout/AboveKeyboard';
import { FooterButton } from '../../ui/layout/FooterButton';
import { List } from '../../ui/layout/List';
import { Screen } from '../../ui/layout/Screen';
import { Loader } from '../../ui/Loader';
import { NotLoaded } from '../../ui/NotLoaded';
import { TextView } from '../../ui/TextView';
import { GuestRow } from './invite/GuestRow';
import {
  getInvitedIds,
  hasGuests,
  isInvited,
  noGuests,
  toggleAll,
  toggleRival,
} from './invite/invitation';
import { LeagueCodeCard } from './invite/LeagueCodeCard';
import { useRivals } from './invite/useRivals';

/** Invites friends by the league's code, and rivals, the match lobby and the club directly. */
export function LeagueInvite(props: LeagueScreenProps<Routes['LeagueInvite']>) {
  const { navigation, actions, socialReducer } = props;
  const {
    leagueDetails: league = {},
    fromPrivateLeague,
    matchStatus,
  } = navigation.state.params ?? {};
  const { allFriendsList: rows, userClub, userClubLoaded } = socialReducer;
  const club = userClub[0];
  const hasMatchStarted = useMatchBegun(league.match_id);
  /** Above the keyboard, there is only room for the list of rivals. */
  const isTyping = useIsKeyboardOpen();
  const [guests, setGuests] = useState(noGuests);
  const rivals = useRivals(actions);
  useEnsureLoaded(userClubLoaded, () => actions.userClub());

  const leave = () => {
    if (!fromPrivateLeague) return navigation.goBack();
    navigation.leaveFor('LeagueDetails', {
      league,
      leagueId: league.id,
      matchId: league.match_id,
      matchStatus,
      maxLimit: league.max_limit,
      leagueType: league.league_type,
      leagueCancelled: false,
      fromInviteLeague: true,
    });
  };
  const [ifFocused] = useIfFocused();
  const [isSubmitting, invite] = usePending(async () => {
    if (league.id === undefined) return;
    const leaveIfFocused = ifFocused(leave);
    const isSent = await actions.sendLeagueInvitation(
      getInvitedIds(guests, rows),
      guests.club ? club?.id : [],
      league.id,
      guests.lobby,
      guests.all,
    );
    if (isSent) leaveIfFocused();
  });

  const lobby = (
    <GuestRow
      variant="group"
      name="Invite in Match Lobby"
      isInvited={guests.lobby}
      picture={<Icon name={matchNavIcons.lobby} width={26} height={24} />}
      onPress={() => setGuests((current) => ({ ...current, lobby: !current.lobby }))}
    />
  );
  const hasRivals = rows.length > 0;
  return (
    <Screen
      title="Invite Friends"
      subtitle={hasMatchStarted && 'The match has started'}
      onBack={leave}
      isToastAtBottom
    >
      <AboveKeyboard>
        <List
          data={rows}
          keyExtractor={({ id }, index) => String(id ?? index)}
          extraData={guests}
          renderItem={({ item: rival, index }) => (
            <GuestRow
              variant={index % 2 === 0 ? 'dark' : 'plain'}
              name={rival.team_name}
              isInvited={isInvited(guests, rival)}
              picture={<Avatar sm src={rival.profile_photo_small} />}
              onPress={() =>
                setGuests((current) => toggleRival(current, rival, rows, !!rivals.searched))
              }
            >
              <LevelBadge level={rival.level} />
            </GuestRow>
          )}
          onRefresh={rivals.refresh}
          onEndReached={rivals.loadMore}
          ListHeaderComponent={
            <>
              {!hasMatchStarted && !isTyping && <LeagueCodeCard league={league} />}
              <View style={styles.search}>
                <InputBox
                  name="searchName"
                  label="Enter team name to find your rival"
                  returnKeyType="search"
                  value={rivals.searched}
                  onChange={rivals.search}
                  showValidationError={rivals.isRefused}
                  {...validationMessage.searchName}
                />
              </View>
              {hasRivals && !rivals.searched && (
                <View style={styles.titles}>
                  <Checkbox
                    label="Name"
                    active={guests.all}
                    onChange={() => setGuests((current) => toggleAll(current, rows))}
                  />
                  <TextView light>Level</TextView>
                </View>
              )}
              {(hasRivals || rivals.isLoaded) && !isTyping && lobby}
              {hasRivals && club && !isTyping && (
                <GuestRow
                  variant="group"
                  name={`${club.club_name ?? 'Yours'} (club)`}
                  isInvited={guests.club}
                  picture={<ClubPicture club={club} size={30} />}
                  onPress={() => setGuests((current) => ({ ...current, club: !current.club }))}
                />
              )}
            </>
          }
          empty={
            rivals.isLoaded && rivals.hasFailed ? (
              <NotLoaded
                imageUrl={require('../../imagesv2/standings/no_rivals.svg')}
                height={100}
                contentName="your rivals"
                onRetry={rivals.refresh}
              />
            ) : rivals.isLoaded ? (
              <EmptyState
                imageUrl={require('../../imagesv2/standings/no_rivals.svg')}
                height={100}
                description={
                  rivals.searched
                    ? 'No rival with this team name'
                    : 'Make rivals to challenge them in this league or share from the above button'
                }
              />
            ) : (
              <Loader description="Finding your Rivals ..." />
            )
          }
        />
        {hasMatchStarted && !isSubmitting ? (
          <FooterButton label="SEE LEAGUE" onPress={leave} />
        ) : (
          (hasRivals || guests.lobby) &&
          (!isTyping || hasGuests(guests)) && (
            <FooterButton
              label="CHALLENGE RIVALS"
              enablethrottle
              disabled={!hasGuests(guests)}
              loading={isSubmitting}
              onPress={invite}
            />
          )
        )}
      </AboveKeyboard>
    </Screen>
  );
}

const styles = StyleSheet.create({
  search: { paddingTop: 8, paddingHorizontal: 16, paddingBottom: 8 },
  titles: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 16,
  },
});
