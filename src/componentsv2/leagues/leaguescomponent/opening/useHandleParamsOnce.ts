import { useEffect, useEffectEvent } from 'react';

import { getVersionFileTimeout } from '../../../../api/hostedFiles/versionFile';
import { withTimeout } from '../../../../core/async/withTimeout';
import type { Id } from '../../../../core/records/id';
import { store } from '../../../../core/store';
import { useLoad } from '../../../../ui/hooks/useLoad';
import type { LeaguesParams } from '../../leaguesRoute';
import type { SceneProps } from '../scenes/sceneProps';
import { checkVersion } from './checkVersion';

interface HandleParamsOptions extends SceneProps {
  params: Partial<LeaguesParams>;
  callJoinLeague: (leagueId: Id | undefined) => Promise<void>;
  showTossData: () => Promise<void>;
}

/** After mounting, handles the params that start something, such as an invitation. */
export function useHandleParamsOnce(options: HandleParamsOptions): void {
  const { matchId, sportId, matchStatus, navigation, actions, params } = options;

  const handleParams = useEffectEvent(async () => {
    if (params.coachMarkPhase === 2) navigation.navigate('PickSquad', { matchId, sportId });
    // Also called without a code, since an earlier visit may have left the flag set.
    actions.showJoinLeague(!!params.leagueCode);

    const userId = store.getState().userReducer.userData.user_id;
    await withTimeout(checkVersion({ actions, navigation, userId }), getVersionFileTimeout());
    if (params.toast || params.fromComponent === 'chat') {
      void options.callJoinLeague(params.league_id);
    }
    if (matchStatus === 'upcoming' && params.toss_details) void options.showTossData();
  });
  useEffect(() => void handleParams(), []);
  useLoad(() => actions.getunreadAcademyArticles(matchId), {
    deps: [matchId],
    refetchOnFocus: false,
  });
}
