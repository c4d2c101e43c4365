import type { LeaguesParams } from '../../leaguesRoute';

type Params = Readonly<Partial<LeaguesParams>>;

const purposes = ['activeTab', 'invitedByMe', 'leagueCode', 'league_id', 'invitedAt'] as const;

/** Whether a screen that is open is now asked for another match, tab or league. */
export const isOtherDestination = (before: Params, now: Params): boolean =>
  String(before.matchId) !== String(now.matchId) ||
  purposes.some((name) => before[name] !== now[name]);

/** These stay as they were, unless they are given anew. */
const lasting = ['matchId', 'sport_id', 'activeTab', 'fromComponent', 'toast'];

/** These as well for another invitation, which may be to the same league. */
const invitation = ['leagueCode', 'league_id', 'totalJoinedSquads'];

/**
 * The navigator keeps what it is not given anew. Of the last opening neither the invitation counts any
 * more nor what was known of the match.
 */
export function getReopenParams(before: Params, now: Params): Params {
  const kept = before.invitedAt === now.invitedAt ? lasting : [...lasting, ...invitation];
  return Object.fromEntries(
    Object.entries(now).filter(
      ([name, value]) => kept.includes(name) || before[name as keyof Params] !== value,
    ),
  );
}
