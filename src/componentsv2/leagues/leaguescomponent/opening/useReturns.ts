import { useEffect, useEffectEvent } from 'react';

import type { Actions } from '../../../../api';
import type { Id } from '../../../../core/records/id';
import { useScreenFocus } from '../../../../shell/NavigationService';

interface Returns {
  matchId: Id;
  /** The user's leagues have just been loaded. */
  hasFreshLeagues?: boolean;
  actions: Actions;
}

/** After the screen has moved in. */
const SETTLED = 500;

/** What the user may have changed elsewhere is loaded anew whenever the screen comes into view. */
export function useReturns({ matchId, hasFreshLeagues, actions }: Returns): void {
  const isFocused = useScreenFocus();
  const load = useEffectEvent(() => {
    void actions.getWalletInfo();
    if (!hasFreshLeagues) void actions.joinedLeaguesByMatchId(matchId);
    void actions.mySquadsByMatchId(matchId);
  });
  const reset = useEffectEvent(() => {
    actions.showBonusInfoModal(false);
    // A code belongs to the league that it was applied to.
    actions.removeAppliedPromoCode();
    setTimeout(() => load(), SETTLED);
  });
  useEffect(() => {
    if (isFocused) reset();
  }, [isFocused]);
}
