import { groupBy, orderBy } from '../../../core/lists';
import type { Player } from '../../../core/records/squad';

/** The columns by which players can be put in order. */
export type SortKey =
  'team_short_name' | 'name' | 'picked_by' | 'event_total_points' | 'event_player_credit';

/** The column alone stands for the largest value first, with "!" before it for the smallest. */
export type SortType = SortKey | `!${SortKey}`;

export interface SortedPlayers {
  sortType: SortType;
  byRole: Record<string, Player[]>;
}

const getLineupPriority = (player: Player): number =>
  (player.is_playing && 1) || (player.is_substitute && 2) || 3;

/**
 * A column's second tap in a row turns the order round. Whoever is playing stays above the others, and
 * so does any other place that is given.
 */
export function sortPlayers(
  players: readonly Player[],
  key: SortKey,
  current?: SortType,
  getPriority = getLineupPriority,
): SortedPlayers {
  const isAscending = key === current;
  const sorted = orderBy(
    orderBy(players, (player) => player[key], !isAscending),
    getPriority,
  );
  return {
    sortType: isAscending ? `!${key}` : key,
    byRole: groupBy(sorted, ({ role }) => role),
  };
}

/** The players of each role in the order of a sort, with what is known of them now. Whoever is new comes last. */
export function applySortOrder(
  players: readonly Player[],
  { byRole }: SortedPlayers,
): Record<string, Player[]> {
  const sorted = Object.values(byRole).flat();
  const positions = new Map(sorted.map(({ id }, position) => [String(id), position]));
  return groupBy(
    orderBy(players, ({ id }) => positions.get(String(id))),
    ({ role }) => role,
  );
}
