import { orderBy } from '../../../core/lists';
import { livePoints } from '../../../core/matches/players';
import { CRICKET, FOOTBALL } from '../../../core/matches/sports';
import { type Id, sameId } from '../../../core/records/id';
import type { Player, Squad } from '../../../core/records/squad';
import type { Ground } from './grounds';
import type { GroundScreen } from './groundViewProps';

interface Leaders {
  captainId?: Id;
  viceCaptainId?: Id;
}

interface PointsOptions extends Leaders {
  sportId: Ground['sportId'];
  screen: GroundScreen;
  isUpcoming: boolean;
  getPoints: (id?: Id) => number;
}

/** Removes floating-point noise. */
const multiplyPoints = (factor: number, points: number) => Number((factor * points).toFixed(2));

/** Returns the points of the series until the match starts, then those of the match. */
export function formatPlayerPoints(
  { id, event_total_points = 0 }: Player,
  options: PointsOptions,
): string {
  const { sportId, screen, isUpcoming, captainId, viceCaptainId, getPoints } = options;
  if (isUpcoming)
    return `${screen === 'Leagues' && sportId !== FOOTBALL ? 0 : event_total_points} pts`;
  if (sameId(id, captainId)) return `${multiplyPoints(2, getPoints(id))} pts`;
  if (sameId(id, viceCaptainId)) return `${multiplyPoints(1.5, getPoints(id))} pts`;
  return `${getPoints(id)}${sportId === CRICKET ? '' : ' '}pts`;
}

/** Finds the user's own squad by its name or number. Other users' squads have `rsuperSub`. */
export function findSuperSub(
  squadName: string,
  mySquads: readonly Squad[] = [],
  rsuperSub?: Player,
): Player | undefined {
  const number = Number(squadName.replace('Squad', ''));
  return mySquads[number - 1]?.super_sub_player ?? rsuperSub;
}

interface ScoredSquad extends Leaders {
  players: readonly Player[];
  superSub?: Player;
  matchPlayers?: readonly Player[];
}

/**
 * Returns the player with the fewest points, except for the captains. Undefined if the supersub has
 * no more points.
 */
export function findReplacedPlayer(squad: ScoredSquad): Player | undefined {
  const { players, superSub, captainId, viceCaptainId, matchPlayers = [] } = squad;
  if (!superSub) return undefined;
  const all = [...players, superSub];
  const getPoints = livePoints([...all, ...matchPlayers]);
  const others = all.filter(({ id }) => !sameId(id, captainId) && !sameId(id, viceCaptainId));
  const lowest = orderBy(others, ({ id }) => getPoints(id), true).at(-1);
  return sameId(lowest?.id, superSub.id) ? undefined : lowest;
}

/** The captain's points are doubled, the vice-captain's are multiplied by 1.5. */
export function calculateSquadPoints(squad: ScoredSquad): number {
  const { players, superSub, captainId, viceCaptainId, matchPlayers } = squad;
  const getPoints = livePoints(matchPlayers);
  const scoringIds = [...players.map(({ id }) => id), captainId];
  const sum = scoringIds.reduce<number>((total, id) => total + getPoints(id), 0);
  const replaced = findReplacedPlayer(squad);
  const gained = replaced ? getPoints(superSub?.id) - getPoints(replaced.id) : 0;
  return multiplyPoints(1, sum + getPoints(viceCaptainId) / 2 + gained);
}
