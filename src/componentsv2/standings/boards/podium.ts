import { sameId } from '../../../core/records/id';
import type { LeaderboardStanding } from '../../../core/records/user';

export interface Podium {
  /** Who holds the ranks 1, 2 and 3; missing where nobody does. */
  steps: readonly (LeaderboardStanding | undefined)[];
  /** Everybody else, in the order of the standings. */
  others: readonly LeaderboardStanding[];
}

/** There is room for one on each step: who shares the rank stands among the others. */
export function getPodium(standings: readonly LeaderboardStanding[]): Podium {
  const steps = [1, 2, 3].map((rank) => standings.find((one) => sameId(one.rank, rank)));
  return { steps, others: standings.filter((one) => !steps.includes(one)) };
}
