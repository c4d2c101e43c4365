import { useEffect, useEffectEvent } from 'react';

import { getVersionFileTimeout } from '../../../../api/versionFile';
import type { Id } from '../../../../core/records/id';
import { store } from '../../../../core/store';
import { withTimeout } from '../../../../core/withTimeout';
import { useLoad } from '../../../../ui/useLoad';
import type { LeaguesParams } from '../../leaguesRoute';
import type { SceneProps } from '../scenes/sceneProps';
import { checkVersion } from './checkVersion';

interface Opening extends SceneProps {
  params: Partial<LeaguesParams>;
  callJoinLeague: (leagueId: Id | undefined) => Promise<void>;
  showTossData: () => Promise<void>;
}

/** What the screen was opened for is done once. */
export function useHandleParamsOnce(opening: Opening): void {
  const { matchId, sportId, matchStatus, navigation, actions, params } = opening;

  const begin = useEffectEvent(async () => {
    if (params.coachMarkPhase === 2) navigation.navigate('PickSquad', { matchId, sportId });
    // A code of the last opening may still be waiting.
    actions.showJoinLeague(!!params.leagueCode);

    const userId = store.getState().userReducer.userData.user_id;
    await withTimeout(checkVersion({ actions, navigation, userId }), getVersionFileTimeout());
    if (params.toast || params.fromComponent === 'chat') {
      void opening.callJoinLeague(params.league_id);
    }
    if (matchStatus === 'upcoming' && params.toss_details) void opening.showTossData();
  });
  useEffect(() => void begin(), []);
  useLoad(() => actions.getunreadAcademyArticles(matchId), {
    deps: [matchId],
    refetchOnFocus: false,
  });
}
