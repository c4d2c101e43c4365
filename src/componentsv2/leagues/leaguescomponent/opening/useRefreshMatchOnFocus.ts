import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../../api';
import type { Id } from '../../../../core/records/id';
import type { RootState } from '../../../../core/store';
import { NavigationContext, useIsFocused } from '../../../../shell/NavigationService';
import { useEnsureLoaded } from '../../../../ui/hooks/useEnsureLoaded';
import { useIsConnected } from '../../../../ui/hooks/useIsConnected';

interface RefreshMatchOptions {
  matchId: Id;
  /** True if the joined leagues were loaded just before the user was led to the screen. */
  hasFreshLeagues?: boolean;
  actions: Actions;
}

/** In ms. Waits for the transition between the screens. */
const REFRESH_DELAY = 500;

/**
 * Loads squads, balance and joined leagues whenever the screen gets focus or the connection
 * returns.
 */
export function useRefreshMatchOnFocus({
  matchId,
  hasFreshLeagues,
  actions,
}: RefreshMatchOptions): void {
  const isFocused = useIsFocused();
  const isConnected = useIsConnected();
  const isFirstFocus = useRef(true);
  // A new object each time the user is led to the screen.
  const navigation = useContext(NavigationContext);
  const lastNavigation = useRef(navigation);

  // The user can't join a league until the squads are loaded.
  const areSquadsLoaded = useSelector(
    ({ leaguesReducer }: RootState) => !!leaguesReducer.squadsByMatchId[matchId]?.squads,
  );
  const loadSquads = () => actions.mySquadsByMatchId(matchId);
  useEnsureLoaded(areSquadsLoaded, loadSquads);

  const load = useEffectEvent(() => {
    if (areSquadsLoaded) void loadSquads();
    void actions.getWalletInfo();
    const wasLedHere = navigation !== lastNavigation.current;
    lastNavigation.current = navigation;
    // `hasFreshLeagues` stays true when the user returns later, and when the match changes.
    if (!wasLedHere || !hasFreshLeagues) void actions.joinedLeaguesByMatchId(matchId);
  });
  const reset = useEffectEvent(() => {
    actions.showBonusInfoModal(false);
    // A promo code is only valid for the league that it was applied to.
    actions.removeAppliedPromoCode();
  });
  useEffect(() => {
    if (isFocused) reset();
  }, [isFocused]);
  useEffect(() => {
    if (!isFocused || !isConnected) return;
    // No delay the first time: without loaded squads, a user who joins immediately would seem to
    // have none.
    setTimeout(() => load(), isFirstFocus.current ? 0 : REFRESH_DELAY);
    isFirstFocus.current = false;
  }, [isFocused, isConnected]);
}
