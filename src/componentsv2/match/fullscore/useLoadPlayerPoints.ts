/*
 * Requests players and points for a match and reports when the players have arrived in the store.
 * The hook starts the requests when the connection or the match becomes available, while
 * `refreshPoints` can also be called directly, as other pages do.
 */
import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { loadPointStatistics } from '../../../api/loadPointStatistics';
import type { Id } from '../../../core/records/id';
import { type RootState, store } from '../../../core/store';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';
import { useIsConnected } from '../../../ui/hooks/useIsConnected';
import { usePending } from '../../../ui/hooks/usePending';

/** Reloads the points and their breakdown. Does nothing before the match starts. */
export async function refreshPoints(matchId: Id, actions: Actions): Promise<void> {
  // Read at the time of the call, so a caller need not pass the status. A missing match ends here
  // without a request.
  const match = store.getState().leaguesReducer.matchData[matchId];
  if (match && match.match_status !== 'upcoming') {
    await loadPointStatistics(actions, matchId, match);
  }
}

/** Loads the players of a match and their points. Returns true once the players are loaded. */
export function useLoadPlayerPoints(matchId: Id, actions: Actions): boolean {
  const isConnected = useIsConnected();
  const isMatchLoaded = useSelector(
    ({ leaguesReducer }: RootState) => !!leaguesReducer.matchData[matchId]?.sportId,
  );
  const hasPlayers = useSelector(
    ({ leaguesReducer }: RootState) => !!leaguesReducer.squadsByMatchId[matchId]?.players?.length,
  );

  const [, loadPlayers] = usePending(() => actions.playersByMatchId(matchId));
  // Effect events call the latest closure without being dependencies. The effects therefore run on
  // a change of their flags, not on each render.
  const reloadPlayers = useEffectEvent(loadPlayers);
  useEffect(() => {
    if (isConnected) reloadPlayers();
  }, [isConnected]);
  useEnsureLoaded(hasPlayers, loadPlayers);
  const loadPoints = useEffectEvent(() => void refreshPoints(matchId, actions));
  useEffect(() => {
    // Waits for the match, because `refreshPoints` would return at once without it and nothing
    // would repeat the call.
    if (isConnected && isMatchLoaded) loadPoints();
  }, [isConnected, isMatchLoaded]);

  return hasPlayers;
}
