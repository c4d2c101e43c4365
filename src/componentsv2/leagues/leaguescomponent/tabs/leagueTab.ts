import type { Id } from '../../../../core/records/id';
import type { ShowPickSquad } from '../gates/joinGates';
import type { SceneProps, ShowTossData } from '../scenes/sceneProps';

/**
 * What every tab of leagues knows. It is one record, which stays the same while nothing of it changes, and
 * is handed on to the leagues as it is.
 */
export interface LeagueTab extends Pick<
  SceneProps,
  'matchId' | 'matchStatus' | 'navigation' | 'actions'
> {
  userId?: Id;
  showPickSquadModal: ShowPickSquad;
  showTossData: ShowTossData;
}

/** Pulling a tab down loads its leagues anew. */
export function refreshTab(tab: LeagueTab, category: string): Promise<unknown> {
  const loading = tab.actions.leaguesByMatchId(tab.matchId, category);
  tab.showTossData();
  return loading;
}
