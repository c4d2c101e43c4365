import type { MatchPlayer } from './players';
import type { Random } from '../random';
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

/** Brings both teams' players to the ground, draws the lineups and gets the game ready for its first step. */
export function prepare(
  { teams, format = 'T20' }: Pairing,
  random: Random,
  dress: (player: MatchPlayer, team: Team) => MatchPlayer = (player) => player,
): Game {
  const field = (team: Team): Side => {
    const players = team.players.map(({ credit, ...player }) =>
      dress(
        {
          ...player,
          player_id: player.id,
          team_id: team.id,
          team_short_name: team.short,
          event_player_credit: credit,
          event_total_points: 0,
          total_points: 0,
          is_playing: false,
          is_substitute: false,
        },
        team,
      ),
    );
    // The dearer players are the regulars, and everybody has better and worse days.
    const form = new Map(
      players.map((player) => [player, player.event_player_credit + random() * 1.5]),
    );
    const inForm = players.toSorted((a, b) => form.get(b)! - form.get(a)!);
    const lineup = sports[team.sport].roles.flatMap(({ role, lineup: places }) =>
      inForm.filter((player) => player.role === role).slice(0, places),
    );
    return { team, lineup, bench: players.filter((player) => !lineup.includes(player)) };
  };

  const sides = [field(teams[0]), field(teams[1])] as const;
  const play = {
    cricket: () => playCricket(format, sides, random),
    football: () => playFootball(sides, random),
    kabaddi: () => playKabaddi(sides, random),
  }[teams[0].sport]();
  return { sides, play };
}

export const playToEnd = ({ play }: Game): void => {
  while (!play.steps.next().done);
  play.settle();
};
