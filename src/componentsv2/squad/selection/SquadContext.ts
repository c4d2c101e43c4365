import { createContext, useContext, useSyncExternalStore } from 'react';

import type { Player } from '../../../core/records/squad';
import { getPickObstacle, type PickObstacle } from '../rules/canPickPlayer';
import { createSquadState, isPicked, type SquadState } from './squadReducer';
import { createSquadStore, type SquadStore } from './squadStore';
import { getSportRules } from '../rules/sportRules';

/** The squad that the screen around is building. */
export const SquadContext = createContext<SquadStore>(
  createSquadStore(createSquadState({}, getSportRules(1))),
);

/**
 * A part of the squad; whoever asks is redrawn when that part changes. A selector answers the same
 * value for the same state, never a new list.
 */
export function useSquad<Part>(select: (squad: SquadState) => Part): Part {
  const { subscribe, getState } = useContext(SquadContext);
  return useSyncExternalStore(subscribe, () => select(getState()));
}

export const useSquadDispatch = (): SquadStore['dispatch'] => useContext(SquadContext).dispatch;

/** How a player stands to the squad: picked, free to be picked, or why not. */
export const usePickStatus = (player: Player): 'picked' | 'available' | PickObstacle =>
  useSquad((squad) =>
    isPicked(squad, player)
      ? 'picked'
      : (getPickObstacle(player, squad, squad.rules) ?? 'available'),
  );
