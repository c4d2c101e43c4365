import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../../api';
import type { Id } from '../../../../core/records/id';
import type { RootState } from '../../../../core/store';
import { useIsFocused } from '../../../../shell/NavigationService';
import { useEnsureLoaded } from '../../../../ui/useEnsureLoaded';
import { useIsConnected } from '../../../../ui/useIsConnected';

interface RefreshMatchOptions {
  matchId: Id;
  /** The user's leagues have just been loaded. */
  hasFreshLeagues?: boolean;
  actions: Actions;
}

/** After the screen has moved in. */
const REFRESH_DELAY = 500;

/**
 * What the user may have changed elsewhere is loaded anew whenever the screen comes into view, and what
 * could not be loaded as soon as the connection is back.
 */
export function useRefreshMatchOnFocus({
  matchId,
  hasFreshLeagues,
  actions,
}: RefreshMatchOptions): void {
  const isFocused = useIsFocused();
  const isConnected = useIsConnected();
  const isFirstFocus = useRef(true);

  // Nobody can join with squads that are not known.
  const areSquadsLoaded = useSelector(
    ({ leaguesReducer }: RootState) => !!leaguesReducer.squadsByMatchId[matchId]?.squads,
  );
  const loadSquads = () => actions.mySquadsByMatchId(matchId);
  useEnsureLoaded(areSquadsLoaded, loadSquads);

  const load = useEffectEvent((isFirst: boolean) => {
    if (areSquadsLoaded) void loadSquads();
    void actions.getWalletInfo();
    // Another match may have taken the place of the one whose leagues are fresh.
    if (isFirst || !hasFreshLeagues) void actions.joinedLeaguesByMatchId(matchId);
  });
  const reset = useEffectEvent(() => {
    actions.showBonusInfoModal(false);
    // A code belongs to the league that it was applied to.
    actions.removeAppliedPromoCode();
  });
  useEffect(() => {
    if (isFocused) reset();
  }, [isFocused]);
  useEffect(() => {
    if (!isFocused || !isConnected) return;
    // Whoever joins a league at once must not be taken for somebody without squads.
    const isFirst = isFirstFocus.current;
    setTimeout(() => load(isFirst), isFirst ? 0 : REFRESH_DELAY);
    isFirstFocus.current = false;
  }, [isFocused, isConnected]);
}
