/*
 * Turns requests into league entries. The handlers find the user, the league and the squads, leave
 * checks and payment to `join`, and answer with `leagueFor`, which shows the league and wallet
 * after the change. `joinWith` serves both joining and re-joining, and `create` serves the routes
 * that make a private league. Switching a squad doesn't go through `join`, so that route makes its
 * own check that the match is open.
 */
import type { FastifyRequest } from 'fastify';
import { body, refuse, requireUser } from '../http';
import type { RouteGroup } from '../sandbox';
import { requireLeague, requireLeaguesOpen, requireMatch, squadOf } from './find';
import { join, leagueFor } from './joining';
import type { League } from './league';
import { privateLeague } from './privateLeagues';

/** Joining leagues, switching squads and creating private leagues. */
export const joiningRoutes: RouteGroup = (app, sandbox) => {
  /** `squad_id` is one id or a list. */
  const joinWith = (request: FastifyRequest, league: League) => {
    const { world } = sandbox;
    const user = requireUser(request);
    const fields = body(request);
    const named = fields.raw('squad_id');
    // A list is taken as it is, and anything else is read as a single id. An empty list gets
    // through here, but `join` refuses it.
    const ids = Array.isArray(named) ? named : [fields.id('squad_id')];
    // Finds all squads before `join` runs, so one unknown id stops the request before anything is
    // paid.
    const squads = ids.map((id) => squadOf(league.match, user, id));
    join(world, user, league, squads, fields.optionalId('promo_code_id'));
    // Opens a league of the same kind for the next users.
    if (league.freeSlots === 0 && league.isOfficial) world.matches.findSimilarLeague(league, user);
    return { ...leagueFor(world, user, league), is_rejoin: false };
  };

  for (const url of ['/match/leagues/join-multiple', '/match/leagues/myleagues']) {
    app.post(url, (request) => joinWith(request, requireLeague(request, body(request))));
  }

  /** After a league has filled up, the app joins a similar one. */
  app.post('/match/leagues/re-join', (request) => {
    const user = requireUser(request);
    const full = requireLeague(request, body(request));
    // Comes before `findSimilarLeague`, which can open a league, so that none is opened for a
    // match that takes no entries.
    requireLeaguesOpen(full.match);
    if (!full.isOfficial) refuse(409, 'League is full', 'Ask its owner for another one.');
    // `joinWith` reads the squads from the same body, but enters them in the similar league and
    // not in the one that the body names.
    return joinWith(request, sandbox.world.matches.findSimilarLeague(full, user));
  });

  /** Replaces a squad in a league with another one of the user. */
  app.put('/match/leagues/myleagues', (request) => {
    const user = requireUser(request);
    const entryId = body(request).id('league_team_id');
    const found = sandbox.world.matches.entry(user, entryId);
    if (!found) return refuse(404, 'Squad Switching Failed', 'This squad is not in the league.');
    const { league, entry } = found;
    requireLeaguesOpen(league.match);
    // Looks in the league's own match, so a squad made for another match gives a 404.
    const squad = squadOf(league.match, user, body(request).id('squad_id'));
    league.switchSquad(entry, squad);
    return leagueFor(sandbox.world, user, league);
  });

  /** Creates a private league, with the user's squad in it. */
  const create = (request: FastifyRequest, type?: string) => {
    const { world } = sandbox;
    const user = requireUser(request);
    const fields = body(request);
    const match = requireMatch(request, fields);
    requireLeaguesOpen(match);
    // Such a league has no fixed number of slots, and neither has a free one. `max_limit` is read
    // only for the others: with a fee of 0, a limit of 10 in the request is ignored.
    const isOpenEnded = fields.raw('winning_amount') === 'unlimited';
    const entry_fee = fields.number('entry_fee');
    const record = privateLeague(user, {
      name: fields.text('name'),
      entry_fee,
      slots: isOpenEnded || entry_fee === 0 ? undefined : fields.number('max_limit'),
      isMultiple: fields.flag('multiple_squad_allowed'),
      breakupId: fields.flag('is_multipleWinners') ? fields.text('breakup_id') : undefined,
    });
    const league = world.matches.createLeague(
      match,
      { ...record, ...(type && { league_type: type }) },
      fields.flag('is_public'),
    );
    join(world, user, league, [squadOf(match, user, fields.id('squad_id'))]);
    // Comes after `join`, so a league whose creator was refused is not published.
    world.matches.publish(league);
    return leagueFor(world, user, league);
  };
  // Without a type, the spread in `create` adds nothing, and the record stays as `privateLeague`
  // made it.
  app.post('/match/leagues', (request) => create(request));
  app.post('/match/leagues/create-blogger-contest', (request) =>
    create(request, 'blogger_contest'),
  );
  app.post('/match/leagues/autoscalingleague', (request) => create(request, 'auto_scaling'));
};
