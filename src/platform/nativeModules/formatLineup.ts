import type { LineupRequest } from './types';

/** The two teams, and under them what there is to say. */
export const formatLineup = ({ teamName1, teamName2, body }: LineupRequest): string =>
  [[teamName1, teamName2].filter(Boolean).join(' – '), body].filter(Boolean).join('\n');
