import { useRef, useState, type Ref } from 'react';
import type { View } from 'react-native';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { sameId, type Id } from '../../../core/records/id';
import type { JoinedLeague, LeagueEntry } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';
import { type RootState, store } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { useWhenSquadsLoaded } from '../../leagues/leaguescomponent/gates/useWhenSquadsLoaded';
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
  /** As passed by the caller until it is loaded. */
  league?: JoinedLeague;
  /** True if the Redux store contains the league. Its standings are stored there. */
  isInStore: boolean;
  matchId: Id;
  sportId: Id;
  matchStatus?: MatchStatus;
  userId?: Id;
  showPickSquad: () => void;
  /** The row of buttons, which `LeagueTour` measures. */
  buttons?: Ref<View>;
  actions: Actions;
  navigation: Navigation;
}

export function LeagueStandings(props: LeagueStandingsProps) {
  const { leagueKey, league, isInStore, matchId, matchStatus, userId, actions } = props;
  const { leagueId, isMega } = leagueKey;
  const [sort, setSort] = useState<Sorting>('rank');
  const [isSorting, setSorting] = useState(false);
  const isMatchInReview = useSelector(({ leaguesReducer }: RootState) =>
    isInReview(leaguesReducer.matchData[matchId]),
  );
  const leaderboard = useRef<LeaderboardHandle>(null);
  const whenSquadsLoaded = useWhenSquadsLoaded(matchId, actions);
  const { reload, ...standings } = useStandings({
    league: leagueKey,
    // Reloads the standings when points change, when prizes are final, and when users join.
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
    // Until the players are loaded, the preview of the user's squad would be empty.
    if (players || !sameId(entry.user_id, userId)) show();
    else void whenSquadsLoaded(show);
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
