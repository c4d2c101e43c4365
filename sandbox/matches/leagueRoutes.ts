/*
 * Serves the league pages of a match: the leagues on offer, a user's own and invited leagues,
 * standings, squad comparison and the team vote. Handlers identify what they need from the
 * request, refuse early when something is not allowed, and hand the shaping of league data to the
 * views and to League. Whether the match is still upcoming decides much of the rest, because
 * leagues can be joined only before the start and rival squads are shown only after it.
 */
import type { ComparedSquad } from '../../src/core/records/squad';
import { body, path, query, refuse, requireUser } from '../http';
import type { RouteGroup } from '../sandbox';
import { requireLeague, requireLeaguesOpen, requireMatch } from './find';
import { isEligible, leagueFor } from './joining';
import type { Entry, League } from './league';
import { leagueTypes } from './leagueKinds';
import { squadsPdf } from './pdf';
import { maxSquads } from './squads';
import { detailedMatch, leaguesFor, resultsFor } from './views';

/**
 * Official leagues are those for which this is false.
 */
const isPrivate = ({ record }: League) => record.owner_type === 'user_created';

/** The league types of each tab. Other tabs show all leagues. */
const categories: Record<string, readonly string[]> = {
  pyramid: ['pyramid'],
  head_to_head: ['head_to_head'],
  multiplier: ['double_your_money', 'hit_a_four', 'hit_a_six'],
  all_star: ['all_star'],
  rival_leagues: [],
};

/**
 * Replaces player objects with their ids, and a missing super sub with null.
 */
const compared = ({ squad }: Entry): ComparedSquad => ({
  ...squad,
  squad: squad.squad.map(({ id }) => id),
  super_sub_player: squad.super_sub_player?.id ?? null,
});

