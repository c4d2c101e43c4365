/*
 * Serves the GET routes for match lists, offers, live scores, team logos and hosted statistics.
 * Handlers take the live matches from the sandbox's world, narrow and sort them, often for the
 * requesting user, and pass most of them to the view functions. Nothing is stored between
 * requests: the offer summary, for example, is worked out each time from the leagues of a match
 * and the promo codes listed for the user.
 */
import type { PromoCodeEntry } from '../../src/core/records/offers';
import { path, query, refuse, requireUser } from '../http';
import type { RouteGroup } from '../sandbox';
import { requireMatch } from './find';
import { shield } from './logos';
import type { LiveMatch } from './match';
import { sportNames } from './sports/sports';
import { detailedMatch, matchFor } from './views';

/** Counts consecutive positions by the first one: [9, 10] becomes 9 → 2. */
function countConsecutive(places: readonly number[]): Map<number, number> {
  const counts = new Map<number, number>();
  let first = 0;
  for (const [index, place] of places.entries()) {
    // At index 0 there is no previous place, so the sum is NaN and the comparison starts the first
    // run. A gap starts another: [9, 10, 12] gives 9 → 2 and 12 → 1.
    if (place !== places[index - 1]! + 1) first = place;
    counts.set(first, (counts.get(first) ?? 0) + 1);
  }
  return counts;
}

/**
 * Counts the offers of a match by label. "8+2" means that the ninth and tenth squad are free, "50%"
 * is a promo code for half the fee.
 */
function offersOf(match: LiveMatch, codes: readonly PromoCodeEntry[]) {
  const counts: Record<string, number> = {};
  let worth = 0;
  for (const { data: { match_id, discount, league_id } = {} } of codes) {
    // An entry without data falls back to {}, so it is skipped here, as is a discount of 0.
    if (match_id !== match.id || !discount) continue;
    const league = match.leagues.find(({ record }) => record.id === league_id);
    counts[`${discount}%`] = (counts[`${discount}%`] ?? 0) + 1;
    // Rounds down for each code: 50% of a fee of 25 adds 12. A code whose league isn't found in
    // the match is still counted, but adds 0.
    worth += Math.floor(((league?.record.entry_fee ?? 0) * discount) / 100);
  }
  for (const { record } of match.leagues) {
    for (const [first, free] of countConsecutive(
      record.winning_amount_splitup.nthFreeSquads ?? [],
    )) {
      // Free places 9 and 10 arrive as first = 9 and free = 2, which gives "8+2". Leagues that
      // share a label add up their free squads, so two such leagues make 4.
      const label = `${first - 1}+${free}`;
      counts[label] = (counts[label] ?? 0) + free;
      worth += record.entry_fee * free;
    }
  }
  return {
    unique_nthFreeSquads_offers: counts,
    bonus_offers_allowed: match.leagues.some(
      ({ record }) => (record.winning_amount_splitup.squadsWithBonus ?? 0) > 0,
    ),
    total_offers_worth: worth,
  };
}

/** The folder of the hosted statistics. */
const folderOf = ({ sport, record }: LiveMatch): string => {
  // Cricket is split by match type, so an ODI match is in "one-day" and a T20 match in "t20".
  if (sport !== 'cricket') return sport;
  return record.match_type === 'ODI' ? 'one-day' : String(record.match_type).toLowerCase();
};

export const scoreRoutes: RouteGroup = (app, sandbox) => {
  app.get('/match/matches/upcoming-matches', (request) => {
    const user = requireUser(request);
    const upcoming = sandbox.world.matches.matches
      .filter(({ isUpcoming }) => isUpcoming)
      .sort((a, b) => a.startsAt - b.startsAt);
    const of = (sport: string) =>
      upcoming.filter((match) => match.sport === sport).map((match) => matchFor(match, user));
    return {
      server_time: sandbox.world.isoNow(),
      matches: Object.fromEntries(sportNames.map((sport) => [sport, of(sport)])),
    };
  });

  /** Lists live matches first, then upcoming ones, then past ones. */
  app.get('/match/matches/past-matches', (request) => {
    const user = requireUser(request);
    // Without a limit, Infinity makes the slice below return the whole list.
    const limit = query(request).optionalNumber('limited') ?? Infinity;
    const now = sandbox.world.now();
    const place = ({ isOver, isUpcoming }: LiveMatch) => (isOver ? 2 : isUpcoming ? 1 : 0);
    // Within a group, the match that starts closest to now comes first. A squad is enough to be
    // listed here, while the user leagues below need a joined league.
    const own = sandbox.world.matches.matches
      .filter((match) => match.squads.of(user).length > 0)
      .sort(
        (a, b) => place(a) - place(b) || Math.abs(a.startsAt - now) - Math.abs(b.startsAt - now),
      );
    return { matches: own.slice(0, limit).map((match) => matchFor(match, user)) };
  });

  app.get('/match/leagues/userleagues', (request) => {
    const user = requireUser(request);
    const own = sandbox.world.matches.matches.filter(({ joined }) => joined.has(user));
    // The statuses are unknown so that includes accepts whatever type match_status has.
    const matchesWith = (...statuses: unknown[]) =>
      own
        .filter(({ record }) => statuses.includes(record.match_status))
        .map((match) => matchFor(match, user));
    return {
      upcoming: matchesWith('upcoming'),
      live: matchesWith('ongoing'),
      past: matchesWith('completed', 'cancelled'),
    };
  });

  app.get('/match/matches/offers', (request) => {
    const codes = sandbox.world.promoCodes.listFor(requireUser(request).id);
    return offersOf(requireMatch(request, query(request), 'matchId'), codes);
  });

  app.get('/match/matches/:id', (request) => {
    const user = requireUser(request);
    return detailedMatch(requireMatch(request, path(request), 'id'), user);
  });

  app.get('/match/live/get-livescore', (request) => {
    requireUser(request);
    return requireMatch(request, query(request)).details;
  });

  /** Some screens request the logo as a ".png". */
  app.get('/match/logos/:name', (request, reply) => {
    // Keeps the part before the first dot, so "ABC" and "ABC.png" find the same team. Both get an
    // SVG.
    const [short] = path(request).text('name').split('.');
    const team = sandbox.world.matches.teams.find((other) => other.short === short);
    if (!team) return refuse(404, 'Not found', 'There is no such team.');
    return reply.type('image/svg+xml').header('cache-control', 'max-age=3600').send(shield(team));
  });

  for (const bucket of ['production', 'test']) {
    app.get(`/files/${bucket}/pointstats/:folder/:file`, (request) => {
      // A name other than digits and ".json" leaves id undefined, which Number turns into NaN for
      // the lookup.
      const [, id] = /^(\d+)\.json$/.exec(path(request).text('file')) ?? [];
      const match = sandbox.world.matches.match(Number(id));
      // The folder must fit the match too: a T20 match is found under "t20", but not under
      // "one-day".
      if (!match || folderOf(match) !== path(request).text('folder')) {
        return refuse(404, 'Not found', 'There are no statistics of this match.');
      }
      return match.statistics;
    });
  }
};
