import { hour } from '../time';
import type { Fixture } from './match';
import type { Random } from '../random';
import { shuffled } from '../random';
import { sportNames, type Sport } from './sports/sports';
import type { Team } from './teams';

interface Plan extends Omit<Fixture, 'teams' | 'startsAt'> {
  sport: Sport;
  /** Hours from the beginning of the world. */
  at: number;
}

/** From the past to the future: whatever time it is, something has ended, is on and is to come. */
const plans: readonly Plan[] = [
  { sport: 'cricket', at: -70, format: 'TEST' },
  { sport: 'football', at: -27 },
  { sport: 'cricket', at: -22, format: 'T20' },
  { sport: 'cricket', at: -20, format: 'ODI', isCancelled: true },
  { sport: 'kabaddi', at: -6 },
  { sport: 'cricket', at: -0.5, format: 'T20' },
  { sport: 'football', at: -0.6 },
  { sport: 'kabaddi', at: -0.25 },
  { sport: 'cricket', at: 0.6, format: 'T20' },
  { sport: 'football', at: 1.5, isUnconfirmed: true },
  { sport: 'kabaddi', at: 2.5 },
  { sport: 'cricket', at: 4, format: 'T20', hasImpact: true },
  { sport: 'football', at: 6 },
  { sport: 'cricket', at: 21, format: 'ODI' },
  { sport: 'kabaddi', at: 25 },
  { sport: 'football', at: 27 },
  { sport: 'cricket', at: 28, format: 'T20' },
  { sport: 'cricket', at: 46, format: 'T20' },
  { sport: 'football', at: 50 },
  { sport: 'cricket', at: 52, format: 'TEST' },
  { sport: 'cricket', at: 76, format: 'T20', isClosed: true },
];

/** Teams take turns, so nobody plays twice at a time. */
export function makeFixtures(teams: readonly Team[], startsAt: number, random: Random): Fixture[] {
  const turns = new Map(
    sportNames.map((sport) => [
      sport,
      shuffled(
        random,
        teams.filter((team) => team.sport === sport),
      ),
    ]),
  );
  return plans.map(({ sport, at, ...plan }) => {
    const queue = turns.get(sport)!;
    const [home] = queue.splice(0, 1) as [Team];
    const [away] = queue.splice(2, 1) as [Team];
    queue.push(home, away);
    return { ...plan, teams: [home, away], startsAt: startsAt + at * hour };
  });
}
