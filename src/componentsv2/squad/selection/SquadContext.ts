import { createContext, useContext, useSyncExternalStore } from 'react';

import type { Player } from '../../../core/records/squad';
import { getPickObstacle, type PickObstacle } from '../rules/canPickPlayer';
import { getSportRules } from '../rules/sportRules';
import { createSquadState, isPicked, type SquadState } from './squadReducer';
import { createSquadStore, type SquadStore } from './squadStore';

export const SquadContext = createContext<SquadStore>(
  createSquadStore(createSquadState({}, getSportRules(1))),
);

/**
 * Returns a part of the squad, and re-renders only if that part changes. The selector must not
 * create arrays or objects, since each would count as a change.
 */
export function useSquad<Part>(select: (squad: SquadState) => Part): Part {
  const { subscribe, getState } = useContext(SquadContext);
  return useSyncExternalStore(subscribe, () => select(getState()));
}

export const useSquadDispatch = (): SquadStore['dispatch'] => useContext(SquadContext).dispatch;

export const usePickStatus = (player: Player): 'picked' | 'available' | PickObstacle =>
  useSquad((squad) =>
    isPicked(squad, player)
      ? 'picked'
      : (getPickObstacle(player, squad, squad.rules) ?? 'available'),
  );
