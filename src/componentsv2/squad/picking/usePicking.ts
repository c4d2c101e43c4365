import { useCallback, useState } from 'react';

import type { Actions } from '../../../api';
import { useTimedVisibility } from '../../../ui/useTimedVisibility';
import { type SortedPlayers, type SortKey, sortPlayers } from './sortPlayers';
import { mayHaveLineups, type SquadMatch } from './squadMatch';

const ANIMATION_TIME = 5000;

/** Which role is in view, and in what order its players stand. Kept while the captain is chosen. */
export function usePicking(squadMatch: SquadMatch, actions: Actions) {
  const { matchId, players } = squadMatch;
  const [index, setIndex] = useState(0);
  const [indexChanged, setIndexChanged] = useState(false);
  const [sorted, setSorted] = useState<SortedPlayers>();
  /** With the match's record, which tells whether lineups are out. */
  const loadPlayers = () =>
    Promise.all([
      actions.playersByMatchId(matchId),
      mayHaveLineups(squadMatch) && actions.matchByMatchId(matchId),
    ]);
  const lineupAnim = useTimedVisibility(0, ANIMATION_TIME);

  const handleSort = useCallback(
    (key: SortKey) => {
      // Without players there is nothing to sort yet, and an empty order would hide those that come.
      if (players) setSorted((current) => sortPlayers(players, key, current?.sortType));
    },
    [players],
  );

  return {
    index,
    indexChanged,
    /** The first tab's line-up badge comes in from the right. */
    lineupAnim,
    sorted,
    handleSort,
    loadPlayers,
    handleTabChange(next: number) {
      setIndex(next);
      setIndexChanged(true);
      void loadPlayers();
    },
  };
}
