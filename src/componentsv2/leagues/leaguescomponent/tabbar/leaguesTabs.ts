import { hasBegun } from '../../../../core/matches/matchPhase';
import { eventPrefix } from '../../../../core/matches/sports';
import type { Id } from '../../../../core/records/id';
import type { MatchStatus } from '../../../../core/records/match';
import type { LeaguesParams, LeaguesTab } from '../../leaguesRoute';

/** From left to right. A live match has no lobby until it is loaded. */
export function getMatchTabs(status: MatchStatus | undefined, isLoaded: boolean): LeaguesTab[] {
  if (!status) return [];
  if (status === 'upcoming') return ['leagues', 'lobby', 'academy', 'joined', 'mysquads'];
  if (status === 'ongoing' && isLoaded) return ['fullscore', 'lobby', 'joined', 'mysquads'];
  return ['fullscore', 'joined', 'mysquads'];
}

/** Unknown tabs are returned, too. They show an empty screen. */
export function getInitialTab(params: Partial<LeaguesParams> = {}): string {
  const { activeTab, invitedByMe, coachMarkPhase, fromChat } = params;
  if (invitedByMe) return 'joined';
  if (coachMarkPhase === 2) return fromChat ? 'leagues' : 'mysquads';
  return activeTab || 'leagues';
}

/**
 * Returns the joined leagues instead of tabs for joining once the match has begun, and the academy
 * while a league code is pending.
 */
export function getAllowedTab(
  tab: string,
  status: MatchStatus | undefined,
  hasPendingCode: boolean,
): string {
  if (hasBegun(status)) return tab === 'leagues' || tab === 'academy' ? 'joined' : tab;
  return status === 'upcoming' && hasPendingCode ? 'academy' : tab;
}

/** The analytics event for opening a tab. */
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
