import { CRICKET_BASE_URL, FOOTBALL_BASE_URL } from '../endpoints';
import type { Id } from '../records/id';

/** The ids of the sports. */
export const CRICKET = 1;
export const FOOTBALL = 2;
export const KABADDI = 3;
export type SportId = typeof CRICKET | typeof FOOTBALL | typeof KABADDI;

/** Adds the host to a path of the match API. */
export const getSportsEndpoint = (path: string, sport: Id): string =>
  (sport === 'football' ? FOOTBALL_BASE_URL : CRICKET_BASE_URL) + path;

/** The prefix of analytics events. Kabaddi uses that of football. */
export const eventPrefix = (sportId: Id | undefined): 'ckt' | 'fb' =>
  Number(sportId) === CRICKET ? 'ckt' : 'fb';
