/*
 * Turns two teams into a game that can be played step by step. `prepareGame` draws a lineup and a
 * bench for each team, then hands both sides to the engine of their sport. The caller sets the
 * pace through the `steps` iterator, or runs it to the end with `playToEnd`. Both sides and the
 * engine draw from the same random source in turn, so changing the order or number of draws
 * changes the results.
 */
import type { Random } from '../random';
import type { MatchPlayer } from './players';
import { playCricket, type CricketFormat } from './sports/cricket';
import { playFootball } from './sports/football';
import { playKabaddi } from './sports/kabaddi';
import type { Play, Side } from './sports/play';
import { sports } from './sports/sports';
import type { Team } from './teams';

export interface Pairing {
  teams: readonly [Team, Team];
  format?: CricketFormat;
}

export interface Game {
  sides: readonly [Side, Side];
  play: Play;
}

/**
 * Draws the lineups and creates a game at its first step. `completePlayer` adds what only this
 * match knows about a player.
 */
export function prepareGame(
  { teams, format = 'T20' }: Pairing,
  random: Random,
  completePlayer: (player: MatchPlayer, team: Team) => MatchPlayer = (player) => player,
): Game {
  const createSide = (team: Team): Side => {
    const { roles, credits: [least, most] } = sports[team.sport]; // prettier-ignore
    // Talented players are in most lineups, but their form varies.
    const byForm = team.players
      .map((player) => ({ player, form: player.talent + random() * 0.5 }))
      .sort((a, b) => b.form - a.form);
    // Drops `talent` from the record and turns it into a credit in half steps. With a range of 8
    // to 10 and a talent of 0.5, floor(0.5 * 5) / 2 is 1, so the credit is 9.
    const inForm = byForm.map(({ player: { talent, ...player } }) =>
      completePlayer(
        {
          ...player,
          team_id: team.id,
          team_short_name: team.short,
          event_player_credit: least + Math.floor(talent * ((most - least) * 2 + 1)) / 2,
          event_total_points: 0,
          total_points: 0,
          is_playing: false,
          is_substitute: false,
        },
        team,
      ),
    );
    // `filter` keeps the order by form, so the slice takes the best players of each role. A role
    // with too few players leaves the lineup short.
    const lineup = roles.flatMap(({ role, lineup: places }) =>
      inForm.filter((player) => player.role === role).slice(0, places),
    );
    const others = inForm.filter((player) => !lineup.includes(player));
    // Of 7 players left over, ceil(4.2) = 5 go to the bench and 2 are absent.
    const bench = others.slice(0, Math.ceil(others.length * 0.6));
    return { team, lineup, bench, absent: others.slice(bench.length) };
  };

  const sides = [createSide(teams[0]), createSide(teams[1])] as const;
  // The engines are wrapped in functions so that only the chosen one runs and draws random
  // numbers. The first team's sport decides, so both teams must play the same one.
  const play = {
    cricket: () => playCricket(format, sides, random),
    football: () => playFootball(sides, random),
    kabaddi: () => playKabaddi(sides, random),
  }[teams[0].sport]();
  return { sides, play };
}

export const playToEnd = ({ play }: Game): void => {
  // The loop has no body, because each `next()` call plays a step itself. Points are brought up to
  // date once, after the last step.
  while (!play.steps.next().done);
  play.updatePoints();
};
