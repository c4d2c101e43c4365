import type { Player } from '../../../core/records/squad';
import type { SportRules } from '../rules/sportRules';
import { isPicked, type SquadState } from '../selection/squadReducer';

const cricketOrder = ['Wicket-Keeper', 'Batsman', 'All-Rounder', 'Bowler'];

/** Returns the picked players with all fields of the match's player list. */
export function getCaptainCandidates(
  players: readonly Player[],
  picks: Pick<SquadState, 'picks'>,
  { sport }: SportRules,
): Player[] {
  const picked = players.filter((player) => isPicked(picks, player));
  if (sport !== 'cricket') return picked;
  return cricketOrder.flatMap((role) => picked.filter((player) => player.role === role));
}
