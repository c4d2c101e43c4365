/*
 * Simulates a football match in steps of half a minute and scores its players. In each step one
 * team attacks, and random draws decide on passes, shots, fouls, corners and substitutions, which
 * change the teams on the pitch, the event list and the tallies. The details and statistics hold
 * the same objects that the simulation changes, so they follow the match live. Tallies are created
 * when the generator first runs, and updatePoints then derives minutes, clean sheets and totals
 * from them on request.
 */
import { pick, type Random, randomInt } from '../../random';
import type { MatchPlayer } from '../players';
import { addPoints, pointsOf, zero, type Play, type Side } from './play';

/**
 * Apart from the id, each field must be a statistic, because updatePoints sums all the rest.
 */
const newTally = (player: MatchPlayer) => ({
  id: player.player_id,
  minutes_played: zero(),
  goal_scored: zero(),
  total_assists: zero(),
  total_passes: zero(),
  shots_on_goal: zero(),
  shots_saved: zero(),
  total_tackles: zero(),
  yellow_card: zero(),
  red_card: zero(),
  own_goal: zero(),
  penalty_missed: zero(),
  penalty_saved: zero(),
  goal_conceded: zero(),
  clean_sheet: zero(),
});

type Tally = ReturnType<typeof newTally>;

interface FootballEvent {
  type: 'yellowcard' | 'redcard' | 'substitution' | 'goal' | 'penalty' | 'corner' | 'own-goal';
  minute: number;
  /** The team's id, despite the name. */
  team_name: number;
  /** Shown before the text of the event. */
  comment?: string;
  /**
   * The scorer, the penalty taker, the player with the card or, in a substitution, the one who
   * leaves.
   */
  player_name?: string;
  /**
   * The assistant of a goal, or the player who comes on.
   */
  related_player_name?: string;
  /**
   * The score just after a goal, with the first side's goals in front.
   */
  result?: string;
}

/**
 * The state of one team. Red cards and substitutions replace the players array instead of changing
 * it, so the lineup of the side stays as it was.
 */
interface OnPitch {
  side: Side;
  players: MatchPlayer[];
  bench: MatchPlayer[];
  changes: number;
  figures: {
    shots: { total: number; ongoal: number };
    possessiontime: number;
    fouls: number;
    yellowcards: number;
    redcards: number;
    offsides: number;
    corners: number;
  };
}

/**
 * Other roles get 60 points for a goal.
 */
const goalPoints: Record<string, number> = { Forward: 40, 'Mid-Fielder': 50 };
const minutes = 90;
const addedMinutes = 4;

