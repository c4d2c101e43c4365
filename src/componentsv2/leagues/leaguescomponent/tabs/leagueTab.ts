import type { Id } from '../../../../core/records/id';
import type { ShowPickSquad } from '../gates/joinGates';
import type { SceneProps, ShowTossData } from '../scenes/sceneProps';

/**
 * Shared props of all league tabs. The object stays the same until one of its values changes, since
 * memoized cards receive it.
 */
export interface LeagueTab extends Pick<
  SceneProps,
  'matchId' | 'matchStatus' | 'navigation' | 'actions'
> {
  userId?: Id;
  showPickSquadModal: ShowPickSquad;
  showTossData: ShowTossData;
}

export function refreshTab(tab: LeagueTab, category: string): Promise<unknown> {
  const loading = tab.actions.leaguesByMatchId(tab.matchId, category);
  tab.showTossData();
  return loading;
}
