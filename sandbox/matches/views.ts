/*
 * Combines a match with one user's squads, entries and winnings into the records that the API
 * answers with. The functions read the live match and build new objects, without changing the
 * match themselves. `matchFor` gives the summary that `detailedMatch` extends, `leaguesFor` adds
 * the user's own entries to leagues, and `resultsFor` collects the comparisons and the winner.
 */
import type { JoinedLeaguesResponse, League as LeagueAnswer } from '../../src/core/records/league';
import type { Match } from '../../src/core/records/match';
import type { User } from '../users/users';
import { sumOf, type Entry, type League } from './league';
import type { LiveMatch } from './match';
import { prizesOf } from './winnings';

/**
 * `joined` leads from the user to a map with a list of entries for each league. These lists are
 * merged into one, which is empty for a user who joined nothing.
 */
const entriesIn = (match: LiveMatch, user: User): Entry[] =>
  [...(match.joined.get(user)?.values() ?? [])].flat();

/** Adds the user's squads, leagues and winnings. */
export function matchFor(match: LiveMatch, user: User): Match {
  const entries = entriesIn(match, user);
  return {
    ...match.record,
    leagues_joined: match.joined.get(user)?.size ?? 0,
    squad: match.squads.of(user).length,
    won_amount: sumOf(entries, 'won'),
    refund_amount: sumOf(entries, 'refunded'),
  };
}

/** Adds the live score. */
export const detailedMatch = (match: LiveMatch, user: User): Match => ({
  ...matchFor(match, user),
  match_details: match.details,
});

/**
 * Spread into leagues that the user has not joined, so that the totals are present there too.
 */
const noEntries = { total_joined_squads: 0, total_bonus_joined_squads: 0, joined_squad_ids: [] };

export function leaguesFor(
  leagues: readonly League[],
  match: LiveMatch,
  user: User,
): LeagueAnswer[] {
  const total_squads = match.squads.of(user).length;
  const joined = match.joined.get(user);
  return leagues.map((league) => {
    const own = joined?.get(league);
    return { ...league.record, total_squads, ...(own ? league.entrySummary(own) : noEntries) };
  });
}

const isMega = ({ record }: League) => record.winning_amount_splitup.is_mega_league === true;

/** What the user's best squad would have won in leagues with a fixed prize. */
function comparison(
  match: LiveMatch,
  user: User,
): JoinedLeaguesResponse['super_star_league_comparison'] {
  // `toSorted` returns a copy, so the stored order of the squads is kept. Of two squads with equal
  // points, the earlier one is taken.
  const best = match.squads.of(user).toSorted((a, b) => b.total_points - a.total_points)[0];
  if (!best) return undefined;
  // Unlimited prizes are excluded, as `Number` below would turn them into NaN.
  const pyramids = match.leagues.filter(
    ({ record, isCancelled }) =>
      record.league_type === 'pyramid' && record.winning_amount !== 'unlimited' && !isCancelled,
  );
  return {
    my_top_squad: { team_name: best.team_name, total_points: best.total_points },
    super_star_league_comparisons: pyramids.map((league) => {
      const standings = league.standings();
      // Only squads with strictly more points count, so a tie does not cost a rank. If the best
      // squad has 80 points and the standings are 90, 85, 80 and 70, two are above: the rank is 3
      // and the prize is the one at index 2. If all are above, that index is past the end and the
      // amount is 0.
      const above = standings.filter(({ squad }) => squad.total_points > best.total_points).length;
      const ranks = standings.map(({ rank }) => rank);
      return {
        winning_amount: Number(league.record.winning_amount),
        total_count: standings.length,
        entry_fee: league.record.entry_fee,
        rank: above + 1,
        won_amount: prizesOf(league.record, ranks)[above]?.amount ?? 0,
      };
    }),
  };
}

/** What the tab "My Leagues" shows besides the leagues. */
export function resultsFor(match: LiveMatch, user: User): Partial<JoinedLeaguesResponse> {
  const mega = match.leagues.find(isMega);
  // The winner stays hidden until the league is paid, and is also undefined if the standings are
  // empty.
  const winner = mega?.isPaid ? mega.standings()[0]?.user : undefined;
  // Parts that do not apply are omitted instead of being sent empty.
  return {
    team_voting: { answer: match.votes.get(user) ?? '' },
    ...(mega && {
      mega_league_comparison: {
        mega_league: mega.toJoinedLeague(match.joined.get(user)?.get(mega) ?? []),
      },
    }),
    ...(winner && {
      mega_league_winner: {
        user_id: winner.id,
        team_name: winner.teamName,
        profile_photo_small: winner.photo,
        level: winner.level,
      },
    }),
    ...(match.isOver && { super_star_league_comparison: comparison(match, user) }),
  };
}
