import { hasBegun } from '../../../../core/matchPhase';
import type { Id } from '../../../../core/records/id';
import type { MatchStatus } from '../../../../core/records/match';
import { eventPrefix } from '../../../../core/sports';
import type { LeaguesParams, LeaguesTab } from '../../leaguesRoute';

/** What can be seen of a match, from left to right. The lobby of a live one waits for its record. */
export function getMatchTabs(status: MatchStatus | undefined, isLoaded: boolean): LeaguesTab[] {
  if (!status) return [];
  if (status === 'upcoming') return ['leagues', 'lobby', 'academy', 'joined', 'mysquads'];
  if (status === 'ongoing' && isLoaded) return ['fullscore', 'lobby', 'joined', 'mysquads'];
  return ['fullscore', 'joined', 'mysquads'];
}

/** Where the screen opens. A tab that there is not stays as it was asked for, with nothing to show. */
export function getInitialTab(params: Partial<LeaguesParams> = {}): string {
  const { activeTab, invitedByMe, coachMarkPhase, fromChat } = params;
  if (invitedByMe) return 'joined';
  if (coachMarkPhase === 2) return fromChat ? 'leagues' : 'mysquads';
  return activeTab || 'leagues';
}

/** Where the user can be: nobody joins a match that has begun, and a code waits in the academy. */
export function getAllowedTab(
  tab: string,
  status: MatchStatus | undefined,
  hasPendingCode: boolean,
): string {
  if (hasBegun(status)) return tab === 'leagues' || tab === 'academy' ? 'joined' : tab;
  return status === 'upcoming' && hasPendingCode ? 'academy' : tab;
}

/** What analytics call the visit of a tab. */
export function getTabEvent(
  tab: string,
  status: MatchStatus | undefined,
  sportId: Id | undefined,
): string | undefined {
  if (status === 'cancelled') return undefined;
  const sport = eventPrefix(sportId);
  const phase = status === 'ongoing' ? 'live' : status;
  const names: Record<string, string> = {
    leagues: `${sport}_leagues`,
    lobby: `${sport}_${phase}_lobby`,
    academy: `${sport}_invite_league`,
    joined: `${sport}_${phase}_jndleg`,
    mysquads: `${sport}_${phase}_mysquads`,
    fullscore: `${sport}_${phase}_fullscore`,
  };
  return names[tab];
}
