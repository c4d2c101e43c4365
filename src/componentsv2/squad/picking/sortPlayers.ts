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

/** A column's second tap in a row turns the order round. Whoever is playing stays above the others. */
export function sortPlayers(
  players: readonly Player[],
  key: SortKey,
  current?: SortType,
): SortedPlayers {
  const isAscending = key === current;
  const playing = players.filter((player) => player.is_playing);
  const substitutes = players.filter((player) => !player.is_playing && player.is_substitute);
  const others = players.filter((player) => !player.is_playing && !player.is_substitute);
  const sorted = [playing, substitutes, others].flatMap((group) =>
    orderBy(group, (player) => player[key], !isAscending),
  );
  return {
    sortType: isAscending ? `!${key}` : key,
    byRole: groupBy(sorted, ({ role }) => role),
  };
}
