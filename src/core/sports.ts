import { CRICKET_BASE_URL, FOOTBALL_BASE_URL } from './endpoints';
import type { Id } from './records/id';

/** Completes a path of the match API for a sport. */
export const getSportsEndpoint = (path: string, sport: Id): string =>
  (sport === 'football' ? FOOTBALL_BASE_URL : CRICKET_BASE_URL) + path;
