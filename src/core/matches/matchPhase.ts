import type { MatchData, MatchStatus } from '../records/match';

/** True if users can no longer join the match. False if the status is unknown. */
export const hasBegun = (status: MatchStatus | undefined): boolean =>
  !!status && status !== 'upcoming';

/** Checks the start time, too, since the status may be outdated. `now` is in ms. */
export const hasMatchBegun = ({ matchStatus, matchDate }: MatchData = {}, now: number): boolean =>
  hasBegun(matchStatus) || Date.parse(matchDate ?? '') <= now;

/** True if the match is finished or cancelled. */
export const isOver = (status: MatchStatus | undefined): boolean =>
  status === 'completed' || status === 'cancelled';
