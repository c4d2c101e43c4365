import type { MatchDetails } from '../../../src/core/records/score';
import type { MatchPlayer } from '../players';
import type { Team } from '../teams';

export interface Side {
  team: Team;
  lineup: MatchPlayer[];
  bench: MatchPlayer[];
  absent: MatchPlayer[];
}

export interface Statistic {
  value: number;
  points: number;
}

/**
 * A simulated match that is played in steps. The API returns `details` and `statistics` directly.
 */
export interface Play {
  steps: Iterator<void>;
  /** Updates the players' `total_points`. */
  updatePoints(): void;
  /** In ms of the world's clock. */
  stepMs: number;
  details: MatchDetails;
  /** The hosted statistics file, with one record per player. */
  statistics: Record<string, object>;
}

export const zero = (): Statistic => ({ value: 0, points: 0 });

/** Removes floating-point noise. Points have one decimal place at most. */
const tenths = (points: number): number => Math.round(points * 10) / 10;

/** `each` is the number of points for one. */
export function addPoints(statistic: Statistic, by: number, each: number): void {
  statistic.value += by;
  statistic.points = tenths(statistic.points + by * each);
}

export const pointsOf = (statistics: readonly Statistic[]): number =>
  tenths(statistics.reduce((sum, { points }) => sum + points, 0));

/** Scorecards show two decimal places. */
export const roundRate = (value: number): number => Math.round(value * 100) / 100;
