import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import { livePoints } from '../../../core/players';
import type { Id } from '../../../core/records/id';
import type { RootState } from '../../../core/store';
import type { MatchSquads } from '../../../core/store/leaguesState';
import type { Ground } from './grounds';

/** The match on show, its points and its lineup, as they change. */
export function useGroundMatch({ sportId, lineup }: Ground, givenId?: Id) {
  const matchId = useSelector(({ leaguesReducer }: RootState) => givenId ?? leaguesReducer.matchId);
  const match = useSelector(({ leaguesReducer }: RootState) => leaguesReducer.matchData[matchId]);
  const { players, squads } = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.squadsByMatchId[matchId] ?? none,
  );
  const isAnnounced = sportId === 1 || !!match?.playing_xi_added;

  const { pointsOf, isOut } = useMemo(() => {
    const playing = new Set(
      players?.filter(({ is_playing }) => is_playing).map(({ id }) => String(id)),
    );
    const isKnown = isAnnounced && playing.size >= lineup;
    return {
      pointsOf: livePoints(players),
      /** The lineups are complete, and he is in neither. */
      isOut: (id?: Id) => isKnown && !playing.has(String(id)),
    };
  }, [players, isAnnounced, lineup]);

  return {
    matchId,
    match,
    isUpcoming: match?.match_status === 'upcoming',
    players,
    squads,
    pointsOf,
    isOut,
  };
}

export type GroundMatch = ReturnType<typeof useGroundMatch>;

const none: MatchSquads = {};
