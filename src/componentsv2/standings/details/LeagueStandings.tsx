import { useRef, useState, type Ref } from 'react';
import type { View } from 'react-native';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { sameId, type Id } from '../../../core/records/id';
import type { JoinedLeague, LeagueEntry } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';
import { type RootState, store } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { useWithSquads } from '../../leagues/leaguescomponent/gates/useWithSquads';
import {
  RivalSquadComparison,
  type RivalSquadComparisonProps,
} from '../comparison/RivalSquadComparison';
import { type ComparisonKey, useComparison } from '../comparison/useComparison';
import { LeagueHead } from './LeagueHead';
import { type LeaderboardHandle, LeagueLeaderboard } from './LeagueLeaderboard';
import { openEntry, openProfile } from './openEntry';
import { SortSheet } from './SortSheet';
import { getLastHighlightedRank, isDuel, isInReview, isTied } from './standings';
import { useStandings, type LeagueKey, type Sorting } from './useStandings';

interface LeagueStandingsProps {
  leagueKey: LeagueKey;
  /** As far as it is known. */
  league?: JoinedLeague;
  /** The store has the league, so that standings can be kept with it. */
  isInStore: boolean;
  matchId: Id;
  sportId: Id;
  matchStatus?: MatchStatus;
  userId?: Id;
  showPickSquad: () => void;
  /** Told where the league's buttons are. */
  buttons?: Ref<View>;
  actions: Actions;
  navigation: Navigation;
}

/** The league, and below it who leads. */
export function LeagueStandings(props: LeagueStandingsProps) {
  const { leagueKey, league, isInStore, matchId, matchStatus, userId, actions } = props;
  const { leagueId, isMega } = leagueKey;
  const [sort, setSort] = useState<Sorting>('rank');
  const [isSorting, setSorting] = useState(false);
  const isMatchInReview = useSelector(({ leaguesReducer }: RootState) =>
    isInReview(leaguesReducer.matchData[matchId]),
  );
  const leaderboard = useRef<LeaderboardHandle>(null);
  const withSquads = useWithSquads(matchId, actions);
  const { reload, ...standings } = useStandings({
    league: leagueKey,
    // The prizes come later than the last points, and before the match others join.
    version: isInStore
      ? [league?.points_last_updated, isMatchInReview, league?.total_count].join()
      : undefined,
    getFirstVisibleIndex: () => leaderboard.current?.getFirstVisibleIndex() ?? 0,
    matchStatus,
    sort,
    actions,
  });

  const refresh = async () => {
    if (!isMega) {
      void actions.getInvidualLeaguesById(leagueId);
      await actions.joinedLeaguesByMatchId(matchId);
    }
    await reload();
  };
  const header = (
    <>
      {league && (
        <LeagueHead {...props} {...{ league, sort }} showSorting={() => setSorting(true)} />
      )}
    </>
  );
  if (league && isDuel(league, matchStatus)) {
    const rows = league.leaderboard ?? [];
    return (
      <Duel
        {...props}
        leagueId={leagueId}
        ownInfo={rows.find((entry) => sameId(entry.user_id, userId))}
        rivalInfo={rows.find((entry) => !sameId(entry.user_id, userId))}
        isTied={isTied(league)}
        header={header}
        onRefresh={refresh}
      />
    );
  }
  const context = { ...props, leagueId, isMegaLeagueComparison: isMega };
  const open = (entry: LeagueEntry) => {
    const show = () => openEntry(entry, context);
    const { players } = store.getState().leaguesReducer.squadsByMatchId[matchId] ?? {};
    // Without its players, the own squad would be an empty ground.
    if (players || !sameId(entry.user_id, userId)) show();
    else void withSquads(show);
  };
  return (
    <>
      <LeagueLeaderboard
        handle={leaderboard}
        rows={league?.leaderboard}
        lastPaid={league ? getLastHighlightedRank(league, matchStatus) : 0}
        isCancelled={league?.is_cancelled}
        header={header}
        onRefresh={refresh}
        onPress={open}
        onPressAvatar={(entry) => openProfile(entry, context)}
        {...standings}
        userId={userId}
      />
      <SortSheet
        isOpen={isSorting}
        onClose={() => setSorting(false)}
        onChoose={(choice) => {
          setSort(choice);
          setSorting(false);
        }}
      />
    </>
  );
}

const Duel = (props: ComparisonKey & Omit<RivalSquadComparisonProps, 'comparison'>) => (
  <RivalSquadComparison {...props} comparison={useComparison(props)} />
);
