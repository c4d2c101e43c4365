/*
 * Decides which squads are valid for a match, draws random valid ones and computes a squad's
 * points. A plan from `squadPlan` holds the limits, and `findSquadError` tests picks against it
 * and returns the first broken rule as text. `pickSquad` relies on the same check: it draws, adds
 * captains and draws again until no error is left. The supersub is kept apart from `players`
 * throughout, and the plan tells whether it counts toward the squad's limits.
 */
import { pick, shuffled, type Random } from '../random';
import type { MatchPlayer } from './players';
import { impactCricket, sports, type Sport, type SportPlan } from './sports/sports';

export interface Picks {
  /** Without the supersub. */
  players: MatchPlayer[];
  captain: MatchPlayer;
  viceCaptain: MatchPlayer;
  superSub?: MatchPlayer;
}

/** The rules for squads of a match. */
export interface SquadPlan extends SportPlan {
  /** In cricket, the supersub is one of the picked players. In kabaddi, it is an eighth player. */
  superSub?: 'picked' | 'extra';
}

export const squadPlan = (sport: Sport, impact: boolean): SquadPlan => {
  if (sport === 'kabaddi') return { ...sports.kabaddi, superSub: 'extra' };
  return sport === 'cricket' && impact ? { ...impactCricket, superSub: 'picked' } : sports[sport];
};

const minTeamPlayersBesideSuperSub = 4;

/**
 * Roles or teams without a player get no entry at all, so a lookup needs `?? 0`, and a minimum
 * over the values does not see them.
 */
const countBy = (players: readonly MatchPlayer[], key: 'role' | 'team_id') => {
  const counts = new Map<string | number, number>();
  for (const player of players) counts.set(player[key], (counts.get(player[key]) ?? 0) + 1);
  return counts;
};

/** Returns the reason why a squad is invalid, or undefined. */
export function findSquadError(
  plan: SquadPlan,
  { players, captain, viceCaptain, superSub }: Picks,
): string | undefined {
  // A picked supersub counts toward size, credits, team cap and the upper role limits: with an
  // impact player, 11 players and the supersub make the 12 of the plan.
  const all = superSub && plan.superSub === 'picked' ? [...players, superSub] : players;
  // An extra supersub is only compared for duplicates. In kabaddi the size, credits, team and role
  // limits apply to the other 7 players.
  const everyone = superSub && plan.superSub === 'extra' ? [...players, superSub] : all;
  if (new Set(everyone).size !== everyone.length) return 'A player can be picked only once.';
  if (plan.superSub && !superSub) return 'Choose a supersub.';
  if (!plan.superSub && superSub) return 'This match has no supersubs.';
  if (all.length !== plan.squadSize) return `Pick ${plan.squadSize} players.`;
  const credits = all.reduce((sum, player) => sum + player.event_player_credit, 0);
  if (credits > plan.budget) return `A squad costs at most ${plan.budget} credits.`;
  if (Math.max(...countBy(all, 'team_id').values()) > plan.teamCap) {
    return `You can select max ${plan.teamCap} players from each Team`;
  }
  // Teams of 8 and 4 pass the cap, but if the supersub is one of the 4, only 3 remain and the
  // squad is refused. The cap check has to come first: it guarantees that both teams occur in the
  // counts, since 12 players with at most 8 from one team need a second team.
  const isShort = Math.min(...countBy(players, 'team_id').values()) < minTeamPlayersBesideSuperSub;
  if (plan.superSub === 'picked' && isShort) {
    return `Beside the supersub, keep ${minTeamPlayersBesideSuperSub} players of each Team`;
  }
  const roles = countBy(all, 'role');
  // Counted without the supersub, who cannot be the only player of a role.
  const rolesWithoutSuperSub = countBy(players, 'role');
  // The lower limit uses the count without the supersub and the upper limit the count with a
  // picked one. A cricket squad whose only wicket-keeper is the supersub therefore has 0 of that
  // role and fails.
  for (const { role, least, most } of plan.roles) {
    if ((rolesWithoutSuperSub.get(role) ?? 0) < least || (roles.get(role) ?? 0) > most) {
      return `Pick ${least} to ${most} of the role ${role}.`;
    }
  }
  if (captain === viceCaptain) return 'Captain and vice-captain must be two players.';
  // `players` does not contain the supersub, so neither captain can be the supersub.
  if (!players.includes(captain) || !players.includes(viceCaptain)) {
    return 'Captain and vice-captain must be in the squad.';
  }
  return undefined;
}

/** Picks a random valid squad. */
export function pickSquad(plan: SquadPlan, players: readonly MatchPlayer[], random: Random): Picks {
  // Credits and team limits are ignored while drawing, so a draw can fail and is repeated with a
  // new shuffle. The loop ends only when a draw is valid, so the given players must allow a valid
  // squad.
  for (;;) {
    const candidates = shuffled(random, players);
    // The minimum of each role is taken first, so filling up cannot leave a role short. In
    // football that is 1 + 3 + 3 + 1 = 8 players, and 3 of the 11 places stay open.
    const chosen = plan.roles.flatMap(({ role, least }) =>
      candidates.filter((player) => player.role === role).slice(0, least),
    );
    for (const player of candidates) {
      if (chosen.length === plan.squadSize) break;
      const { most = 0 } = plan.roles.find(({ role }) => role === player.role) ?? {};
      const same = chosen.filter(({ role }) => role === player.role).length;
      if (!chosen.includes(player) && same < most) chosen.push(player);
    }
    // The last player chosen came from the filling loop, so removing that one leaves the role
    // minimums intact. An extra supersub is the first candidate not yet chosen, whatever the role.
    const superSub =
      plan.superSub === 'picked'
        ? chosen.pop()
        : plan.superSub && candidates.find((player) => !chosen.includes(player));
    const picks = withCaptains({ players: chosen, ...(superSub && { superSub }) }, random);
    if (!findSquadError(plan, picks)) return picks;
  }
}

/** Picks a random captain and vice-captain. */
export function withCaptains(
  { players, superSub }: Pick<Picks, 'players' | 'superSub'>,
  random: Random,
): Picks {
  const captain = pick(random, players);
  const viceCaptain = pick(
    random,
    players.filter((player) => player !== captain),
  );
  return { players, captain, viceCaptain, ...(superSub && { superSub }) };
}

/**
 * The captain's points count twice, the vice-captain's 1.5 times. The supersub replaces the worst
 * of the other players if that brings more points.
 */
export function squadPoints({ players, captain, viceCaptain, superSub }: Picks): number {
  // Only the bonus is added here, as the loop adds everyone's points once. A captain with 40 and a
  // vice-captain with 30 start the total at 55 and end up contributing 125.
  let total = captain.total_points + viceCaptain.total_points * 0.5;
  let lowest = Infinity;
  for (const player of players) {
    total += player.total_points;
    if (player !== captain && player !== viceCaptain)
      lowest = Math.min(lowest, player.total_points);
  }
  // The captains are never replaced, since `lowest` ignores them. With a lowest score of 4, a
  // supersub with 25 points adds 21, and one with 3 adds nothing.
  if (superSub) total += Math.max(0, superSub.total_points - lowest);
  return Math.round(total * 100) / 100;
}
