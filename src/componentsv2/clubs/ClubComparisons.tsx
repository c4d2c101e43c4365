import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { ClubBattle, ClubBattleMember, ClubStanding } from '../../api/clubs';
import { profileParams } from '../../core/profileParams';
import type { Routes } from '../../shell/NavigationService';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { useLoad } from '../../ui/hooks/useLoad';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { BackButton } from '../../ui/layout/BackButton';
import { Body, Header, Left, Right } from '../../ui/layout/Header';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { Loader } from '../../ui/Loader';
import { TextView } from '../../ui/TextView';
import { card } from '../../ui/theme/card';
import { icons } from '../../ui/theme/icons';
import { palette } from '../../ui/theme/palette';
import { LiveMatchHeader } from '../leagues/leaguescomponent/header/LiveMatchHeader';
import { createBattleBoard, getNeighborRank, sortByPoints } from './battle/battle';
import { ClubBattleCard } from './battle/ClubBattleCard';
import { ClubPicker } from './battle/ClubPicker';
import { MemberColumn } from './battle/MemberColumn';

export function ClubComparisons(props: LeagueScreenProps<Routes['ClubComparisons']>) {
  const { navigation, actions, leaguesReducer, userReducer } = props;
  const {
    clubList = [],
    rivalClubId = 0,
    matchid = '',
    myclub = {},
  } = navigation.state.params ?? {};
  const [board] = useState(() => createBattleBoard(clubList));
  const [rank, setRank] = useState(rivalClubId);
  const [battles, setBattles] = useState<Readonly<Record<string, ClubBattle>>>({});
  const [latestBattle, setLatestBattle] = useState<ClubBattle>();
  const [isPicking, setPicking] = useState(false);
  const rival = board.byRank.get(rank);
  const rivalId = rival?.club_id;

  const load = async () => {
    if (rivalId === undefined || myclub.club_id === undefined) return true;
    return actions.getClubBattle(myclub.club_id, rivalId, matchid, (response) => {
      setBattles((current) => ({ ...current, [rivalId]: response }));
      setLatestBattle(response);
    });
  };
  useLoad(load, { deps: [rivalId] });
  // The user's own side is the same in all battles. The other club's points are in the list.
  const { rivalClubRank = rival, rivalClubUsers } = battles[String(rivalId)] ?? {};
  const battle = { ...latestBattle, rivalClubRank, rivalClubUsers };

  const openClub = ({ club_id: clubId }: ClubStanding) =>
    navigation.navigate('ClubDetail', { clubId, from: 'club_leaderboard' });
  const openProfile = (member: ClubBattleMember) => {
    const { user_id: id, username: teamName, profile_photo_small: profilePicture } = member;
    const friend = { teamName, friendId: id, profilePicture };
    navigation.navigate('OtherUserProfile', profileParams(id, friend));
  };
  const match = leaguesReducer.matchData[matchid];

  return (
    <Screen
      header={
        <Header style={styles.header}>
          <Left>
            <BackButton onPress={navigation.goBack} />
          </Left>
          <Body>{match && <LiveMatchHeader matchData={match} />}</Body>
          <Right />
        </Header>
      }
    >
      {!latestBattle || !rival ? (
        <Loader description="Loading club battle..." contentName="The points" />
      ) : (
        <Scroll contentContainerStyle={styles.page}>
          <View style={styles.selector}>
            <Arrow
              label="Club above"
              icon={icons.leftArrow}
              isEnd={rank === board.first}
              onPress={() => setRank(getNeighborRank(board, rank, -1))}
            />
            <Pressable
              accessibilityRole="button"
              onPress={() => setPicking(true)}
              style={({ pressed }) => [styles.name, pressed && styles.pressed]}
            >
              <TextView extraSmall opacity={0.5}>
                Compare with
              </TextView>
              <TextView smallBold truncate>
                {rival.club_name || '[Retired]'}
              </TextView>
            </Pressable>
            <Arrow
              label="Club below"
              icon={icons.rightArrow}
              isEnd={rank === board.last}
              onPress={() => setRank(getNeighborRank(board, rank, 1))}
            />
          </View>
          <ClubBattleCard own={myclub} rival={rival} battle={battle} onPress={openClub} />
          <TextView h3 accessibilityRole="header" style={styles.heading}>
            Points scored by Members
          </TextView>
          <View style={styles.columns}>
            <MemberColumn
              members={sortByPoints(battle.clubUsers)}
              total={myclub.total_points}
              userId={userReducer.userData.id}
              onPress={openProfile}
            />
            <MemberColumn
              isMirrored
              members={sortByPoints(battle.rivalClubUsers)}
              total={rival.total_points}
              onPress={openProfile}
            />
          </View>
        </Scroll>
      )}
      <ClubPicker
        isOpen={isPicking}
        onClose={() => setPicking(false)}
        clubs={clubList}
        onPick={setRank}
      />
    </Screen>
  );
}

interface ArrowProps {
  label: string;
  icon: string;
  isEnd: boolean;
  onPress: () => void;
}

const Arrow = ({ label, icon, isEnd, onPress }: ArrowProps) => (
  <IconButton
    accessibilityLabel={label}
    width={44}
    height={44}
    disabled={isEnd}
    onPress={onPress}
    bgColor={palette.emptyState}
    style={[styles.arrow, isEnd && styles.end]}
  >
    <Icon name={icon} width={12} height={20} />
  </IconButton>
);

const styles = StyleSheet.create({
  header: { flexWrap: 'nowrap' },
  page: { paddingBottom: 24 },
  selector: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    paddingVertical: 12,
  },
  name: {
    ...card,
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    paddingVertical: 4,
    paddingHorizontal: 12,
  },
  pressed: { opacity: 0.7 },
  arrow: { borderRadius: 22 },
  end: { opacity: 0.4 },
  heading: { marginTop: 20, marginBottom: 12, marginHorizontal: 16 },
  columns: { flexDirection: 'row', gap: 16, paddingHorizontal: 16 },
});
