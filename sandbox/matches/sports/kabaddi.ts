/*
 * Simulates a kabaddi match raid by raid and scores its players. The teams take turns to raid, and
 * each raid moves points, the number of players on the mat and the tallies, and adds an event. The
 * details and statistics share their objects with the simulation, so they follow the match live,
 * while player totals wait for updatePoints. After the last raid the event list is turned around
 * and its clock converted, so event times mean something else before and after the end.
 */
import { pick, type Random } from '../../random';
import type { MatchPlayer } from '../players';
import { addPoints, pointsOf, zero, type Play, type Side } from './play';

/**
 * The scored rows are nested in points, so updatePoints can sum them all without naming them. The
 * flags beside them are strings, not booleans.
 */
const newTally = (player: MatchPlayer, starting: boolean) => ({
  id: player.player_id,
  played: 'true',
  starting7: String(starting),
  substitute: String(!starting),
  points: {
    participation_points: { value: 1, points: starting ? 7 : 3 },
    raid_touch_points: zero(),
    raid_bonus_points: zero(),
    super_ten: zero(),
    raid_unsuccessful: zero(),
    tackle_successful: zero(),
    super_tackle: zero(),
    high_five: zero(),
    tackle_unsuccessful: zero(),
    green_card_points: zero(),
    yellow_card_points: zero(),
    red_card_points: zero(),
    all_out_points: zero(),
    super_raid_points: zero(),
    opposition_all_out_points: zero(),
    self_all_out_points: zero(),
  },
});

type Tally = ReturnType<typeof newTally>;

/**
 * Raids set raid_event, while cards and substitutions set event_type.
 */
interface KabaddiEvent {
  raid_event?: 'successful' | 'unsuccessful' | 'empty';
  event_type?: 'substitution' | 'card';
  card?: 'green' | 'yellow';
  game_state: 1 | 2;
  /** "MM:SS". Counts down while the match is live. */
  event_time: string;
  /**
   * Points of this event alone, not the running score.
   */
  point_home: number;
  point_away: number;
  raiding_team_name?: string;
  /**
   * The raiding team in a raid, otherwise the team of the card or substitution.
   */
  team_id: number;
  raider_name?: string;
  defender_name?: string;
  player_name?: string;
  player_out_name?: string;
  player_in_name?: string;
}

/**
 * Only the number of players on the mat is tracked, not who is out, so any player in the list can
 * be picked for a raid.
 */
interface OnMat {
  side: Side;
  players: MatchPlayer[];
  bench: MatchPlayer[];
  /** The number of players on the mat, up to 7. */
  playersLeft: number;
  /**
   * The total is the sum of the raid, tackle and all-out points, so a change to one of these must
   * also go to totalpoint.
   */
  scores: {
    totalpoint: number;
    raidtotal: number;
    tackletotalpoint: number;
    allouts: number;
    superraid: number;
    extrapoint: number;
    supertackles: number;
  };
}

const raidMs = 30_000;
const halfSeconds = 20 * 60;
/**
 * 1200 seconds with a raid every 30 make 40 raids.
 */
const raidsAHalf = (halfSeconds * 1000) / raidMs;

/**
 * Turns 1170 seconds into "19:30".
 */
const clock = (seconds: number): string =>
  [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':');

