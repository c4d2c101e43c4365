import { groupBy, orderBy } from '../../../core/lists';
import type { Player } from '../../../core/records/squad';
import { getTeamKey } from '../rules/teams';

export type SortKey =
  'team_short_name' | 'name' | 'picked_by' | 'event_total_points' | 'event_player_credit';

/** The largest value first, or the smallest first with "!". */
export type SortType = SortKey | `!${SortKey}`;

export interface SortedPlayers {
  sortType: SortType;
  byRole: Record<string, Player[]>;
}

const getLineupPriority = (player: Player): number =>
  (player.is_playing && 1) || (player.is_substitute && 2) || 3;

/**
 * Sorting by the `current` column again reverses the order. By default, players in the lineups stay
 * on top.
 */
export function sortPlayers(
  players: readonly Player[],
  key: SortKey,
  current?: SortType,
  getPriority = getLineupPriority,
): SortedPlayers {
  const isAscending = key === current;
  const sorted = orderBy(
    orderBy(
      players,
      (player) => (key === 'team_short_name' ? getTeamKey(player) : player[key]),
      !isAscending,
    ),
    getPriority,
  );
  return {
    sortType: isAscending ? `!${key}` : key,
    byRole: groupBy(sorted, ({ role }) => role),
  };
}

/** Keeps the order of the last sort for reloaded players. New players are at the end. */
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
