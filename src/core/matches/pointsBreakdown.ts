/*
 * Turns the statistics of players into rows of names, values and points, keyed by player id.
 * buildByPlayer goes through a file and hands each player to the row builder of the sport: cricket
 * groups its rows into sections, while football and kabaddi return flat lists. Cricket and
 * football rows go through toRows, but kabaddi checks its counts itself. getPlayerStatsBreakup
 * reuses the cricket sections for a single player and changes the object it is given.
 */
import type { Id } from '../records/id';
import type {
  CricketBreakdown,
  CricketPointStatistics,
  CricketStatistics,
  FootballPointStatistics,
  FootballStatistics,
  KabaddiPointStatistics,
  KabaddiStatistics,
  PlayerBreakdown,
  PointsBreakdownRow,
  Statistic,
} from '../records/statistics';

/**
 * Ignores the keys of `file`. If two entries have the same id, the later one replaces the earlier.
 */
function buildByPlayer<Player extends { id?: Id }, Rows>(
  file: Record<string, Player> | null | undefined,
  build: (player: Player) => Rows,
): Record<string, Rows> {
  const breakdown: Record<string, Rows> = {};
  for (const player of Object.values(file ?? {})) {
    if (player?.id) breakdown[player.id] = build(player);
  }
  return breakdown;
}

/** Returns no row if the value is 0. Some statistics contain only points. */
function toRows(name: string, statistic?: Statistic | number): PointsBreakdownRow[] {
  if (typeof statistic === 'object') {
    // `typeof null` is "object" too, so a null statistic gets here and needs the fallback.
    const { value, points } = statistic ?? {};
    return value ? [{ name, value, points }] : [];
  }
  // A missing statistic becomes NaN, which is falsy like 0, so neither gives a row. Negative
  // points such as -2 do.
  const points = Number(statistic);
  return points ? [{ name, points }] : [];
}

type CricketSection = keyof CricketBreakdown;

/**
 * Strike rate and economy are parameters because the two callers read them from differently named
 * fields.
 */
function cricketSections(
  player: Omit<CricketStatistics, 'strikerate' | 'economy'>,
  strikeRate: Statistic | number | undefined,
  economy: Statistic | number | undefined,
): CricketBreakdown {
  // Sets the order of the rows within each section. Entries of different sections can be mixed,
  // since each row is added to its own.
  const statistics: [CricketSection, string, Statistic | number | undefined][] = [
    ['batting', 'Runs', player.runs],
    ['batting', 'Sixes', player.sixes],
    ['batting', 'Fours', player.fours],
    ['bowling', 'Maiden', player.maiden],
    ['bowling', 'Wickets', player.wicket],
    ['bowling', 'Dot ball', player.dotball],
    ['batting', 'Strike rate', strikeRate],
    ['bowling', 'Economy', economy],
    ['batting', 'Duck out', player.duck_out],
    ['batting', 'Bonus Run Points', player.run_bonus_points],
    ['fielding', 'Catches', player.fielding_catch],
    ['fielding', 'Stump-out', player.fielding_stumbed],
    ['fielding', 'Run-out', player.fielding_run_out],
  ];
  const sections: CricketBreakdown = {};
  for (const [type, name, statistic] of statistics) {
    // A section is created with its first row, so one without rows stays undefined.
    for (const row of toRows(name, statistic)) (sections[type] ??= []).push({ ...row, type });
  }
  return sections;
}

export const buildCricketBreakdown = (
  file?: CricketPointStatistics | null,
): Record<string, CricketBreakdown> =>
  buildByPlayer(file, (player) => cricketSections(player, player.strikerate, player.economy));

/** Adds the cricket rows of an earlier match to `player`, under its own id. */
export function getPlayerStatsBreakup(player: PlayerBreakdown): PlayerBreakdown {
  const { id, batting_strikerate, bowling_economy } = player;
  if (id) {
    player[Number(id)] = cricketSections(player, batting_strikerate, bowling_economy);
  }
  return player;
}

/**
 * Rows appear in the order of these calls. Own goals pass only their points, so their row has no
 * value and is left out at 0 points.
 */
const footballRows = (player: FootballStatistics): PointsBreakdownRow[] => [
  ...toRows('Minutes Played', player.minutes_played),
  ...toRows('Goal Scored', player.goal_scored),
  ...toRows('Total Assists', player.total_assists),
  ...toRows('Total Passes', player.total_passes),
  ...toRows('Shots on Goal', player.shots_on_goal),
  ...toRows('Shots Saved', player.shots_saved),
  ...toRows('Total Tackles', player.total_tackles),
  ...toRows('Yellow Card', player.yellow_card),
  ...toRows('Red Card', player.red_card),
  ...toRows('Own Goal', player.own_goal?.points),
  ...toRows('Penalty Missed', player.penalty_missed),
  ...toRows('Penalty Saved', player.penalty_saved),
  ...toRows('Goal Conceded', player.goal_conceded),
  ...toRows('Clean Sheet', player.clean_sheet),
];

export const buildFootballBreakdown = (
  file?: FootballPointStatistics | null,
): Record<string, PointsBreakdownRow[]> => buildByPlayer(file, footballRows);

/**
 * The order of these keys is the order of the rows, and a statistic whose key is not listed gets
 * no row.
 */
const KABADDI_STATISTICS = {
  participation_points: 'Participation Points',
  raid_touch_points: 'Raid Touch Points',
  raid_bonus_points: 'Raid Bonus Points',
  super_ten: 'Super Ten',
  raid_unsuccessful: 'Raid Unsuccessful',
  tackle_successful: 'Tackle Successful',
  super_tackle: 'Super Tackle',
  high_five: 'High Five',
  tackle_unsuccessful: 'Tackle Unsuccessful',
  green_card_points: 'Green Card Points',
  yellow_card_points: 'yellow Card Points',
  red_card_points: 'Red Card Points',
  all_out_points: 'All Out Points',
  super_raid_points: 'Super Raid Points',
  opposition_all_out_points: 'Opposition all out points',
  self_all_out_points: 'Self all out points',
};

function kabaddiRows({ points: statistics }: KabaddiStatistics): PointsBreakdownRow[] {
  return Object.entries(KABADDI_STATISTICS).flatMap(([key, name]) => {
    const { value, points } = statistics?.[key] ?? {};
    // Counts can be strings, and "0" would pass as truthy without the conversion. A missing count
    // becomes NaN and gives no row.
    const count = Number(value);
    if (!count) return [];
    return [{ name, key, value: key === 'participation_points' ? count : value, points }];
  });
}

export const buildKabaddiBreakdown = (
  file?: KabaddiPointStatistics | null,
): Record<string, PointsBreakdownRow[]> => buildByPlayer(file, kabaddiRows);
