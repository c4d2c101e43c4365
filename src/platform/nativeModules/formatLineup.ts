import type { LineupRequest } from './types';

/** The names of both teams, with the text on a new line. */
export const formatLineup = ({ teamName1, teamName2, body }: LineupRequest): string =>
  [[teamName1, teamName2].filter(Boolean).join(' – '), body].filter(Boolean).join('\n');
