import { useEffect } from 'react';

import { showErrorMessage } from '../../../api/common';
import { sameId } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import { store } from '../../../core/store';
import { getAllPicks } from '../rules/picks';
import type { SquadStore } from '../selection/squadStore';

/**
 * Removes picked players who have left the match, and notifies the user. The server refuses squads
 * with such players.
 */
export function useDropDepartedPlayers(
  squad: SquadStore,
  players: readonly Player[] | undefined,
): void {
  useEffect(() => {
    if (!players?.length) return;
    const departed = getAllPicks(squad.getState().picks).filter(
      (pick) => !players.some(({ id }) => sameId(id, pick.id)),
    );
    if (departed.length === 0) return;
    squad.dispatch({ type: 'removePlayers', players: departed });
    const names = departed.map(({ name }) => name).join(', ');
    store.dispatch(
      showErrorMessage({
        title: departed.length === 1 ? 'Player not available' : 'Players not available',
        description: `Pick another player in place of ${names}.`,
      }),
    );
  }, [squad, players]);
}