export function playFootball(sides: readonly [Side, Side], random: Random): Play {
  const tallies = new Map<MatchPlayer, Tally>();
  const statistics: Record<string, Tally> = {};
  // Must run before a player takes part, since the functions below expect a tally for everybody on
  // the pitch. Map and record share one tally.
  const enter = (player: MatchPlayer) => {
    const tally = newTally(player);
    tallies.set(player, tally);
    statistics[player.player_id] = tally;
  };

  const kickOff = (side: Side): OnPitch => ({
    side,
    players: [...side.lineup],
    bench: side.bench.filter(({ role }) => role !== 'Goal-Keeper'),
    changes: 0,
    figures: {
      shots: { total: 0, ongoal: 0 },
      possessiontime: 50,
      fouls: 0,
      yellowcards: 0,
      redcards: 0,
      offsides: 0,
      corners: 0,
    },
  });
  const [home, away] = [kickOff(sides[0]), kickOff(sides[1])];
  const events: FootballEvent[] = [];
  const details = {
    status: 'Live',
    description: '',
    minute: 0,
    added_time: 0,
    team1_goals: 0,
    team2_goals: 0,
    events,
    stats: { [sides[0].team.id]: [home.figures], [sides[1].team.id]: [away.figures] },
    venue: sides[0].team.ground,
    coaches: Object.fromEntries(sides.map(({ team }) => [team.id, { name: team.coach }])),
    weather_report: {
      code: pick(random, ['clouds', 'mist', 'haze', 'clear']),
      type: pick(random, ['Partly cloudy', 'Calm evening', 'Light breeze']),
      temperature: { temp: Math.round(8 + random() * 16) },
      wind: { speed: Math.round(2 + random() * 9) },
    },
  };

  const keeperOf = ({ players }: OnPitch) => players.find(({ role }) => role === 'Goal-Keeper');
  const outfield = ({ players }: OnPitch) => players.filter(({ role }) => role !== 'Goal-Keeper');
  // Takes the minute from the details, so steps sets it before anything can happen.
  const addEvent = (
    type: FootballEvent['type'],
    team: OnPitch,
    more: Partial<FootballEvent> = {},
  ) => events.push({ type, minute: details.minute, team_name: team.side.team.id, ...more });

  // Counts a goal for the first team and charges it to the keeper and defenders who are on the
  // other side's pitch list right now. Players who were sent off or replaced earlier aren't
  // charged.
  function score(team: OnPitch, conceding: OnPitch): string {
    if (team === home) details.team1_goals++;
    else details.team2_goals++;
    for (const player of conceding.players) {
      if (player.role === 'Goal-Keeper' || player.role === 'Defender') {
        addPoints(tallies.get(player)!.goal_conceded, 1, -2);
      }
    }
    return `${details.team1_goals} - ${details.team2_goals}`;
  }

  function shoot(attack: OnPitch, defence: OnPitch): void {
    const forwards = attack.players.filter(({ role }) => role === 'Forward');
    const shooter = pick(
      random,
      random() < 0.55 && forwards.length > 0 ? forwards : outfield(attack),
    );
    attack.figures.shots.total++;
    // 40% of the shots are on goal, and 30% of those beat the keeper, so 12% score. With 188 steps
    // and an 11% chance of a shot, that makes about 2.5 goals a match.
    if (random() > 0.4) return;
    attack.figures.shots.ongoal++;
    addPoints(tallies.get(shooter)!.shots_on_goal, 1, 6);
    const keeper = keeperOf(defence);
    if (random() > 0.3 && keeper) {
      addPoints(tallies.get(keeper)!.shots_saved, 1, 6);
      return;
    }
    addPoints(tallies.get(shooter)!.goal_scored, 1, goalPoints[shooter.role] ?? 60);
    // If the draw hits the shooter himself, the goal has no assist.
    const helper = pick(random, outfield(attack));
    const assisted = helper !== shooter;
    if (assisted) addPoints(tallies.get(helper)!.total_assists, 1, 20);
    addEvent('goal', attack, {
      player_name: shooter.short_name,
      ...(assisted && { related_player_name: helper.short_name }),
      result: score(attack, defence),
    });
  }

  function penalty(attack: OnPitch, defence: OnPitch): void {
    const taker = pick(random, outfield(attack));
    addEvent('penalty', attack, { player_name: taker.short_name });
    attack.figures.shots.total++;
    attack.figures.shots.ongoal++;
    const keeper = keeperOf(defence);
    // A quarter of the penalties are saved. The penalty event is already listed by then, and a
    // goal event follows it only if the taker scores.
    if (random() < 0.25 && keeper) {
      addPoints(tallies.get(taker)!.penalty_missed, 1, -20);
      addPoints(tallies.get(keeper)!.penalty_saved, 1, 50);
      return;
    }
    addPoints(tallies.get(taker)!.goal_scored, 1, goalPoints[taker.role] ?? 60);
    addEvent('goal', attack, { player_name: taker.short_name, result: score(attack, defence) });
  }

  function foul(team: OnPitch): void {
    const player = pick(random, outfield(team));
    const tally = tallies.get(player)!;
    team.figures.fouls++;
    // 18% of the fouls bring a card.
    if (random() > 0.18) return;
    if (tally.yellow_card.value === 0) {
      addPoints(tally.yellow_card, 1, -4);
      team.figures.yellowcards++;
      addEvent('yellowcard', team, { player_name: player.short_name });
      return;
    }
    // The second card is a red one, so the player loses 4 + 10 points in total. He leaves the
    // pitch without a replacement, but his tally stays in the statistics.
    addPoints(tally.red_card, 1, -10);
    team.figures.redcards++;
    team.players = team.players.filter((other) => other !== player);
    addEvent('redcard', team, { player_name: player.short_name });
  }

  function substitute(team: OnPitch): void {
    const off = pick(random, outfield(team));
    // Prefers the same role and falls back to the first player on the bench. With an empty bench,
    // nothing changes.
    const on = team.bench.find(({ role }) => role === off.role) ?? team.bench[0];
    if (!on) return;
    team.changes++;
    // Who comes on leaves the bench, and who goes off isn't added to it, so nobody can return.
    team.bench = team.bench.filter((player) => player !== on);
    team.players = team.players.map((player) => (player === off ? on : player));
    on.is_playing = true;
    enter(on);
    addEvent('substitution', team, {
      player_name: off.short_name,
      related_player_name: on.short_name,
    });
  }

  function pass(team: OnPitch, other: OnPitch): void {
    // The three draws are independent, so one player can get several of them. The keeper can pass,
    // but the tackle goes to an outfield player.
    for (let turns = 0; turns < 3; turns++) {
      addPoints(
        tallies.get(pick(random, team.players))!.total_passes,
        randomInt(random, 1, 4),
        0.2,
      );
    }
    if (random() < 0.6) addPoints(tallies.get(pick(random, outfield(other)))!.total_tackles, 1, 3);
  }

  function updatePoints(): void {
    for (const [player, tally] of tallies) {
      const played = tally.minutes_played.value;
      // Playing at all brings 2 points, and 55 minutes or more bring 4.
      tally.minutes_played.points = played === 0 ? 0 : played < 55 ? 2 : 4;
      const defends = player.role === 'Goal-Keeper' || player.role === 'Defender';
      const clean = defends && played >= 55 && tally.goal_conceded.value === 0;
      // Decided anew on each call, so a goal against the team takes the 20 points away again from
      // a defender who is still on the pitch.
      tally.clean_sheet = clean ? { value: 1, points: 20 } : zero();
      const { id: _, ...rows } = tally;
      player.total_points = pointsOf(Object.values(rows));
    }
  }

  /** Each step is half a minute. */
  function* steps() {
    for (const { lineup } of sides) lineup.forEach(enter);
    let ballAtHome = 0;
    // 94 minutes make 188 steps. Steps 1 and 2 are minute 1, and step 181 starts minute 91, the
    // first of the added time.
    for (let step = 1; step <= (minutes + addedMinutes) * 2; step++) {
      details.minute = Math.ceil(step / 2);
      details.added_time = Math.max(0, details.minute - minutes);
      const [attack, defence] = random() < 0.52 ? [home, away] : [away, home];
      if (attack === home) ballAtHome++;
      // Squeezes the share of attacks into 20 to 80%: half of the attacks give 50, all of them 80.
      home.figures.possessiontime = Math.round((ballAtHome / step) * 60 + 20);
      away.figures.possessiontime = 100 - home.figures.possessiontime;

      pass(attack, defence);
      if (random() < 0.11) shoot(attack, defence);
      if (random() < 0.002) penalty(attack, defence);
      if (random() < 0.12) foul(defence);
      if (random() < 0.02) attack.figures.offsides++;
      if (random() < 0.05) {
        attack.figures.corners++;
        const corner = home.figures.corners + away.figures.corners;
        addEvent('corner', attack, { comment: `Corner number ${corner}` });
      }
      if (random() < 0.0008) {
        const unlucky = pick(random, outfield(defence));
        addPoints(tallies.get(unlucky)!.own_goal, 1, -8);
        // The goal counts for the attacking team, while the event below names the team of the
        // unlucky player.
        score(attack, defence);
        addEvent('own-goal', defence, { player_name: unlucky.short_name });
      }
      for (const team of [home, away]) {
        // Substitutions start after minute 55, with at most three for each team.
        if (details.minute > 55 && team.changes < 3 && random() < 0.06) substitute(team);
      }
      if (step % 2 === 0) {
        // Credits a whole minute to those on the pitch at its end, so a player who stays for the
        // full match reaches 94.
        for (const player of [...home.players, ...away.players]) {
          tallies.get(player)!.minutes_played.value++;
        }
      }
      yield;
    }
    // Runs when the generator is resumed after its last pause, so the caller must take one more
    // step to complete the match.
    const { team1_goals: one, team2_goals: two } = details;
    details.status = 'Completed';
    details.description =
      one === two
        ? 'Match drawn'
        : `${sides[one > two ? 0 : 1].team.name} won ${Math.max(one, two)} - ${Math.min(one, two)}`;
  }

  return { steps: steps(), updatePoints, stepMs: 30_000, details, statistics };
}
