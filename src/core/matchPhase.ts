import type { MatchStatus } from './records/match';

/** Whether nobody can join a match any more: it is on, over or called off. An unknown one may be to come. */
export const hasBegun = (status: MatchStatus | undefined): boolean =>
  !!status && status !== 'upcoming';

/** Whether nothing more happens in a match: it has been played to its end, or called off. */
export const isOver = (status: MatchStatus | undefined): boolean =>
  status === 'completed' || status === 'cancelled';
