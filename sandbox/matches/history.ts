/*
 * Simulates the rounds before the start of the world, so that players have past matches and a form
 * to show. `playHistory` pairs the teams of each sport round by round, `playMatch` plays each pair
 * to the end, and the results are collected in one map by player id. Only when all rounds of a
 * sport are done does `formOf` sum up each player's list. The random source is requested by sport
 * and round, so a game's draws depend on the games before it in the same round.
 */
import { randomInt, shuffled, type Random } from '../random';
import { day } from '../time';
import type { World } from '../world';
import { playToEnd, prepareGame } from './game';
import { logoOf } from './logos';
import type { Statistic } from './sports/play';
import { sportNames, type Sport } from './sports/sports';
import type { Team } from './teams';

export const tournaments: Record<Sport, { name: string; short: string }> = {
  cricket: { name: 'Samudra Premier League', short: 'SPL' },
  football: { name: 'Meridian League', short: 'Meridian' },
  kabaddi: { name: 'Dhwaja Kabaddi League', short: 'DKL' },
};

interface PastMatch {
  player_id: number;
  /**
   * Set only on the newest match of a player, since it sums up the whole list.
   */
  playerForm?: {
    total_points: { total_points: number; matchName: string }[];
    form: boolean;
    department: Record<string, { percentage: number; total_points: number }>;
  };
  t_image: string;
  team_name: string;
  event_name: string;
  date: string;
  selected_by: number;
  total_points: number;
  player_breakdown: object;
}

/**
 * Each player's matches from before the start of the world, newest first, as the API returns them.
 */
export type History = ReadonlyMap<number, PastMatch[]>;

/**
 * Round 1 is the latest and this one the oldest, since `dateOf` goes further back for higher
 * numbers.
 */
const rounds = 6;

/**
 * Rounds are four days apart: round 1 is 1 * 4 + 2 = 6 days before the start of the world, and
 * round 6 is 26 days before. `playedLastMatch` compares these strings exactly, so both must come
 * from here.
 */
const dateOf = (world: World, round: number): string =>
  new Date(world.startsAt - (round * 4 + 2) * day).toISOString();

/** True if the player took part in the last match of the team. */
export const playedLastMatch = (world: World, [latest]: readonly PastMatch[]): boolean =>
  latest?.date === dateOf(world, 1);

/**
 * Groups the statistics that count towards each part of the game. Every key must exist in the
 * breakdowns of its sport, because `formOf` reads its points without a check.
 */
const departments: Record<Sport, Record<string, readonly string[]>> = {
  cricket: {
    batting: ['runs', 'sixes', 'fours', 'strikerate'],
    bowling: ['maiden', 'wicket', 'dotball', 'economy'],
    fielding: ['fielding_catch', 'fielding_stumbed', 'fielding_run_out'],
  },
  football: {
    attack: ['goal_scored', 'total_assists', 'shots_on_goal'],
    defence: ['shots_saved', 'total_tackles', 'penalty_saved', 'clean_sheet'],
    passing: ['total_passes'],
  },
  kabaddi: {
    raiding: ['raid_touch_points', 'raid_bonus_points', 'super_ten', 'super_raid_points'],
    defending: ['tackle_successful', 'super_tackle', 'high_five'],
    playing: ['participation_points'],
  },
};

/**
 * Needs the newest match first, because `form` compares the first points with the average. With
 * 40, 30 and 20 points the average is 30, so `form` is true. The caller skips players without
 * matches, for whom the average would be NaN.
 */
function formOf(sport: Sport, matches: readonly PastMatch[]): PastMatch['playerForm'] {
  const points = matches.map(({ total_points }) => total_points);
  const earned = Object.entries(departments[sport]).map(([name, keys]) => {
    const total = matches.reduce((sum, { player_breakdown: breakdown }) => {
      // A breakdown can hold more statistics in a nested `points` object. Spreading them beside
      // the outer ones lets one lookup by key find both.
      const rows = { ...breakdown, ...('points' in breakdown ? (breakdown.points as object) : {}) };
      return (
        sum + keys.reduce((own, key) => own + (rows as Record<string, Statistic>)[key]!.points, 0)
      );
    }, 0);
    // A negative sum becomes 0, so that no percentage is below 0 or above 100.
    return { name, total_points: Math.max(0, Math.round(total)) };
  });
  // Adds up the rounded totals. If they are all 0, each percentage is set to 0 instead of dividing
  // by zero. Shares are rounded one by one, so three equal ones give 33 each and 99 together.
  const all = earned.reduce((sum, { total_points }) => sum + total_points, 0);
  return {
    total_points: matches.map((match) => ({
      total_points: match.total_points,
      matchName: `vs ${match.team_name}`,
    })),
    form: (points[0] ?? 0) >= points.reduce((sum, each) => sum + each, 0) / points.length,
    department: Object.fromEntries(
      earned.map(({ name, total_points }) => [
        name,
        { total_points, percentage: all === 0 ? 0 : Math.round((total_points / all) * 100) },
      ]),
    ),
  };
}

/** Returns what each player did, by player id. */
function playMatch(teams: [Team, Team], round: number, random: Random, world: World) {
  const game = prepareGame({ teams }, random);
  playToEnd(game);
  return game.sides.flatMap((side): [number, PastMatch][] => {
    const rival = game.sides.find((other) => other !== side)!.team;
    return [...side.lineup, ...side.bench].flatMap((player) => {
      // The game keeps statistics by `player_id`, while the history is keyed by `id`. A player
      // without statistics gets no entry for this match.
      const breakdown = game.play.statistics[player.player_id];
      if (!breakdown) return [];
      const match = {
        player_id: player.id,
        t_image: logoOf(world.url, rival),
        team_name: rival.short,
        event_name: tournaments[rival.sport].name,
        date: dateOf(world, round),
        selected_by: randomInt(random, 3, 85),
        total_points: player.total_points,
        player_breakdown: breakdown,
      };
      return [[player.id, match]];
    });
  });
}

/** Simulates the season so far. Each team plays once per round. */
export function playHistory(teams: readonly Team[], world: World): History {
  const history = new Map<number, PastMatch[]>();
  for (const sport of sportNames) {
    const own = teams.filter((team) => team.sport === sport);
    // Counts down from the oldest round to the latest. Each result is put in front of the earlier
    // ones, which leaves the newest first.
    for (let round = rounds; round > 0; round--) {
      const random = world.random(`${sport} round ${round}`);
      const shuffledTeams = shuffled(random, own);
      // Takes the shuffled teams two by two. With 5 teams the pairs start at 0 and 2, and the last
      // team sits out the round.
      for (let index = 0; index + 1 < shuffledTeams.length; index += 2) {
        const pair: [Team, Team] = [shuffledTeams[index]!, shuffledTeams[index + 1]!];
        for (const [id, match] of playMatch(pair, round, random, world)) {
          history.set(id, [match, ...(history.get(id) ?? [])]);
        }
      }
    }
    for (const { id } of own.flatMap(({ players }) => players)) {
      const matches = history.get(id);
      if (matches?.[0]) matches[0].playerForm = formOf(sport, matches);
    }
  }
  return history;
}
