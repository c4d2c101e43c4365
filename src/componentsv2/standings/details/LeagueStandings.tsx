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
import { LeagueLeaderboard, type Reader } from './LeagueLeaderboard';
import { openEntry, openProfile } from './openEntry';
import { SortSheet } from './SortSheet';
import { isDuel, isInReview, isTied, markedRanks } from './standings';
import { useStandings, type LeagueKey, type Sorting } from './useStandings';

interface LeagueStandingsProps {
  leagueKey: LeagueKey;
  /** As far as it is known. */
  league?: JoinedLeague;
  /** The store has the league, so that standings can be kept with it. */
  isKnown: boolean;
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
  const { leagueKey, league, isKnown, matchId, matchStatus, userId, actions } = props;
  const { leagueId, isMega } = leagueKey;
  const [sort, setSort] = useState<Sorting>('rank');
  const [isSorting, setSorting] = useState(false);
  const isWaiting = useSelector(({ leaguesReducer }: RootState) =>
    isInReview(leaguesReducer.matchData[matchId]),
  );
  const reader = useRef<Reader>(null);
  const withSquads = useWithSquads(matchId, actions);
  const { reload, ...standings } = useStandings({
    league: leagueKey,
    // The prizes come later than the last points, and before the match others join.
    version: isKnown
      ? [league?.points_last_updated, isWaiting, league?.total_count].join()
      : undefined,
    firstInView: () => reader.current?.firstInView() ?? 0,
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
  const head = (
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
        header={head}
        onRefresh={refresh}
      />
    );
  }
  const place = { ...props, leagueId, isMegaLeagueComparison: isMega };
  const open = (entry: LeagueEntry) => {
    const show = () => openEntry(entry, place);
    const { players } = store.getState().leaguesReducer.squadsByMatchId[matchId] ?? {};
    // Without its players, the own squad would be an empty ground.
    if (players || !sameId(entry.user_id, userId)) show();
    else void withSquads(show);
  };
  return (
    <>
      <LeagueLeaderboard
        reader={reader}
        rows={league?.leaderboard}
        lastPaid={league ? markedRanks(league, matchStatus) : 0}
        isCancelled={league?.is_cancelled}
        header={head}
        onRefresh={refresh}
        onPress={open}
        onPressFace={(entry) => openProfile(entry, place)}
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
