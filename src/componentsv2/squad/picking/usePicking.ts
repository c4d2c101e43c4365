import { useCallback, useState } from 'react';

import type { Actions } from '../../../api';
import { createMissingCheck } from '../../../core/matches/lineups';
import { lineupWarning } from '../../../core/matches/lineupWarning';
import { sameId } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import { useTimedVisibility } from '../../../ui/hooks/useTimedVisibility';
import { getAllPicks } from '../rules/picks';
import type { SquadState } from '../selection/squadReducer';
import type { SquadStore } from '../selection/squadStore';
import { type SortedPlayers, type SortKey, sortPlayers } from './sortPlayers';
import { mayHaveLineups, type SquadMatch } from './useSquadMatch';

const BADGE_ANIMATION_DURATION = 5000;

/** Returns the first player, in the order of the tabs, whom the squad's card counts as missing. */
function findFirstMissing(
  { picks, rules }: SquadState,
  { match = {}, players = [] }: SquadMatch,
): Player | undefined {
  const squad = getAllPicks(picks);
  if (!lineupWarning({ squad }, match, players)) return undefined;
  const isMissing = createMissingCheck(players);
  const missing = players.filter(
    (player) => isMissing(player) && squad.some(({ id }) => sameId(id, player.id)),
  );
  return rules.roles.flatMap(({ role }) => missing.filter((player) => player.role === role))[0];
}

/** Keeps the selected role and the sort order while the user chooses the captain. */
export function usePicking(squadMatch: SquadMatch, squad: SquadStore, actions: Actions) {
  const { matchId, players } = squadMatch;
  const [initialPlayer] = useState(() => findFirstMissing(squad.getState(), squadMatch));
  const [index, setIndex] = useState(() =>
    Math.max(
      0,
      squad.getState().rules.roles.findIndex(({ role }) => role === initialPlayer?.role),
    ),
  );
  const [indexChanged, setIndexChanged] = useState(false);
  const [sorted, setSorted] = useState<SortedPlayers>();
  /** Also loads the match, which contains whether lineups are announced. */
  const loadPlayers = () =>
    Promise.all([
      actions.playersByMatchId(matchId),
      mayHaveLineups(squadMatch) && actions.matchByMatchId(matchId),
    ]);
  const lineupAnim = useTimedVisibility(0, BADGE_ANIMATION_DURATION);

  const handleSort = useCallback(
    (key: SortKey) => {
      // Sorting an empty list would hide players that are loaded later.
      if (players) setSorted((current) => sortPlayers(players, key, current?.sortType));
    },
    [players],
  );

  return {
    index,
    indexChanged,
    /** The list opens at this player, until the user opens another role. */
    initialPlayerId: indexChanged ? undefined : initialPlayer?.id,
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
