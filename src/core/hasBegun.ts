import type { MatchStatus } from './records/match';

/** Whether nobody can join a match any more: it is on, over or called off. An unknown one may be to come. */
export const hasBegun = (status: MatchStatus | undefined): boolean =>
  !!status && status !== 'upcoming';
