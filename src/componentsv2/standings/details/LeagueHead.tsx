/*
 * Builds the part above a league's standings: the league card, the user's result, and banners and
 * controls that depend on the league and match. `LeagueHead` decides on most of these from its
 * props and passes them on whole. The review banner makes its own decision, since it also needs
 * the match from the store.
 */
import dayjs from 'dayjs';
import type { Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import type { Id } from '../../../core/records/id';
import type { JoinedLeague } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';
import type { RootState } from '../../../core/store';
import { arrowDown } from '../../../imagesv2/standings/arrows';
import type { Navigation } from '../../../shell/NavigationService';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { PrivateLeague, Review } from '../banners';
import { JoinedLeagueCard } from '../joined/JoinedLeagueCard';
import { LeagueButtons } from './LeagueButtons';
import { LeagueResult } from './LeagueResult';
import { sortLabels } from './SortSheet';
import { countFirstRanks, getWinnings, isInReview } from './standings';
import type { Sorting } from './useStandings';

interface LeagueHeadProps {
  league: JoinedLeague;
  matchId: Id;
  sportId: Id;
  matchStatus?: MatchStatus;
  userId?: Id;
  /**
   * Used here only for the label; the list itself is sorted elsewhere, and `showSorting` is called
   * to change the order.
   */
  sort: Sorting;
  showSorting: () => void;
  /** Offers to create another squad. */
  showPickSquad: () => void;
  /** The row of buttons, which `LeagueTour` measures. */
  buttons?: Ref<View>;
  actions: Actions;
  navigation: Navigation;
}

export function LeagueHead(props: LeagueHeadProps) {
  const { league, matchId, matchStatus, userId, actions, navigation } = props;
  // The double negation matters for a timestamp of 0 or an empty string: React Native would try to
  // render the bare value outside a text element and fail.
  return (
    <View style={styles.head}>
      <JoinedLeagueCard
        type="details"
        rankOneteams={countFirstRanks(league)}
        leagueMaxLimit={league.max_limit}
        {...{ league, matchId, matchStatus, actions, navigation }}
      />
      <LeagueResult {...{ league, userId, matchStatus, navigation }} />
      {league.owner_type === 'user_created' && (
        <PrivateLeague
          profilePic={league.profile_photo_small}
          name={league.name}
          style={styles.banner}
        />
      )}
      <PointsInReview {...props} />
      {!!league.points_last_updated && <LastUpdated {...props} />}
      {matchStatus === 'upcoming' && <LeagueButtons {...props} />}
    </View>
  );
}

/**
 * A separate component, so that a change of the match's review state renders just the banner again
 * and not the whole head.
 */
function PointsInReview({ league, matchId, matchStatus, userId }: LeagueHeadProps) {
  const isMatchInReview = useSelector(({ leaguesReducer }: RootState) =>
    isInReview(leaguesReducer.matchData[matchId]),
  );
  // The banner is left out for a cancelled league, and also once the user has winnings above 0,
  // even if the match is still in review.
  if (!isMatchInReview || league.is_cancelled || getWinnings(league, userId, matchStatus).won > 0)
    return null;
  return <Review style={styles.banner} />;
}

/**
 * Expects `points_last_updated` to be set, as the parent checks: dayjs would turn undefined into
 * the current time. The format is a 12-hour clock in the device's time zone, so 14:05 reads
 * "02:05pm". The sorting chip appears for 'pyramid' leagues alone, and its `hitSlop` of 6 extends
 * the height of 32 to a touch area of 44.
 */
function LastUpdated({ league, sort, showSorting }: LeagueHeadProps) {
  return (
    <View style={styles.updated}>
      <TextView extraSmallLight>
        {'Last updated at '}
        <TextView style={styles.figure}>
          {dayjs(league.points_last_updated).format('hh:mma')}
        </TextView>
      </TextView>
      {league.league_type === 'pyramid' && (
        <Pressable
          accessibilityRole="button"
          hitSlop={6}
          onPress={showSorting}
          style={({ pressed }) => [styles.chip, pressed && styles.pressed]}
        >
          <TextView extraSmallLight>
            {'Sort squad by '}
            <TextView style={styles.figure}>{sortLabels[sort]}</TextView>
          </TextView>
          <Icon name={arrowDown} width={15} height={15} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The row's minimum height equals the chip's 32, so it is equally high without a chip. If time and
 * chip don't fit side by side, the chip wraps to a second line.
 */
const styles = StyleSheet.create({
  head: { paddingTop: 12, paddingHorizontal: 16 },
  banner: { marginBottom: 8 },
  updated: {
    minHeight: 32,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    gap: 8,
    marginBottom: 8,
  },
  figure: { ...tabular, fontFamily: bold, fontSize: 12, color: '#fff' },
  chip: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    // Narrow, so that the longest label fits beside the time on small phones.
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: 'rgba(255, 255, 255, 0.2)',
  },
  pressed: { backgroundColor: palette.emptyState },
});