export function playKabaddi(sides: readonly [Side, Side], random: Random): Play {
  const tallies = new Map<MatchPlayer, Tally>();
  const statistics: Record<string, Tally> = {};
  // Must run before a player can be picked, since rowsOf expects a tally.
  const enter = (player: MatchPlayer, starting: boolean) => {
    const tally = newTally(player, starting);
    tallies.set(player, tally);
    statistics[player.player_id] = tally;
  };

  const lineUp = (side: Side): OnMat => ({
    side,
    players: [...side.lineup],
    bench: [...side.bench],
    playersLeft: 7,
    scores: {
      totalpoint: 0,
      raidtotal: 0,
      tackletotalpoint: 0,
      allouts: 0,
      superraid: 0,
      extrapoint: 0,
      supertackles: 0,
    },
  });
  const [home, away] = [lineUp(sides[0]), lineUp(sides[1])];
  const details = {
    status: 'Live',
    description: '',
    events: [] as KabaddiEvent[],
    match_info_match_info: { status: 1, status_str: 'live', result: { text: '' } },
    team1_id: sides[0].team.id,
    team2_id: sides[1].team.id,
    team1_name: sides[0].team.name,
    team2_name: sides[1].team.name,
    team1_scores: home.scores,
    team2_scores: away.scores,
    venue: { name: sides[0].team.ground },
    coaches: Object.fromEntries(sides.map(({ team }) => [team.id, { name: team.coach }])),
  };

  // Players who are neither raiders nor defenders are in both this group and the next.
  const raidersOf = ({ players }: OnMat) => players.filter(({ role }) => role !== 'Defender');
  const defendersOf = ({ players }: OnMat) => players.filter(({ role }) => role !== 'Raider');
  const rowsOf = (player: MatchPlayer) => tallies.get(player)!.points;

  /** All players of a team are out. They return, and the other team gets two points. */
  function allOut(losers: OnMat, winners: OnMat): void {
    // allouts counts points, not occasions, so it grows by two.
    winners.scores.allouts += 2;
    winners.scores.totalpoint += 2;
    losers.playersLeft = 7;
    for (const player of winners.players) addPoints(rowsOf(player).opposition_all_out_points, 1, 2);
    for (const player of losers.players) addPoints(rowsOf(player).self_all_out_points, 1, -2);
  }

  function raid(
    attack: OnMat,
    defence: OnMat,
    time: Pick<KabaddiEvent, 'game_state' | 'event_time'>,
  ): void {
    const raider = pick(random, raidersOf(attack));
    const rows = rowsOf(raider);
    const eventFields = {
      ...time,
      team_id: attack.side.team.id,
      raiding_team_name: attack.side.team.name,
      raider_name: raider.short_name,
    };
    // Events list points by home and away, so the points of attack and defence are put in that
    // order.
    const points = (attacking: number, defending: number) =>
      attack === home
        ? { point_home: attacking, point_away: defending }
        : { point_home: defending, point_away: attacking };
    // 34% of the raids are empty, 42% succeed and the remaining 24% end in a tackle.
    const luck = random();

    if (luck < 0.34) {
      details.events.push({ raid_event: 'empty', ...eventFields, ...points(0, 0) });
      return;
    }
    if (luck < 0.76) {
      // Capped by the defenders who are left, so their number can't fall below 0.
      const touched = Math.min(defence.playersLeft, pick(random, [1, 1, 1, 2, 2, 3]));
      // A bonus point needs at least six defenders on the mat.
      const bonus = defence.playersLeft >= 6 && random() < 0.3 ? 1 : 0;
      addPoints(rows.raid_touch_points, touched, 10);
      addPoints(rows.raid_bonus_points, bonus, 10);
      // Two touches and a bonus are enough for a super raid.
      if (touched + bonus >= 3) {
        addPoints(rows.super_raid_points, 1, 6);
        attack.scores.superraid++;
      }
      const raided = rows.raid_touch_points.value + rows.raid_bonus_points.value;
      // A raid can bring several points and jump from 9 to 11, so this checks for 10 or more, and
      // the second condition awards it once.
      if (raided >= 10 && rows.super_ten.value === 0) addPoints(rows.super_ten, 1, 8);
      attack.scores.raidtotal += touched + bonus;
      attack.scores.totalpoint += touched + bonus;
      // Each touch brings a teammate back, up to the full seven: 6 players and 2 touches make 7.
      attack.playersLeft = Math.min(7, attack.playersLeft + touched);
      defence.playersLeft -= touched;
      details.events.push({
        raid_event: 'successful',
        ...eventFields,
        ...points(touched + bonus, 0),
      });
      // The count must return to 7 before the next raid, which expects players on both sides.
      if (defence.playersLeft === 0) allOut(defence, attack);
      return;
    }
    const defender = pick(random, defendersOf(defence));
    const tackles = rowsOf(defender);
    // Uses the number before the tackle brings a defender back, so it must stay above that change.
    // With three or fewer defenders, the team gets two points instead of one.
    const superTackle = defence.playersLeft <= 3 ? 1 : 0;
    addPoints(rows.raid_unsuccessful, 1, -2);
    addPoints(tackles.tackle_successful, 1, 10);
    if (superTackle) addPoints(tackles.super_tackle, 1, 6);
    // Successful tackles grow by one, so they equal 5 exactly once and the reward can't repeat.
    if (tackles.tackle_successful.value === 5) addPoints(tackles.high_five, 1, 8);
    defence.scores.supertackles += superTackle;
    defence.scores.tackletotalpoint += 1 + superTackle;
    defence.scores.totalpoint += 1 + superTackle;
    defence.playersLeft = Math.min(7, defence.playersLeft + 1);
    attack.playersLeft--;
    details.events.push({
      raid_event: 'unsuccessful',
      ...eventFields,
      defender_name: defender.short_name,
      ...points(0, 1 + superTackle),
    });
    if (attack.playersLeft === 0) allOut(attack, defence);
  }

  function substitute(team: OnMat, time: Pick<KabaddiEvent, 'game_state' | 'event_time'>): void {
    const off = pick(random, team.players);
    // Only a player of the same role can come on. This keeps raiders and defenders in the team,
    // which raid needs for its picks. Without a match on the bench, nothing changes.
    const on = team.bench.find(({ role }) => role === off.role);
    if (!on) return;
    team.bench = team.bench.filter((player) => player !== on);
    team.players = team.players.map((player) => (player === off ? on : player));
    on.is_playing = true;
    // Gives the newcomer 3 points for taking part, where a starter has 7. The tally of the player
    // who left stays in the statistics.
    enter(on, false);
    details.events.push({
      event_type: 'substitution',
      ...time,
      team_id: team.side.team.id,
      point_home: 0,
      point_away: 0,
      player_out_name: off.short_name,
      player_in_name: on.short_name,
    });
  }

  function card(team: OnMat, time: Pick<KabaddiEvent, 'game_state' | 'event_time'>): void {
    const player = pick(random, team.players);
    const yellow = random() < 0.3;
    // A card costs 2 or 4 points, but the player stays in the team and no points go to the
    // opponents.
    addPoints(
      rowsOf(player)[yellow ? 'yellow_card_points' : 'green_card_points'],
      1,
      yellow ? -4 : -2,
    );
    details.events.push({
      event_type: 'card',
      card: yellow ? 'yellow' : 'green',
      ...time,
      team_id: team.side.team.id,
      point_home: 0,
      point_away: 0,
      player_name: player.short_name,
    });
  }

  function updatePoints(): void {
    for (const [player, { points }] of tallies)
      player.total_points = pointsOf(Object.values(points));
  }

  function* steps() {
    for (const { lineup } of sides) lineup.forEach((player) => enter(player, true));
    for (const half of [1, 2] as const) {
      for (let index = 1; index <= raidsAHalf; index++) {
        // Shows the time left after the raid: the first one gets "19:30" and the 40th "00:00".
        const time = { game_state: half, event_time: clock(halfSeconds - (index * raidMs) / 1000) };
        // The away team raids first in the first half, the home team in the second. In half 1,
        // index 1 gives 1 === 0, so away attacks.
        const [attack, defence] = index % 2 === half - 1 ? [home, away] : [away, home];
        raid(attack, defence, time);
        if (half === 2 && random() < 0.05) substitute(pick(random, [home, away]), time);
        if (random() < 0.02) card(defence, time);
        yield;
      }
    }
    // Reached only when the generator is resumed after the last raid, so completing the match
    // takes one more step.
    const [one, two] = [home.scores.totalpoint, away.scores.totalpoint];
    const text =
      one === two
        ? `Match tied at ${one} points each`
        : `${sides[one > two ? 0 : 1].team.name} won by ${Math.abs(one - two)} points`;
    details.status = 'Completed';
    details.description = text;
    details.match_info_match_info = { status: 2, status_str: 'completed', result: { text } };
    // After the match, the API lists the last event first, and its clock counts up.
    details.events.reverse();
    for (const event of details.events) {
      const [minutes = 0, seconds = 0] = event.event_time.split(':').map(Number);
      // Converts the time left into time played: "19:30" is 1170 seconds, and 1200 - 1170 gives
      // "00:30". Running this twice would undo it, but the generator ends here.
      event.event_time = clock(halfSeconds - minutes * 60 - seconds);
    }
  }

  return { steps: steps(), updatePoints, stepMs: raidMs, details, statistics };
}
