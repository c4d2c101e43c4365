import type { MatchDetails } from '../../../src/core/records/score';
import type { MatchPlayer } from '../players';
import type { Team } from '../teams';

export interface Side {
  team: Team;
  lineup: MatchPlayer[];
  /** The substitutes. */
  bench: MatchPlayer[];
  absent: MatchPlayer[];
}

/** A count, and the points it earned. */
export interface Statistic {
  value: number;
  points: number;
}

/**
 * A game that is played step by step. The score and the statistics are kept in the shape in which
 * they are sent.
 */
export interface Play {
  steps: Iterator<void>;
  /** Brings the players' points up to what they have done. */
  updatePoints(): void;
  /** How long a step takes on the world's clock. */
  stepMs: number;
  details: MatchDetails;
  /** The match's hosted statistics file: a record for every player who took part. */
  statistics: Record<string, object>;
}

export const zero = (): Statistic => ({ value: 0, points: 0 });

/** Points come in tenths; sums of them are kept free of the dust of binary fractions. */
const tenths = (points: number): number => Math.round(points * 10) / 10;

/** Counts on, at so many points each. */
export function addPoints(statistic: Statistic, by: number, each: number): void {
  statistic.value += by;
  statistic.points = tenths(statistic.points + by * each);
}

export const pointsOf = (statistics: readonly Statistic[]): number =>
  tenths(statistics.reduce((sum, { points }) => sum + points, 0));

/** Two decimals, as score cards show rates. */
export const roundRate = (value: number): number => Math.round(value * 100) / 100;
