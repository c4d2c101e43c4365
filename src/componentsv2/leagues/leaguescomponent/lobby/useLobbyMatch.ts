/*
 * Finds the start of a match in the store and reduces it to a UTC day, such as `2026-03-14`. The
 * user's listed matches are searched first, then the separately loaded match data.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import type { LobbyMatch } from '../../../../api/chat/messages';
import { type Id, sameId } from '../../../../core/records/id';
import type { RootState } from '../../../../core/store';

/**
 * Returns the match as the chat server expects it. `matchDate` is null until the match is loaded.
 */
export function useLobbyMatch(matchId: Id): LobbyMatch {
  const start = useSelector(({ matchReducer, leaguesReducer }: RootState) => {
    const { upcoming = [], live = [] } = matchReducer.userLeagues;
    const listed = [...upcoming, ...live].find(({ id }) => sameId(id, matchId));
    return listed?.match_date ?? leaguesReducer.matchData[matchId]?.date;
  });
  // Keeps the same object between renders, so effects that depend on it don't run again without a
  // change.
  return useMemo(() => {
    const time = Date.parse(start ?? '');
    const matchDate = Number.isNaN(time) ? null : new Date(time).toISOString().slice(0, 10);
    return { matchId: Number(matchId), matchDate };
  }, [matchId, start]);
}
