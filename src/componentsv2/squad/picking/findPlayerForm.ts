import { sameId } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import type { PlayerStatsHistory } from '../../../core/records/statistics';

/** The oldest match first. */
export interface RecentForm {
  isUp: boolean;
  points: readonly number[];
}

/** The sparkline needs at least five matches. */
const MIN_MATCHES = 5;

export function findPlayerForm(
  playerStats: PlayerStatsHistory | undefined,
  player: Player,
): RecentForm | undefined {
  const recent = playerStats?.find(([first]) => sameId(first?.player_id, player.id))?.[0];
  const { total_points: matches = [], form } = recent?.playerForm ?? {};
  if (matches.length < MIN_MATCHES) return undefined;
  return { isUp: !!form, points: matches.map((match) => match.total_points ?? NaN).reverse() };
}

const WIDTH = 60;
const HEIGHT = 30;

/** Returns "x,y" pairs for an SVG polyline. Empty if all matches have equal points. */
export function getSparklinePoints(points: readonly number[]): string {
  const worst = Math.min(...points);
  const best = Math.max(...points);
  const step = WIDTH / (points.length - 1);
  return points
    .map((value, index) => [step * index, HEIGHT - ((value - worst) / (best - worst)) * HEIGHT])
    .filter((corner) => !corner.some(Number.isNaN))
    .map((corner) => corner.join())
    .join(' ');
}
