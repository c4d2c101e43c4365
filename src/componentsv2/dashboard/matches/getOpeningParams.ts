import { leaguesParams } from '../../../core/leagues/leaguesParams';
import type { Match } from '../../../core/records/match';

/** Params for opening `Leagues` from the dashboard, with a transition from the bottom. */
export const getOpeningParams = (match: Match) => ({
  ...leaguesParams(match),
  toss_details: match.toss_details,
  is_ipl: match.is_ipl,
  activeTab: 'leagues',
  transition: 'bottomTransition' as const,
});
