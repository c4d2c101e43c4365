/*
 * Gathers one match, its players and its squads from the store and derives the points lookup and
 * the missing-player check from them. An explicit id wins over the store's current match.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import { createMissingCheck } from '../../../core/matches/lineups';
import { livePoints } from '../../../core/matches/players';
import { CRICKET } from '../../../core/matches/sports';
import type { Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import type { RootState } from '../../../core/store';
import type { MatchSquads } from '../../../core/store/leaguesState';
import type { Ground } from './grounds';

export function useGroundMatch({ sportId, lineupSize }: Ground, givenId?: Id) {
  const matchId = useSelector(({ leaguesReducer }: RootState) => givenId ?? leaguesReducer.matchId);
  const match = useSelector(({ leaguesReducer }: RootState) => leaguesReducer.matchData[matchId]);
  const { players, squads } = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.squadsByMatchId[matchId] ?? noSquads,
  );
  // Cricket needs no flag; elsewhere a match absent from the store counts as not flagged.
  const isFlagSet = sportId === CRICKET || !!match?.playing_xi_added;

  const { getPoints, isNotInLineups } = useMemo(() => {
    const playingCount = players?.filter(({ is_playing }) => is_playing).length ?? 0;
    const isMissing = createMissingCheck(players);
    return {
      getPoints: livePoints(players),
      // With a `lineupSize` of 22 and only 11 playing, this is false for everyone.
      isNotInLineups: (player: Player) =>
        isFlagSet && playingCount >= lineupSize && isMissing(player),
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

/**
 * Shared, because a fresh `{}` from the selector would look like a change after each store update.
 */
const noSquads: MatchSquads = {};
