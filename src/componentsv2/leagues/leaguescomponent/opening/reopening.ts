import type { LeaguesParams } from '../../leaguesRoute';

type Params = Readonly<Partial<LeaguesParams>>;

const destinationParams = [
  'activeTab',
  'invitedByMe',
  'leagueCode',
  'league_id',
  'invitedAt',
] as const;

/** True if the new params are for another match, tab or league. */
export const isOtherDestination = (before: Params, now: Params): boolean =>
  String(before.matchId) !== String(now.matchId) ||
  destinationParams.some((name) => before[name] !== now[name]);

/** Kept even if they haven't changed. */
const keptParams = ['matchId', 'sport_id', 'activeTab', 'fromComponent', 'toast'];

/** Also kept for another invitation, which may be for the same league. */
const keptInvitationParams = ['leagueCode', 'league_id', 'totalJoinedSquads'];

/**
 * The navigator merges new params into the old ones. This removes what is left of the old ones,
 * such as an earlier invitation and the teams of another match.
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
