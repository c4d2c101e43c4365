import { leaguesParams } from '../../../core/leaguesParams';
import type { Match } from '../../../core/records/match';

/** With these, `Leagues` slides up with a match of the dashboard. */
export const openingParams = (match: Match) => ({
  ...leaguesParams(match),
  toss_details: match.toss_details,
  is_ipl: match.is_ipl,
  activeTab: 'leagues',
  transition: 'bottomTransition' as const,
});
