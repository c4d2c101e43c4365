/*
 * Simulates a cricket match ball by ball and scores its players. The toss is settled at once, then
 * a generator plays the innings in turn and pauses after each ball, so the caller sets the pace.
 * Each ball updates the scorecard, which the details share, and the tallies, which the statistics
 * share, so both show the current state without copying. Points that depend on a whole
 * performance, and each player's total, change only when the caller runs updatePoints.
 */
import { pick, type Random } from '../../random';
import type { MatchPlayer } from '../players';
import { addPoints, pointsOf, roundRate, zero, type Play, type Side, type Statistic } from './play';

export type CricketFormat = 'T20' | 'ODI' | 'TEST';

interface Format {
  innings: 2 | 4;
  overs: number;
  /**
   * Length of one step. A T20 match has at most 240 balls of 20 seconds, which makes 80 minutes
   * without the break.
   */
  ballMs: number;
  /** Runs, and the probability that a ball brings them. The remaining balls are dot balls. */
  runs: readonly (readonly [runs: number, chance: number])[];
  /**
   * Probability of a wicket on each ball, before it is scaled by the skill of the batsman.
   */
  wicket: number;
  /** Points for a dot ball. */
  dot: number;
  /** Runs per over. Points for strike rate and economy depend on it. */
  par: number;
}

/** Real matches last for hours or days. Here, each format takes about an hour. */
const formats: Record<CricketFormat, Format> = {
  T20: {
    innings: 2,
    overs: 20,
    ballMs: 20_000,
    wicket: 0.044,
    dot: 1,
    par: 8,
    runs: [
      [1, 0.37],
      [2, 0.07],
      [4, 0.12],
      [6, 0.05],
    ],
  },
  ODI: {
    innings: 2,
    overs: 50,
    ballMs: 6_000,
    wicket: 0.027,
    dot: 0.5,
    par: 5.5,
    runs: [
      [1, 0.36],
      [2, 0.07],
      [4, 0.075],
      [6, 0.02],
    ],
  },
  TEST: {
    innings: 4,
    overs: 90,
    ballMs: 1_800,
    wicket: 0.017,
    dot: 0,
    par: 3.3,
    runs: [
      [1, 0.18],
      [2, 0.05],
      [4, 0.06],
      [6, 0.004],
    ],
  },
};

interface Batting {
  name: string;
  out_str: string;
  runs: number;
  balls: number;
  fours: number;
  sixes: number;
  strike_rate: number;
}

interface Bowling {
  name: string;
  overs: number;
  maiden: number;
  runs: number;
  wickets: number;
  economy: number;
}

/**
 * The rows of batting_stats are added as batsmen come in, so an empty list means that the innings
 * wasn't played.
 */
interface Innings {
  team_name: string;
  score: number;
  wkts: number;
  overs: number;
  runrate: number;
  req_run_rate?: number;
  batting_stats: Batting[];
  /** The bowlers of the team that bats in this innings. They bowl while the other team bats. */
  bowling_stats: Bowling[];
}

/**
 * Covers the whole match, so both innings of a TEST add to the same tally. A new field that brings
 * points must also be added to totalOf, which names its fields one by one.
 */
const newTally = (player: MatchPlayer) => ({
  id: player.player_id,
  runs: zero(),
  sixes: zero(),
  fours: zero(),
  maiden: zero(),
  wicket: zero(),
  dotball: zero(),
  strikerate: zero(),
  economy: zero(),
  fielding_catch: zero(),
  fielding_stumbed: zero(),
  fielding_run_out: zero(),
  duck_out: 0,
  run_bonus_points: 0,
  // The app reads these two as plain numbers in a player's history.
  batting_strikerate: 0,
  bowling_economy: 0,
});

type Tally = ReturnType<typeof newTally>;

/** For each player in the lineup. */
const lineupPoints = 3;

/**
 * Writes balls in cricket notation, where the digit after the point counts balls: 27 balls are 4.3
 * overs. Rates must therefore be computed from balls, not from this number.
 */
const overs = (balls: number): number => Math.floor(balls / 6) + (balls % 6) / 10;

