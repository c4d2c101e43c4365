import { sameId } from '../../../core/records/id';
import type { LeaderboardStanding } from '../../../core/records/user';

export interface Podium {
  /** The users with ranks 1, 2 and 3. Undefined if there is no such rank. */
  steps: readonly (LeaderboardStanding | undefined)[];
  /** All other users, in the order of the standings. */
  others: readonly LeaderboardStanding[];
}

/** Each step has room for one user. Others with the same rank are listed below. */
export function getPodium(standings: readonly LeaderboardStanding[]): Podium {
  const steps = [1, 2, 3].map((rank) => standings.find((one) => sameId(one.rank, rank)));
  return { steps, others: standings.filter((one) => !steps.includes(one)) };
}
