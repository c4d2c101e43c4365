import type { LiveMatch } from '../sandbox/matches/match';
import { pickSquad } from '../sandbox/matches/squadRules';
import type { SavedSquad } from '../sandbox/matches/squads';
import type { Sandbox } from '../sandbox/server';
import type { User } from '../sandbox/users/users';

/** Returns the body for saving a valid squad. Each name gives a different squad. */
export function squadBody({ world }: Sandbox, match: LiveMatch, name: string) {
  const picks = pickSquad(match.plan, match.players, world.random(name));
  return {
    match_id: match.id,
    event_id: 1 as const,
    squad: picks.players.map(({ id }) => id),
    captain_id: picks.captain.id,
    vice_captain_id: picks.viceCaptain.id,
    super_sub_player_id: picks.superSub?.id,
  };
}

/** Saves a random squad for the user. */
export function saveSquad({ world }: Sandbox, match: LiveMatch, user: User): SavedSquad {
  const random = world.random(`squad ${match.squads.of(user).length} of ${user.id}`);
  return match.squads.save(user, pickSquad(match.plan, match.players, random), world.nextId());
}