export function playCricket(
  format: CricketFormat,
  sides: readonly [Side, Side],
  random: Random,
): Play {
  const {
    innings: inningsCount,
    overs: limit,
    ballMs,
    runs: scoring,
    wicket,
    dot,
    par,
  } = formats[format];
  const tossWinner = pick(random, sides);
  const batsFirst = random() < 0.5;
  // The winner starts if he chose to bat, otherwise the other side does. If sides[1] wins and
  // fields, both comparisons are false, so sides[0] bats first.
  const first = (tossWinner === sides[0]) === batsFirst ? sides[0] : sides[1];
  const order = first === sides[0] ? sides : ([sides[1], sides[0]] as const);

  const tallies = new Map(
    sides.flatMap(({ lineup }) => lineup.map((player) => [player, newTally(player)] as const)),
  );
  // Raw ball counts for the rates. They stay out of the tallies because those are published as
  // statistics.
  const balls = new Map<MatchPlayer, { faced: number; bowled: number; conceded: number }>(
    [...tallies.keys()].map((player) => [player, { faced: 0, bowled: 0, conceded: 0 }]),
  );
  const scorecard = Array.from({ length: inningsCount }, (_, index): Innings => ({
    team_name: order[index % 2]!.team.short,
    score: 0,
    wkts: 0,
    overs: 0,
    runrate: 0,
    batting_stats: [],
    bowling_stats: [],
  }));
  // With two innings, the last two are undefined, and the spread below leaves their keys out of
  // the details.
  const [innings1, innings2, innings3, innings4] = scorecard;
  const toss = `${tossWinner.team.name} won the toss and chose to ${batsFirst ? 'bat' : 'field'}`;
  const details = {
    format: format.toLowerCase(),
    status: 'Live',
    description: toss,
    toss,
    tossDetails: { team: tossWinner.team.id, decision: batsFirst ? 'Batting' : 'Fielding' },
    venue: sides[0].team.ground,
    innings1,
    innings2,
    ...(innings3 && { innings3, innings4 }),
  };

  /** The app doesn't list rates of 0, so they bring no points. */
  const rated = (points: number, value: number): Statistic => ({
    value: roundRate(value),
    points: value === 0 ? 0 : points,
  });

  /** Adds points that depend on the whole performance. All others are added after each ball. */
  function updatePoints(): void {
    for (const [player, tally] of tallies) {
      const { faced, bowled, conceded } = balls.get(player)!;
      const { value: runs } = tally.runs;
      // Only the highest step counts: 55 runs bring 8 points, not 4 + 8.
      tally.run_bonus_points = runs >= 100 ? 16 : runs >= 50 ? 8 : runs >= 30 ? 4 : 0;
      if (faced >= 10) {
        // Runs per over, to compare with par. In T20, where par is 8, 30 runs from 15 balls are a
        // pace of 12, above 10.4, and bring 4 points. A pace of 4.8 or less costs 4.
        const pace = (runs / faced) * 6;
        const points = pace >= par * 1.3 ? 4 : pace <= par * 0.6 ? -4 : 0;
        tally.strikerate = rated(points, (runs / faced) * 100);
        tally.batting_strikerate = tally.strikerate.points;
      }
      if (bowled >= 12) {
        // Here low is good. In T20, 20 runs from 24 balls are an economy of 5, below 6, and bring
        // 4 points, while 10.8 or more costs 4.
        const economy = (conceded / bowled) * 6;
        const points = economy <= par * 0.75 ? 4 : economy >= par * 1.35 ? -4 : 0;
        tally.economy = rated(points, economy);
        tally.bowling_economy = tally.economy.points;
      }
      player.total_points = lineupPoints + totalOf(tally);
    }
  }

  /** Gives points for a wicket, and returns the text for the scorecard. */
  function dismissal(bowler: MatchPlayer, fielders: readonly MatchPlayer[]): string {
    // One draw selects the kind of wicket: 7% run out, 20% bowled, 12% lbw, 4% stumped and the
    // remaining 57% caught.
    const how = random();
    const fielder = pick(random, fielders);
    // Without a wicket-keeper in the lineup, the picked fielder does the stumping.
    const keeper = fielders.find(({ role }) => role === 'Wicket-Keeper') ?? fielder;
    // A run out brings points to the fielder alone, so it returns before the bowler gets his 25.
    if (how < 0.07) {
      addPoints(tallies.get(fielder)!.fielding_run_out, 1, 10);
      return `run out (${fielder.short_name})`;
    }
    addPoints(tallies.get(bowler)!.wicket, 1, 25);
    if (how < 0.27) return `b ${bowler.short_name}`;
    if (how < 0.39) return `lbw b ${bowler.short_name}`;
    if (how < 0.43) {
      addPoints(tallies.get(keeper)!.fielding_stumbed, 1, 12);
      return `st ${keeper.short_name} b ${bowler.short_name}`;
    }
    addPoints(tallies.get(fielder)!.fielding_catch, 1, 8);
    return fielder === bowler
      ? `c & b ${bowler.short_name}`
      : `c ${fielder.short_name} b ${bowler.short_name}`;
  }

  /** Ends when the team is out, the overs are over or the target is reached. */
  function* bat(at: number, target: number | undefined) {
    const card = scorecard[at]!;
    // Innings are paired as 0 with 1 and 2 with 3. The bowlers belong on the card where their own
    // team bats, so in innings 0 their rows go to card 1.
    const figures = scorecard[at % 2 === 0 ? at + 1 : at - 1]!.bowling_stats;
    const { lineup } = order[at % 2]!;
    const { lineup: fielders } = order[(at + 1) % 2]!;
    // Needs at least two such players, because nobody bowls two overs in a row.
    const attack = fielders
      .filter(({ role }) => role === 'Bowler' || role === 'All-Rounder')
      .map((player) => ({
        player,
        balls: 0,
        row: { name: player.short_name, overs: 0, maiden: 0, runs: 0, wickets: 0, economy: 0 },
      }));

    let next = 0;
    const nextBatsman = () => {
      // Batsmen come in by lineup order. Two openers and up to nine replacements make eleven, so
      // the lineup needs eleven players.
      const player = lineup[next++]!;
      const row = {
        name: player.short_name,
        out_str: 'not out',
        runs: 0,
        balls: 0,
        fours: 0,
        sixes: 0,
        strike_rate: 0,
      };
      card.batting_stats.push(row);
      return { player, row };
    };
    let striker = nextBatsman();
    let partner = nextBatsman();
    let bowler = attack[0]!;
    let conceded = 0;

    for (let ball = 1; ball <= limit * 6; ball++) {
      if (ball % 6 === 1) {
        // The least used bowler is next, so that none bowls more than a fifth of the overs.
        const last = ball === 1 ? undefined : bowler;
        // With five bowlers in T20, this gives each of them 4 of the 20 overs.
        const rested = attack.filter((candidate) => candidate !== last);
        const least = Math.min(...rested.map((candidate) => candidate.balls));
        bowler = pick(
          random,
          rested.filter((candidate) => candidate.balls === least),
        );
        // A bowler is listed from his first ball on, so unused bowlers don't appear on the card.
        if (bowler.balls === 0) figures.push(bowler.row);
        // Counts the runs of the current over, which decide whether it is a maiden.
        conceded = 0;
      }
      const batting = tallies.get(striker.player)!;
      const bowling = tallies.get(bowler.player)!;
      // A higher credit lowers the risk. A credit of 9 gives 1.6 - 0.6 = 1, so the T20 chance
      // stays at 4.4%, while a bowler gets about 8.4%.
      const skill =
        striker.player.role === 'Bowler' ? 1.9 : 1.6 - striker.player.event_player_credit / 15;
      const out = random() < wicket * skill;
      let runs = 0;
      if (!out) {
        let luck = random();
        // Subtracts the chances in turn until the draw falls below 0. In T20, 0.5 becomes 0.13,
        // 0.06 and then -0.06 at the third entry, which means 4 runs. A draw of 0.7 stays
        // positive, so it is a dot ball.
        runs = scoring.find(([, chance]) => (luck -= chance) < 0)?.[0] ?? 0;
      }

      bowler.balls++;
      balls.get(bowler.player)!.bowled++;
      balls.get(bowler.player)!.conceded += runs;
      balls.get(striker.player)!.faced++;
      conceded += runs;
      addPoints(batting.runs, runs, 1);
      if (runs === 4) addPoints(batting.fours, 1, 1);
      if (runs === 6) addPoints(batting.sixes, 1, 2);
      // A wicket ball has 0 runs, so it counts as a dot ball as well.
      if (runs === 0) addPoints(bowling.dotball, 1, dot);
      if (ball % 6 === 0 && conceded === 0) {
        addPoints(bowling.maiden, 1, 8);
        bowler.row.maiden++;
      }

      card.score += runs;
      card.overs = overs(ball);
      card.runrate = roundRate((card.score / ball) * 6);
      striker.row.runs += runs;
      striker.row.balls++;
      if (runs === 4) striker.row.fours++;
      if (runs === 6) striker.row.sixes++;
      striker.row.strike_rate = roundRate((striker.row.runs / striker.row.balls) * 100);
      bowler.row.overs = overs(bowler.balls);
      bowler.row.runs += runs;
      bowler.row.economy = roundRate((bowler.row.runs / bowler.balls) * 6);

      if (out) {
        card.wkts++;
        striker.row.out_str = dismissal(bowler.player, fielders);
        // Relies on the text from dismissal, so its "run out" prefix must stay in step with this
        // check.
        if (!striker.row.out_str.startsWith('run out')) bowler.row.wickets++;
        // Bowlers are spared the penalty. Anybody else loses 2 points for each innings that ends
        // without a run.
        if (striker.row.runs === 0 && striker.player.role !== 'Bowler') batting.duck_out -= 2;
      }
      if (target !== undefined) {
        const left = limit * 6 - ball;
        const needed = Math.max(0, target - card.score);
        // No balls are left after the last one, so this avoids a division by 0. With 60 runs
        // needed from 60 balls, the rate is 6.
        card.req_run_rate = left > 0 ? roundRate((needed / left) * 6) : 0;
        details.description = `${card.team_name} need ${needed} runs in ${left} balls`;
      }
      // Pauses when the ball is fully recorded. The change of batsmen waits until the next step.
      yield;

      // Must come before the next batsman is called, since nobody is left in a lineup of eleven
      // after the tenth wicket.
      if (card.wkts === 10 || (target !== undefined && card.score >= target)) return;
      if (out) striker = nextBatsman();
      // An odd number of runs swaps the batsmen, and so does the end of an over. A single from the
      // last ball does both, so the same batsman keeps the strike.
      if ((runs % 2 === 1) !== (ball % 6 === 0)) [striker, partner] = [partner, striker];
    }
  }

  function result(): string {
    // Totals by team: ahead belongs to the team that batted first, behind to the one that batted
    // second, whichever is larger.
    const [ahead, behind] = [0, 1].map((side) =>
      scorecard.reduce((sum, card, index) => sum + (index % 2 === side ? card.score : 0), 0),
    ) as [number, number];
    const last = scorecard[inningsCount - 1]!;
    const [batting, bowling] = [order[1].team.name, order[0].team.name];
    // The last innings wasn't needed. With 200 and 150 against 450, the second team won by an
    // innings and 100 runs.
    if (behind > ahead && last.batting_stats.length === 0) {
      return `${batting} won by an innings and ${behind - ahead} runs`;
    }
    if (behind > ahead) return `${batting} won by ${10 - last.wkts} wickets`;
    // Wickets were left but the target wasn't reached, so the overs ran out. This comes before the
    // tie, so level scores can also be a draw.
    if (format === 'TEST' && last.wkts < 10) return 'Match drawn';
    return ahead === behind ? 'Match tied' : `${bowling} won by ${ahead - behind} runs`;
  }

  function* steps() {
    // Lead of the team that batted first. The last innings has to beat it, so its target is lead +
    // 1.
    let lead = 0;
    for (let index = 0; index < inningsCount; index++) {
      const last = index === inningsCount - 1;
      if (last && lead < 0) break;
      yield* bat(index, last ? lead + 1 : undefined);
      lead += index % 2 === 0 ? scorecard[index]!.score : -scorecard[index]!.score;
      if (!last) {
        details.description = 'Innings break';
        // The break lasts 12 steps, which is 4 minutes in T20.
        for (let pause = 0; pause < 12; pause++) yield;
      }
    }
    details.status = 'Completed';
    details.description = result();
  }

  const statistics = Object.fromEntries([...tallies.values()].map((tally) => [tally.id, tally]));
  return { steps: steps(), updatePoints, stepMs: ballMs, details, statistics };
}

/**
 * Leaves out batting_strikerate and bowling_economy, because they repeat the points of strikerate
 * and economy and would count twice.
 */
function totalOf(tally: Tally): number {
  return (
    tally.duck_out +
    tally.run_bonus_points +
    pointsOf([
      tally.runs,
      tally.sixes,
      tally.fours,
      tally.maiden,
      tally.wicket,
      tally.dotball,
      tally.strikerate,
      tally.economy,
      tally.fielding_catch,
      tally.fielding_stumbed,
      tally.fielding_run_out,
    ])
  );
}
