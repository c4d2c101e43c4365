import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { withMissingBalances } from '../../../core/leagues/entryFeeSplit';
import { areLineupsDue } from '../../../core/matches/areLineupsDue';
import type { Id } from '../../../core/records/id';
import type { League } from '../../../core/records/league';
import type { RootState } from '../../../core/store';
import { useIsFocused } from '../../../shell/NavigationService';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';
import { useIsConnected } from '../../../ui/hooks/useIsConnected';
import { usePending } from '../../../ui/hooks/usePending';

/**
 * Loads the league, its match and the user's squads. Reloads the league each time the screen gets
 * focus.
 * - A stored league is returned immediately. `isFresh` is true once it has been reloaded.
 * - `retry` is undefined while the league is loading.
 */
export function useLeagueToJoin(matchId: Id, idOrCode: Id, actions: Actions) {
  // A league opened by its code is stored under its id.
  const [loadedLeague, setLoadedLeague] = useState<League>();
  const id = loadedLeague?.id ?? idOrCode;
  const leagueMatchId = matchId === '' ? (loadedLeague?.match_id ?? matchId) : matchId;
  const storedLeague = useSelector(
    ({ leaguesReducer }: RootState) =>
      leaguesReducer.joinLeagueDetailsByMatchId[leagueMatchId]?.[id],
  );
  const wallet = useSelector((state: RootState) => state.userReducer.walletBalance);
  const league = storedLeague && withMissingBalances(storedLeague, wallet);
  const match = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.matchData[leagueMatchId],
  );
  const squads = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.squadsByMatchId[leagueMatchId]?.squads,
  );

  const isFocused = useIsFocused();
  const isConnected = useIsConnected();
  const [hasTried, setTried] = useState(false);
  const [isLoading, load] = usePending(async () => {
    // Only the first failure shows an error message, and only if no stored league is visible.
    if (idOrCode !== '')
      await actions.getJoinLeagueDetails(idOrCode, setLoadedLeague, !!league || hasTried);
    setTried(true);
  });
  const loadLeague = useEffectEvent(load);
  useEffect(() => {
    if (isFocused && isConnected) loadLeague();
  }, [isFocused, isConnected]);
  const isFresh = !!league && !!loadedLeague;
  useEnsureLoaded(isFresh || !hasTried || idOrCode === '', load, true);

  // The league contains the balances from when it was loaded, and deposits can arrive later.
  const balance = wallet.total_amount;
  const reloadIfBalanceChanged = useEffectEvent(() => {
    if (isFocused && league && balance !== league.wallet_total_amount) load();
  });
  useEffect(() => reloadIfBalanceChanged(), [balance]);

  const loadMatch = useEffectEvent(() => {
    void actions.leaguesByMatchId(leagueMatchId);
    if (squads) void actions.mySquadsByMatchId(leagueMatchId);
    if (match && areLineupsDue(match.matchDate)) void actions.matchByMatchId(leagueMatchId);
  });
  // The match may have started or been postponed while the phone was offline.
  useEffect(() => {
    if (leagueMatchId !== '' && isConnected) loadMatch();
  }, [leagueMatchId, isConnected]);
  const isMatchUnknown = leagueMatchId === '';
  useEnsureLoaded(!!squads || isMatchUnknown, () => actions.mySquadsByMatchId(leagueMatchId));
  useEnsureLoaded(!!match || isMatchUnknown, () => actions.matchByMatchId(leagueMatchId));

  return {
    league,
    isFresh,
    match,
    squads,
    matchId: leagueMatchId,
    retry: !isLoading && (hasTried || !isConnected) ? load : undefined,
  };
}
