import { CRICKET_BASE_URL, FOOTBALL_BASE_URL } from './endpoints';
import type { Id } from './records/id';

/** Completes a path of the match API for a sport. */
export const getSportsEndpoint = (path: string, sport: Id): string =>
  (sport === 'football' ? FOOTBALL_BASE_URL : CRICKET_BASE_URL) + path;

/** How the names of its events begin. Those of football and kabaddi count together. */
export const eventPrefix = (sportId: Id | undefined): 'ckt' | 'fb' =>
  Number(sportId) === 1 ? 'ckt' : 'fb';
