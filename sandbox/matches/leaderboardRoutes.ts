/*
 * Answers leaderboard requests with rankings that are worked out when asked for. The handlers call
 * `requireUser` even where the user doesn't affect the result, so that signing in is required
 * throughout. Most rankings come from `Leaderboards` and cover a period, while the club ranking
 * comes from `clubStandings` and covers a single match.
 */
import { path, query, refuse, requireUser } from '../http';
import type { RouteGroup } from '../sandbox';
import { requireMatch } from './find';
import { clubStandings } from './leaderboards';

export const leaderboardRoutes: RouteGroup = (app, sandbox) => {
  // Reads `sandbox.world` at each call and not once at setup, so the routes follow if that
  // property changes.
  const boards = () => sandbox.world.matches.leaderboards;

  app.get('/match/leaderboard', (request) => {
    requireUser(request);
    // Sent in two shapes: the periods by type, and the types as an array, which keeps their order
    // for the app.
    const list = boards().list();
    return {
      leaderboards: Object.fromEntries(list.map(({ type, periods }) => [type, periods])),
      leaderboard_types: list.map(({ type, name }) => ({ type, name })),
    };
  });

  app.get('/match/events/leaderboard', (request) => {
    requireUser(request);
    return boards().series();
  });

  app.get('/match/leaderboard/club_leaderboard', (request) => {
    const user = requireUser(request);
    const match = requireMatch(request, query(request));
    const { clubs } = sandbox.world.social;
    // Dissolved clubs can still be ranked. For a user without a club the id is undefined, so no
    // row is marked as the user's own.
    const clubLeaderboard = clubStandings(match, clubs.allIncludingDissolved(), clubs.of(user)?.id);
    return clubLeaderboard.length > 0
      ? { clubLeaderboard }
      : { message: 'No club has points yet.' };
  });

  // Fastify prefers a fixed path to a parameter, so `club_leaderboard` is not taken for an id
  // here.
  for (const url of ['/match/leaderboard/:id', '/match/events/leaderboard/:id']) {
    app.get(url, (request) => {
      requireUser(request);
      return (
        boards().standings(path(request).id('id')) ??
        refuse(404, 'Leaderboard not found', 'Choose another week.')
      );
    });
  }

  app.get('/match/events/my-rank', (request) => {
    // `ranksOf` leaves out boards on which the user has no points, so the list can be empty. The
    // default then gives zeros.
    const [weekly = { points: 0, rank: 0 }] = boards().ranksOf(requireUser(request));
    return { weekly };
  });

  /** The user's ranks on the leaderboards that include a match. */
  app.get('/match/events/match-leaderboard-ranks', (request) => {
    const user = requireUser(request);
    return { data: boards().ranksOf(user, requireMatch(request, query(request))) };
  });
};
