/*
 * Shows a rival's squad beside one of the user's own, with a points bar above each group of
 * players. Squads and the player map arrive through `comparison`; the only local state is the id
 * of the user's squad on display. Each render finds that squad, splits both squads with
 * `compareSquads`, and hands the groups to bars and tiles, with the rival on the left and the user
 * on the right. Until a rival squad, an own squad and some players are present, a skeleton takes
 * their place.
 */
import { type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { callAllEvents } from '../../../core/analytics';
import { orZero } from '../../../core/lists';
import { CRICKET, FOOTBALL, KABADDI, eventPrefix } from '../../../core/matches/sports';
import { sameId, type Id } from '../../../core/records/id';
import type { LeagueEntry } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';
import type { Player } from '../../../core/records/squad';
import type { RootState } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { SquadMark, type SquadMarkName } from '../../../ui/game/SquadMark';
import { useStableCallback } from '../../../ui/hooks/useStableCallback';
import { Scroll } from '../../../ui/layout/Scroll';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { openProfile } from '../details/openEntry';
import { compareSquads, type ComparedPlayer, sumOf } from './compareSquads';
import { ComparisonPlayerTile, formatPoints } from './ComparisonPlayerTile';
import { ComparisonSideCard } from './ComparisonSideCard';
import { ComparisonSkeleton } from './ComparisonSkeleton';
import type { Comparison, ComparisonKey } from './useComparison';

export interface RivalSquadComparisonProps extends Pick<ComparisonKey, 'rivalInfo' | 'actions'> {
  comparison: Comparison;
  sportId: Id;
  matchStatus?: MatchStatus;
  /** The user's row of the standings, which contains the winnings. */
  ownInfo?: LeagueEntry;
  /** True if both users have rank 1, so that there is no winner. */
  isTied?: boolean;
  /** Scrolls with the squads. */
  header?: ReactElement;
  onRefresh?: () => unknown;
  navigation: Navigation;
}

/**
 * Maps sport ids to breakdown screens. A lookup with another sport's id gives undefined, which
 * `open` tests before navigating.
 */
const breakdownRoutes = {
  [CRICKET]: 'CricketPlayerBreakDown',
  [FOOTBALL]: 'FootballPlayerBreakDown',
  [KABADDI]: 'KBPlayerBreakDown',
} as const;

export function RivalSquadComparison(props: RivalSquadComparisonProps) {
  const { comparison, sportId, matchStatus, rivalInfo, ownInfo, actions, navigation } = props;
  const { matchId, players, rival, own } = comparison;
  const user = useSelector((state: RootState) => state.userReducer.userData);
  // Undefined until the first render with a squad. It holds an id rather than a position, because
  // a position would point to another squad after re-sorting.
  const [selectedId, setSelectedId] = useState<Id>();
  // Finds the squad by its id: squads are sorted by points, and change places during the match.
  const index = Math.max(
    own.findIndex(({ id }) => sameId(id, selectedId)),
    0,
  );
  // A failed search gives -1, which `Math.max` raises to 0, so the first squad is the fallback.
  // With no squads at all this is still undefined, hence the checks below.
  const squad = own[index];
  // Stores the fallback as the selection during rendering, and React then renders again at once.
  // Without this, a squad shown by default would be swapped when the order changes: with [A, B], A
  // is stored, and after B overtakes it the list [B, A] gives index 1, still A. The comparison
  // stops the loop, since the ids are equal on the next pass.
  if (squad && squad.id !== selectedId) setSelectedId(squad.id);

  // Starts both reloads together and settles when both have finished, or as soon as one rejects. A
  // missing `onRefresh` contributes undefined, which counts as finished.
  const refresh = () => Promise.all([comparison.reload(), props.onRefresh?.()]);
  const isCancelled = matchStatus === 'cancelled';
  // Shared by the tiles as their press handler. The event is logged before the checks, so taps in
  // a cancelled match are logged as well.
  const open = useStableCallback((player?: Player) => {
    callAllEvents(`${eventPrefix(sportId)}_plyr_pts_brkup`, user.id);
    // The cast only satisfies the type checker: the result can still be undefined at run time.
    const route = breakdownRoutes[Number(sportId) as keyof typeof breakdownRoutes];
    if (isCancelled || !route) {
      actions.showErrorMessage({
        isSuccess: false,
        title: 'Match Cancelled!',
        description: "Points won't be calculated for the cancelled match.",
      });
    } else navigation.navigate(route, { player, is_playing: player?.is_playing, matchId });
  });

  // This return has to stay below the hooks, since React needs the same hooks in each render. The
  // scroll view and header are kept, so that pulling to refresh works while the skeleton is shown.
  if (!rival || !squad || players.size === 0) {
    return (
      <Scroll onRefresh={refresh}>
        {props.header}
        <ComparisonSkeleton />
      </Scroll>
    );
  }

  // The bars add up the points computed here, whereas the side cards show the `total_points`
  // stored with the squads, so the two figures come from different sources.
  const { rival: rivalSide, own: ownSide, common } = compareSquads(rival, squad, players);
  // A plain function rather than a component, so the key lands on the tile itself, as the mapped
  // columns need. It accepts undefined, as for a rival without a supersub, and then still returns
  // a tile, which keeps both halves of the row filled.
  const tile = (compared?: ComparedPlayer, borderColor?: string) => (
    <ComparisonPlayerTile
      key={compared?.player?.id}
      {...compared}
      {...{ sportId, matchStatus, borderColor }}
      onPress={open}
    />
  );
  // Sums each side separately. If the rival's captain has 10 points and the vice-captain 20, the
  // left figure is 2 × 10 + 1.5 × 20 = 50.
  const bar = (
    title: string,
    left: readonly ComparedPlayer[],
    right: readonly ComparedPlayer[],
  ) => <ComparisonPointsBar {...{ title, matchStatus }} rival={sumOf(left)} user={sumOf(right)} />;
  // Hides the rival's winnings if the user's are unknown: alone, they would look like a victory.
  const getWonAmount = (entry?: LeagueEntry) =>
    matchStatus === 'completed' &&
    ownInfo &&
    !props.isTied &&
    entry?.is_payment_done &&
    entry.is_won
      ? entry.won_amount
      : undefined;

  // The common players are passed for both sides, because they count the same in either squad;
  // their bar therefore compares equal sums. The supersub section depends on the user's squad
  // alone, and a rival without one adds an empty list, which sums to 0. The step buttons store the
  // id of the neighbouring squad; at either end of the list the callback is undefined, and with a
  // single squad there are no steps.
  return (
    <Scroll onRefresh={refresh}>
      {props.header}
      <View style={styles.page}>
        <View style={styles.pair}>
          <ComparisonSideCard
            title={rivalInfo?.user_profile_name}
            photo={rivalInfo?.profile_photo_small}
            onAvatarPress={() => rivalInfo && openProfile(rivalInfo, { navigation })}
            squadName={rivalInfo?.team_name}
            totalPoints={orZero(rival.total_points ?? rivalInfo?.total_points)}
            won={getWonAmount(rivalInfo)}
            matchStatus={matchStatus}
          />
          <ComparisonSideCard
            isOwn
            title="You"
            photo={user.profile_photo_small}
            squadName={squad.team_name}
            totalPoints={orZero(squad.total_points)}
            won={getWonAmount(ownInfo)}
            matchStatus={matchStatus}
            steps={
              own.length > 1
                ? {
                    back: index > 0 ? () => setSelectedId(own[index - 1]?.id) : undefined,
                    next:
                      index < own.length - 1 ? () => setSelectedId(own[index + 1]?.id) : undefined,
                  }
                : undefined
            }
          />
        </View>

        {bar(
          'C & VC',
          [rivalSide.captain, rivalSide.viceCaptain],
          [ownSide.captain, ownSide.viceCaptain],
        )}
        <Pair mark="captain">
          {tile(rivalSide.captain, palette.primary)}
          {tile(ownSide.captain, palette.primary)}
        </Pair>
        <Pair mark="viceCaptain">
          {tile(rivalSide.viceCaptain, palette.secondary)}
          {tile(ownSide.viceCaptain, palette.secondary)}
        </Pair>

        {rivalSide.unique.length + ownSide.unique.length > 0 && (
          <>
            {bar('Unique points', rivalSide.unique, ownSide.unique)}
            <View style={styles.pair}>
              <View style={styles.column}>{rivalSide.unique.map((one) => tile(one))}</View>
              <View style={styles.column}>{ownSide.unique.map((one) => tile(one))}</View>
            </View>
          </>
        )}

        {bar('Common points', common, common)}
        <View style={styles.pair}>
          <View style={styles.column}>{common.map((one) => tile(one))}</View>
          <View style={styles.column}>{common.map((one) => tile(one))}</View>
        </View>

        {ownSide.superSub?.player && (
          <>
            {bar('Supersub', rivalSide.superSub ? [rivalSide.superSub] : [], [ownSide.superSub])}
            <Pair mark="superSub">
              {tile(rivalSide.superSub, palette.superSubOrange)}
              {tile(ownSide.superSub, palette.superSubOrange)}
            </Pair>
          </>
        )}
      </View>
    </Scroll>
  );
}

interface PairProps {
  mark: SquadMarkName;
  /**
   * Exactly two children in a fixed order: the left one, then the right one. `Pair` takes them
   * apart by position.
   */
  children: [ReactNode, ReactNode];
}

/**
 * The mark comes last so that it is drawn over the two columns, across the gap between them.
 */
const Pair = ({ mark, children: [left, right] }: PairProps) => (
  <View style={styles.pair}>
    <View style={styles.column}>{left}</View>
    <View style={styles.column}>{right}</View>
    <View style={styles.mark}>
      <SquadMark role={mark} size={24} />
    </View>
  </View>
);

interface ComparisonPointsBarProps {
  title: string;
  rival: number;
  user: number;
  matchStatus?: MatchStatus;
}

/**
 * Dims the smaller figure; with equal points neither is dimmed. Both figures have the same fixed
 * width, so the title stays centred however many digits they have.
 */
const ComparisonPointsBar = ({ title, rival, user, matchStatus }: ComparisonPointsBarProps) => {
  // False renders nothing, so a cancelled match shows no unit. An unknown status still shows it.
  const unit = matchStatus !== 'cancelled' && <TextView extraSmall> pts</TextView>;
  return (
    <View style={styles.bar}>
      <TextView smallBold width={90} opacity={rival < user ? 0.6 : 1} style={tabular}>
        {formatPoints(rival, matchStatus)}
        {unit}
      </TextView>
      <View style={styles.title}>
        <TextView extraSmallBold>{title}</TextView>
      </View>
      <TextView smallBold width={90} align="right" opacity={user < rival ? 0.6 : 1} style={tabular}>
        {formatPoints(user, matchStatus)}
        {unit}
      </TextView>
    </View>
  );
};

/**
 * The `marginLeft` of -12 is half of the mark's size of 24 and centres it on the 50% line, so the
 * two must change together.
 */
const styles = StyleSheet.create({
  page: { gap: 8, padding: 12, paddingBottom: 48 },
  pair: { flexDirection: 'row', gap: 8 },
  column: { flex: 1, gap: 8 },
  mark: { position: 'absolute', left: '50%', top: 13, marginLeft: -12 },
  bar: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 4,
  },
  title: {
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: palette.lightforeground,
  },
});
