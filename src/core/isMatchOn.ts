import { hasBegun } from './matchPhase';
import type { MatchData } from './records/match';
import { serverTime } from './serverTime';

/** Whether nobody can join a match any more, by its record or by its time, which the record may not know yet. */
export const isMatchOn = ({ matchStatus, matchDate }: MatchData = {}): boolean =>
  hasBegun(matchStatus) || Date.parse(matchDate ?? '') <= serverTime();
