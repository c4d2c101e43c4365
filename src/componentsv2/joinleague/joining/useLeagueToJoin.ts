import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { areLineupsDue } from '../../../core/lineups';
import type { Id } from '../../../core/records/id';
import type { League } from '../../../core/records/league';
import type { Squad } from '../../../core/records/squad';
import type { RootState } from '../../../core/store';
import { useScreenFocus } from '../../../shell/NavigationService';

const none: readonly Squad[] = [];

/** The league, its match and the user's squads, loaded on opening and the league again on each return. */
export function useLeagueToJoin(matchId: Id, idOrCode: Id, actions: Actions) {
  // A league that was opened by its code is stored under its id.
  const [found, setFound] = useState<League>();
  const id = found?.id ?? idOrCode;
  const ownMatchId = matchId === '' ? (found?.match_id ?? matchId) : matchId;
  const league = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.joinLeagueDetailsByMatchId[ownMatchId]?.[id],
  );
  const match = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.matchData[ownMatchId],
  );
  const squads = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.squadsByMatchId[ownMatchId]?.squads,
  );

  const isFocused = useScreenFocus();
  const loadLeague = useEffectEvent(() => {
    if (idOrCode !== '') void actions.getJoinLeagueDetails(idOrCode, setFound);
  });
  useEffect(() => {
    if (isFocused) loadLeague();
  }, [isFocused]);

  const load = useEffectEvent(() => {
    void actions.leaguesByMatchId(ownMatchId);
    void actions.mySquadsByMatchId(ownMatchId);
    if (areLineupsDue(match?.matchDate)) void actions.matchByMatchId(ownMatchId);
  });
  useEffect(() => {
    if (ownMatchId !== '') load();
  }, [ownMatchId]);

  return { league, match, squads: squads ?? none, matchId: ownMatchId };
}
