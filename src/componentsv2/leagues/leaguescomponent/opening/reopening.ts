import type { LeaguesParams } from '../../leaguesRoute';

type Params = Readonly<Partial<LeaguesParams>>;

const destinationParams = [
  'activeTab',
  'invitedByMe',
  'leagueCode',
  'league_id',
  'invitedAt',
] as const;

/** Whether a screen that is open is now asked for another match, tab or league. */
export const isOtherDestination = (before: Params, now: Params): boolean =>
  String(before.matchId) !== String(now.matchId) ||
  destinationParams.some((name) => before[name] !== now[name]);

/** These stay as they were, unless they are given anew. */
const keptParams = ['matchId', 'sport_id', 'activeTab', 'fromComponent', 'toast'];

/** These as well for another invitation, which may be to the same league. */
const keptInvitationParams = ['leagueCode', 'league_id', 'totalJoinedSquads'];

/**
 * The navigator keeps what it is not given anew. Of the last opening neither the invitation counts any
 * more nor what was known of the match.
 */
export function getReopenParams(before: Params, now: Params): Params {
  const names =
    before.invitedAt === now.invitedAt ? keptParams : [...keptParams, ...keptInvitationParams];
  return Object.fromEntries(
    Object.entries(now).filter(
      ([name, value]) => names.includes(name) || before[name as keyof Params] !== value,
    ),
  );
}
