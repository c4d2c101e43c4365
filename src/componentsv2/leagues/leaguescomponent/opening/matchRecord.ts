import { useMemo } from 'react';
import { shallowEqual, useSelector } from 'react-redux';

import type { Id } from '../../../../core/records/id';
import type { MatchData } from '../../../../core/records/match';
import type { RootState } from '../../../../core/store';
import type { LeaguesParams } from '../../leaguesRoute';

/**
 * Combines the match in the store with the params of the screen, which contain some fields before
 * the match is loaded.
 */
function createMatchRecord(
  matchId: Id,
  params: Partial<LeaguesParams>,
  record: MatchData = {},
): MatchData {
  return {
    ...record,
    matchId,
    t1name: record.t1name ?? params.t1Name,
    t2name: record.t2name ?? params.t2Name,
    t1image: record.t1image ?? params.t1image,
    t2image: record.t2image ?? params.t2image,
    matchDate: record.matchDate ?? params.matchDate,
    matchStatus: record.matchStatus ?? params.matchStatus,
    matchType: record.matchType ?? params.matchType,
    sportId: record.sportId ?? params.sport_id,
  };
}

/** Re-renders its component with each new score. */
export function useMatchRecord(matchId: Id, params: Partial<LeaguesParams>): MatchData {
  const record = useSelector((state: RootState) => state.leaguesReducer.matchData[matchId]);
  return useMemo(() => createMatchRecord(matchId, params, record), [matchId, params, record]);
}

/** The fields that the whole screen needs. They rarely change, so the screen rarely re-renders. */
export const useMatchState = (matchId: Id, params: Partial<LeaguesParams>) =>
  useSelector(({ leaguesReducer }: RootState) => {
    const record = leaguesReducer.matchData[matchId];
    const { matchStatus, matchDate, sportId = 1 } = createMatchRecord(matchId, params, record);
    return { matchStatus, matchDate, sportId, isLoaded: record !== undefined };
  }, shallowEqual);
