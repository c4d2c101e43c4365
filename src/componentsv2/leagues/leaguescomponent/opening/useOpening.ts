import { useEffect, useEffectEvent } from 'react';

import { filePatience } from '../../../../api/versionFile';
import { askAgain } from '../../../../core/askAgain';
import { inTime } from '../../../../core/inTime';
import type { Id } from '../../../../core/records/id';
import { store } from '../../../../core/store';
import type { LeaguesParams } from '../../leaguesRoute';
import type { SceneProps } from '../scenes/sceneProps';
import { checkVersion } from './checkVersion';

interface Opening extends SceneProps {
  params: Partial<LeaguesParams>;
  callJoinLeague: (leagueId: Id | undefined) => Promise<void>;
  showTossData: () => Promise<void>;
}

/** What the screen was opened for is done once. */
export function useOpening(opening: Opening): void {
  const { matchId, sportId, matchStatus, navigation, actions, params } = opening;

  const begin = useEffectEvent(async () => {
    if (params.coachMarkPhase === 2) navigation.navigate('PickSquad', { matchId, sportId });
    // A code of the last opening may still be waiting.
    actions.showJoinLeague(!!params.leagueCode);

    const userId = store.getState().userReducer.userData.user_id;
    await inTime(checkVersion({ actions, navigation, userId }), filePatience());
    if (params.toast || params.fromComponent === 'chat') {
      void opening.callJoinLeague(params.league_id);
    }
    if (matchStatus === 'upcoming' && params.toss_details) void opening.showTossData();
  });
  useEffect(() => void begin(), []);
  useEffect(() => askAgain(() => actions.getunreadAcademyArticles(matchId)), [actions, matchId]);
}
