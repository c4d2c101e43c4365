import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { areLineupsDue } from '../../../core/areLineupsDue';
import { withMissingBalances } from '../../../core/entryFeeSplit';
import type { Id } from '../../../core/records/id';
import type { League } from '../../../core/records/league';
import type { RootState } from '../../../core/store';
import { useIsFocused } from '../../../shell/NavigationService';
import { useEnsureLoaded } from '../../../ui/useEnsureLoaded';
import { useIsConnected } from '../../../ui/useIsConnected';
import { usePending } from '../../../ui/usePending';

/**
 * The league, its match and the user's squads, loaded on opening and the league again on each return. One that
 * is known from before is shown at once; `isFresh` tells that it has come anew, with the figures of today.
 * `retry` is there when the league could not be loaded.
 */
export function useLeagueToJoin(matchId: Id, idOrCode: Id, actions: Actions) {
  // A league that was opened by its code is stored under its id.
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
    // What is asked for again need not be told as failed each time.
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

  // The league knows the wallet only as it was when it was loaded, and money may come in at any time.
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
  // It may have begun, or been put off, while the connection was lost.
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
