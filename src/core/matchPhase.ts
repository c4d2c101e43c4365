import type { MatchData, MatchStatus } from './records/match';

/** Whether nobody can join a match any more: it is on, over or called off. An unknown one may be to come. */
export const hasBegun = (status: MatchStatus | undefined): boolean =>
  !!status && status !== 'upcoming';

/** The same at a moment of the servers' time, which the match's record may not know yet. */
export const hasMatchBegun = ({ matchStatus, matchDate }: MatchData = {}, now: number): boolean =>
  hasBegun(matchStatus) || Date.parse(matchDate ?? '') <= now;

/** Whether nothing more happens in a match: it has been played to its end, or called off. */
export const isOver = (status: MatchStatus | undefined): boolean =>
  status === 'completed' || status === 'cancelled';
