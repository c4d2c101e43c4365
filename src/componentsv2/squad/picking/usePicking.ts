import { useCallback, useState } from 'react';

import type { Actions } from '../../../api';
import type { SortedPlayers, SortKey } from './sortPlayers';
import { sortPlayers } from './sortPlayers';
import type { SquadMatch } from './squadMatch';

/** Which role is in view, and in what order its players stand. Kept while the captain is chosen. */
export function usePicking({ matchId, players }: SquadMatch, actions: Actions) {
  const [index, setIndex] = useState(0);
  const [indexChanged, setIndexChanged] = useState(false);
  const [sorted, setSorted] = useState<SortedPlayers>();

  const handleSort = useCallback(
    (key: SortKey) => setSorted((current) => sortPlayers(players ?? [], key, current?.sortType)),
    [players],
  );

  return {
    index,
    indexChanged,
    sorted,
    handleSort,
    handleTabChange(next: number) {
      setIndex(next);
      setIndexChanged(true);
      void actions.playersByMatchId(matchId);
    },
  };
}
