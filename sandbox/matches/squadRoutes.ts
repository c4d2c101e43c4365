/*
 * Registers the HTTP routes that list, create and edit a user's squads for a match and that return
 * its players and their history. A handler first identifies the user, then resolves the match from
 * the query or the body. The two writing routes also pass `requireLeaguesOpen` before they change
 * anything. Ids in a request are turned into the match's own player objects here, because the
 * squad rules compare players by reference.
 */
import { body, query, refuse, requireUser, type Fields } from '../http';
import type { RouteGroup } from '../sandbox';
import { requireLeaguesOpen, requireMatch, squadOf } from './find';
import type { LiveMatch } from './match';
import type { Picks } from './squadRules';

/** Finds the players whose ids are in the request. */
function picksIn(fields: Fields, match: LiveMatch): Picks {
  // Both the keys and the ids looked up become strings, so 1001 and "1001" find the same player.
  const players = new Map(match.players.map((player) => [String(player.id), player]));
  const find = (id: unknown) =>
    players.get(String(id)) ??
    refuse(400, 'SQUAD CREATION FAILED', 'One of these players is not in the match.');
  const superSub = fields.optionalId('super_sub_player_id');
  return {
    players: fields.list('squad').map(find),
    captain: find(fields.id('captain_id')),
    viceCaptain: find(fields.id('vice_captain_id')),
    ...(superSub !== undefined && { superSub: find(superSub) }),
  };
}

export const squadRoutes: RouteGroup = (app, sandbox) => {
  app.get('/match/squad', (request) => {
    const user = requireUser(request);
    return requireMatch(request, query(request)).squads.of(user);
  });

  app.get('/match/squad/players', (request) => {
    requireUser(request);
    return requireMatch(request, query(request)).players;
  });

  app.get('/match/squad/stats', (request) => {
    requireUser(request);
    const { history } = sandbox.world.matches;
    // Players without history are left out, so the result can be shorter than the list of players
    // and cannot be matched to it by index.
    return requireMatch(request, query(request)).players.flatMap(({ id }) => {
      const matches = history.get(id);
      return matches ? [matches] : [];
    });
  });

  app.post('/match/squad', (request) => {
    const user = requireUser(request);
    const match = requireMatch(request, body(request));
    requireLeaguesOpen(match);
    const squad = match.squads.save(user, picksIn(body(request), match), sandbox.world.nextId());
    // The texts go into a copy, so the stored squad never carries them.
    return {
      ...squad,
      title: 'Squad Created Successfully',
      message: 'Go ahead and join a league.',
    };
  });

  app.put('/match/squad', (request) => {
    const user = requireUser(request);
    const match = requireMatch(request, body(request));
    requireLeaguesOpen(match);
    const squad = squadOf(match, user, body(request).id('user_team_id'));
    // The squad is changed in place, so the object returned below already holds the new picks.
    match.squads.edit(user, squad, picksIn(body(request), match));
    return squad;
  });
};
