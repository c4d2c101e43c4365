import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import { livePoints } from '../../../core/players';
import type { Id } from '../../../core/records/id';
import type { RootState } from '../../../core/store';
import type { MatchSquads } from '../../../core/store/leaguesState';
import type { Ground } from './grounds';

export function useGroundMatch({ sportId, lineupSize }: Ground, givenId?: Id) {
  const matchId = useSelector(({ leaguesReducer }: RootState) => givenId ?? leaguesReducer.matchId);
  const match = useSelector(({ leaguesReducer }: RootState) => leaguesReducer.matchData[matchId]);
  const { players, squads } = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.squadsByMatchId[matchId] ?? noSquads,
  );
  const isFlagSet = sportId === 1 || !!match?.playing_xi_added;

  const { getPoints, isNotInLineups } = useMemo(() => {
    const playingIds = new Set(
      players?.filter(({ is_playing }) => is_playing).map(({ id }) => String(id)),
    );
    const areLineupsAnnounced = isFlagSet && playingIds.size >= lineupSize;
    return {
      getPoints: livePoints(players),
      /** True if the lineups are announced and the player is in neither. */
      isNotInLineups: (id?: Id) => areLineupsAnnounced && !playingIds.has(String(id)),
    };
  }, [players, isFlagSet, lineupSize]);

  return {
    matchId,
    match,
    isUpcoming: match?.match_status === 'upcoming',
    players,
    squads,
    getPoints,
    isNotInLineups,
  };
}

export type GroundMatch = ReturnType<typeof useGroundMatch>;

const noSquads: MatchSquads = {};
