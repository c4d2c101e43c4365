import { useCallback, useState } from 'react';

import type { Actions } from '../../../api';
import { lineupWarning } from '../../../core/lineupWarning';
import { sameId } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import { useTimedVisibility } from '../../../ui/useTimedVisibility';
import { getAllPicks } from '../rules/picks';
import type { SquadState } from '../selection/squadReducer';
import type { SquadStore } from '../selection/squadStore';
import { type SortedPlayers, type SortKey, sortPlayers } from './sortPlayers';
import { mayHaveLineups, type SquadMatch } from './useSquadMatch';

const BADGE_ANIMATION_DURATION = 5000;

/** Whom a squad is opened for: the first, role by role, of whom its card says that he is not playing. */
function findFirstNotPlaying(
  { picks, rules }: SquadState,
  { match = {}, players = [] }: SquadMatch,
): Player | undefined {
  const squad = getAllPicks(picks);
  if (!lineupWarning({ squad }, match, players)) return undefined;
  const notPlaying = players.filter(
    (player) => !player.is_playing && squad.some(({ id }) => sameId(id, player.id)),
  );
  return rules.roles.flatMap(({ role }) => notPlaying.filter((player) => player.role === role))[0];
}

/** Which role is in view, and in what order its players stand. Kept while the captain is chosen. */
export function usePicking(squadMatch: SquadMatch, squad: SquadStore, actions: Actions) {
  const { matchId, players } = squadMatch;
  const [initialPlayer] = useState(() => findFirstNotPlaying(squad.getState(), squadMatch));
  const [index, setIndex] = useState(() =>
    Math.max(
      0,
      squad.getState().rules.roles.findIndex(({ role }) => role === initialPlayer?.role),
    ),
  );
  const [indexChanged, setIndexChanged] = useState(false);
  const [sorted, setSorted] = useState<SortedPlayers>();
  /** With the match's record, which tells whether lineups are out. */
  const loadPlayers = () =>
    Promise.all([
      actions.playersByMatchId(matchId),
      mayHaveLineups(squadMatch) && actions.matchByMatchId(matchId),
    ]);
  const lineupAnim = useTimedVisibility(0, BADGE_ANIMATION_DURATION);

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
    /** His row comes into view, until the user looks for others. */
    initialPlayerId: indexChanged ? undefined : initialPlayer?.id,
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
