import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { profileParams } from '../../../core/profileParams';

import type { Id } from '../../../core/records/id';
import type { PeriodStandings } from '../../../core/records/leaderboard';
import type { LeaderboardStanding } from '../../../core/records/user';
import type { RootState } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { Loader } from '../../../ui/Loader';
import { TextView } from '../../../ui/TextView';
import { BouncingImage } from '../banners/BouncingImage';
import { LeaderboardPodium } from './LeaderboardPodium';
import { LeaderboardPrizeCard } from './LeaderboardPrizeCard';
import { LeaderboardTable } from './LeaderboardTable';
import { getPodium } from './podium';

interface LeaderboardPaneProps {
  activeKey: string;
  /** Undefined until loaded. */
  standings?: PeriodStandings;
  isIplLeaderboard?: boolean;
  navigation: Pick<Navigation, 'navigate'>;
}

export function LeaderboardPane(props: LeaderboardPaneProps) {
  const { activeKey, standings, isIplLeaderboard, navigation } = props;
  const {
    leaderboard = [],
    winning_split_up: winningSplitUp,
    is_payment_done: isPaid,
  } = standings ?? {};
  const myId = useSelector(({ userReducer }: RootState) => userReducer.userData.id);
  if (!standings) return <Loader description="Fetching Leaderboard" contentName="The standings" />;
  // Until a match is completed, the user is alone in the standings.
  if (leaderboard.length < 2) return <NothingPlayed />;

  const open = (standing: LeaderboardStanding, friendId: Id | undefined) =>
    navigation.navigate(
      'FriendProfile',
      profileParams(standing.user_id, {
        teamName: standing.user_profile_name,
        friendId,
        profilePicture: standing.profile_photo_small,
        xp: standing.level,
      }),
    );

  const { steps, others } = getPodium(leaderboard);
  return (
    <LeaderboardTable
      leaderBoard={others}
      userId={myId}
      header={
        <>
          {!isPaid && <LeaderboardPrizeCard {...{ winningSplitUp, activeKey, isIplLeaderboard }} />}
          <LeaderboardPodium
            {...{ steps, isPaid }}
            onPress={(standing) => open(standing, standing.user_id)}
          />
        </>
      }
      onSelect={(standing) => open(standing, standing.id ?? standing.user_id)}
    />
  );
}

export const NothingPlayed = () => (
  <View style={styles.middle}>
    <BouncingImage
      source={require('../../../imagesv2/leaderboard/no_results_yet.svg')}
      size={240}
    />
    <TextView smallBold align="center">
      Matches not completed yet.
    </TextView>
    <TextView extraSmall align="center" opacity={0.8} mt={8} style={styles.text}>
      Come back again after a match completes in this leaderboard time period to check ranks.
    </TextView>
  </View>
);

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  text: { maxWidth: 280 },
});