/** Lists leagues with their standings, and compares squads. */
export const leagueRoutes: RouteGroup = (app, sandbox) => {
  app.get('/match/leagues', (request) => {
    const user = requireUser(request);
    const match = requireMatch(request, query(request));
    // A missing or unknown type gives undefined, which turns the filter off. The empty list for
    // rival_leagues does the opposite and removes all official leagues.
    const types = categories[query(request).optionalText('type') ?? ''];
    // Once the match has started nothing is open, so both lists below are empty.
    const open = match.leagues.filter(
      (league) => match.isUpcoming && isEligible(league, user) && league.freeSlots > 0,
    );
    const offered = open.filter(
      (league) => !isPrivate(league) && (!types || types.includes(league.record.league_type)),
    );
    // User-created leagues ignore the chosen tab. One that is not public appears only for the user
    // who created it.
    const rival = open.filter(
      (league) => isPrivate(league) && (league.isPublic || league.record.user_id === user.id),
    );
    return {
      leagues: leaguesFor(offered, match, user),
      private_leagues: leaguesFor(rival, match, user),
      league_types: match.isClosed ? [] : leagueTypes,
      match: detailedMatch(match, user),
      team_voting: { answer: match.votes.get(user) ?? '' },
    };
  });

  app.get('/match/leagues/myleagues', (request) => {
    const user = requireUser(request);
    const match = requireMatch(request, query(request));
    const joined = [...(match.joined.get(user) ?? [])];
    return {
      leagues: joined.map(([league, entries]) => league.toJoinedLeague(entries)),
      match: detailedMatch(match, user),
      max_squad_limit: maxSquads,
      ...resultsFor(match, user),
    };
  });

  app.get('/match/leagues/invited-leagues', (request) => {
    const user = requireUser(request);
    const match = requireMatch(request, query(request));
    // Pairs of a league and the users who invited this user to it. Invitations to other matches
    // and to full leagues are dropped.
    const invitations = [...sandbox.world.matches.invitationsOf(user)].filter(
      ([league]) => league.match === match && league.freeSlots > 0,
    );
    const leagues = leaguesFor(
      invitations.map(([league]) => league),
      match,
      user,
    );
    // Inviters are looked up by position, so leaguesFor must return the leagues in the order
    // given, without leaving any out.
    return leagues.map((league, index) => ({
      ...league,
      joined_squads: league.total_joined_squads,
      invited_by: [...invitations[index]![1]].map(({ photo, teamName, level }) => ({
        profile_photo_small: photo,
        team_name: teamName,
        level,
      })),
    }));
  });

  app.get('/match/leagues/bloggerleague', (request) => {
    const user = requireUser(request);
    const match = requireMatch(request, query(request));
    // If several leagues have a blogger, the first one counts.
    const league = match.leagues.find(({ record }) => record.winning_amount_splitup.blogger_name);
    return league
      ? leagueFor(sandbox.world, user, league)
      : refuse(404, 'League not found', 'No blogger has a league in this match.');
  });

  app.get('/match/leagues/compare-teams', (request) => {
    const user = requireUser(request);
    const league = requireLeague(request, query(request));
    const rivalSquad = query(request).id('rival_squad_id');
    const rival = league.entries.find(({ squad }) => squad.id === rivalSquad);
    if (!rival) return refuse(404, 'Squad not found', 'This squad is not in the league.');
    if (league.match.isUpcoming) {
      refuse(403, 'Not allowed', "You can see other people's squads once the match starts.");
    }
    // The rival squad is left out here because it is added by hand at the front of its owner's
    // list.
    const of = (owner: Entry['user']) =>
      league.entries.filter((entry) => entry.user === owner && entry !== rival).map(compared);
    // Both lists are keyed by user id. If the chosen squad is the user's own, the keys are equal
    // and the second list replaces the first, so that squad still comes first.
    return { [user.id]: of(user), [rival.user.id]: [compared(rival), ...of(rival.user)] };
  });

  app.get('/match/leagues/league-stats', (request) => {
    requireUser(request);
    const { match, record } = requireLeague(request, query(request));
    if (match.isUpcoming) {
      refuse(403, 'PDF generation failed', 'The squads are listed once the match has started.');
    }
    // Only builds the address. The PDF is made when the route below is requested.
    return { pdf_link: `${sandbox.world.url}/match/leagues/${record.id}/squads.pdf` };
  });

  app.get('/match/leagues/:id/squads.pdf', (request, reply) => {
    const league = requireLeague(request, path(request), 'id');
    if (league.match.isUpcoming) refuse(404, 'Not found', 'The match has not started.');
    return reply.type('application/pdf').send(squadsPdf(league));
  });

  app.get('/match/leagues/team-voting', (request) => {
    requireUser(request);
    const { votes, record } = requireMatch(request, query(request));
    // Without a question both options are undefined, and both counts come out as 0 because votes
    // are strings.
    const [first, second] = record.question?.options ?? [];
    const count = (option?: string) => [...votes.values()].filter((vote) => vote === option).length;
    return [{ answer1_count: count(first), answer2_count: count(second) }];
  });

  app.route({
    method: ['POST', 'PUT'],
    url: '/match/leagues/team-voting',
    handler: (request) => {
      const user = requireUser(request);
      const match = requireMatch(request, body(request));
      // Votes are accepted under the same condition as joining: the leagues have to be open.
      requireLeaguesOpen(match);
      const response = body(request).text('answer');
      // Only an exact option text is accepted, because pay() in the match later compares it with
      // the winner's short name. A match without options refuses every vote.
      if (!match.record.question?.options?.includes(response)) {
        refuse(400, 'Vote failed', 'Choose one of the two teams.');
      }
      // A second vote by the same user replaces the first.
      match.votes.set(user, response);
      return { answer: response };
    },
  });

  app.get('/match/leagues/:id', (request) => {
    const user = requireUser(request);
    const league = requireLeague(request, path(request), 'id');
    // leaguesFor works on lists, so the single league is wrapped and unwrapped again.
    const [record] = leaguesFor([league], league.match, user);
    return { ...record, sport_id: league.match.record.sport_id };
  });

  /** The user's own squads are listed first, whatever their rank. */
  app.get('/match/leagues/:id/squads', (request) => {
    const user = requireUser(request);
    const league = requireLeague(request, path(request), 'id');
    const { offset, limit } = query(request).page(50);
    const byTime = query(request).optionalText('sort') === 'time_joined';
    // Needed even when sorting by time, since it refreshes the ranks used for the user's own
    // squads and in the response.
    const ranked = league.standings();
    const listed = byTime ? league.entries : ranked;
    // toSorted makes a copy, so the order stored in joined does not change.
    const own = (league.match.joined.get(user)?.get(league) ?? []).toSorted(
      (a, b) => a.rank - b.rank,
    );
    // Own squads take the first positions of the whole listing. With 3 of them and a limit of 50,
    // the first page adds 47 others.
    const page = own.slice(offset, offset + limit);
    // Stops at the end of the page, since a league can have thousands of squads.
    let skipped = own.length;
    for (const entry of listed) {
      if (page.length === limit) break;
      // skipped counts positions from the end of the own squads. At offset 50 with 3 own squads it
      // starts at 3, so the 47 others from the first page are passed over. Own squads are not
      // counted again.
      if (entry.user !== user && skipped++ >= offset) page.push(entry);
    }
    return page.map((entry) => league.toLeagueEntry(entry, user));
  });
};
