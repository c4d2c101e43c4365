import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import type { JoinedLeague, LeagueEntry } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';
import type { Navigation } from '../../../shell/NavigationService';
import { UserPhoto } from '../../../ui/game/UserPhoto';
import { TextView } from '../../../ui/TextView';
import { bold, tabular } from '../../../ui/theme/fonts';
import { Banner } from './Banner';

interface MegaLeagueProps {
  /** The squad that is compared with that of `user`. */
  opponent: LeagueEntry;
  user: LeagueEntry;
  league: JoinedLeague;
  matchId: Id;
  matchStatus?: MatchStatus;
  /** "ckt" or "fb", for analytics. */
  sportName: string;
  userId?: Id;
  actions: Pick<Actions, 'getMegaLeagueLeaderBoard'>;
  navigation: Pick<Navigation, 'navigate'>;
}

/** Compares the user's squad with another one of the mega league. */
export function MegaLeague(props: MegaLeagueProps) {
  const { opponent, user, league, matchId, matchStatus } = props;
  const open = () => {
    const { id: leagueId = '', max_limit: maxLimit, league_type: leagueType } = league;
    props.navigation.navigate('LeagueDetails', {
      league: { ...league, leaderboard: [] },
      leagueId,
      matchId,
      matchStatus,
      maxLimit,
      leagueType,
      leagueCancelled: true,
      isMegaLeagueComparison: true,
    });
    callAllEvents(`${props.sportName}_jndleg_open`, props.userId, { leagueId, matchId });
    void props.actions.getMegaLeagueLeaderBoard(matchId, leagueId);
  };
  return (
    <Banner
      background={require('../../../imagesv2/leagues/banner/mega-comparison.svg')}
      height={100}
      onPress={open}
    >
      <UserPhoto src={opponent.profile_photo_small} style={styles.face} />
      <View style={styles.side}>
        <Points total={opponent.total_points} />
        <TextView extraSmall truncate>
          {opponent.team_name}
        </TextView>
        <TextView extraSmall style={tabular}>{`Won ₹${opponent.won_amount ?? 0}`}</TextView>
      </View>
      <TextView extraSmallBold align="center" width={48}>
        Mega League
      </TextView>
      <View style={[styles.side, styles.own]}>
        <Points total={user.total_points} />
        <TextView extraSmall>You</TextView>
        <TextView extraSmall style={tabular}>
          {user.won_amount}
        </TextView>
      </View>
      <UserPhoto src={user.profile_photo_small} style={styles.face} />
    </Banner>
  );
}

const Points = ({ total = 0 }: { total?: number }) => (
  <TextView truncate style={styles.points}>{`${total} pts`}</TextView>
);

const styles = StyleSheet.create({
  face: { width: 45, height: 45, marginHorizontal: 6, borderRadius: 22.5 },
  side: { flex: 1 },
  own: { alignItems: 'flex-end' },
  points: { ...tabular, fontFamily: bold, color: '#ffee00' },
});
