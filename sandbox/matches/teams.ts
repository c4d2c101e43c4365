/*
 * Builds the teams of all sports, with their players and coaches, from a fixed table and a given
 * source of random numbers. `makeTeams` walks the table sport by sport and fills each team
 * according to the role counts of the sport's plan. Names come from two endless iterators shared
 * by all teams, and ids from counters that run on across sports. The order of the table and of the
 * random draws therefore determines the result, and changing either changes the teams that follow.
 */
import { shuffled, type Random } from '../random';
import { firstNames, surnames } from './names';
import { sports, type Sport } from './sports/sports';

export interface Team {
  id: number;
  sport: Sport;
  name: string;
  short: string;
  colours: readonly [string, string];
  ground: string;
  coach: string;
  players: readonly TeamPlayer[];
}

interface TeamPlayer {
  id: number;
  /** The id in statistics, different from `id`. */
  player_id: number;
  name: string;
  short_name: string;
  role: string;
  position?: string;
  /** From 0 to 1. Most players have little. */
  talent: number;
  bowling_type?: string;
}

/**
 * The order matters: `makeTeams` takes the first three by position and collects the last two as
 * the team's colours.
 */
type Sketch = readonly [name: string, short: string, ground: string, first: string, second: string];

/**
 * Teams get their ids in this order, counting from 11: cricket has 11 to 18, football 19 to 26 and
 * kabaddi 27 to 32. A team inserted in the middle shifts the ids of those after it.
 */
const sketches: Record<Sport, readonly Sketch[]> = {
  cricket: [
    ['Konkan Comets', 'KNC', 'Sagarkinara Ground, Ratnapur', '#0F4C81', '#F5B700'],
    ['Malwa Monsoons', 'MLM', 'Holkunda Stadium, Indravati', '#1B998B', '#FFFFFF'],
    ['Nilgarh Navigators', 'NLN', 'Nilgarh Oval', '#3D348B', '#F18701'],
    ['Suryanagar Sabres', 'SNS', 'Suryanagar Sports City', '#D7263D', '#FFE066'],
    ['Meghpur Mariners', 'MGM', 'Harbour Ground, Meghpur', '#006D77', '#EDF6F9'],
    ['Chandrakot Cheetahs', 'CKC', 'Chandrakot Fort Ground', '#F77F00', '#FFF3B0'],
    ['Tamravan Tempest', 'TVT', 'Tamravan Riverside', '#7B2CBF', '#C7F9CC'],
    ['Kaveripuram Kites', 'KVK', 'Kaveripuram Park', '#2B9348', '#FFD60A'],
  ],
  football: [
    ['Port Halden Athletic', 'PHA', 'The Breakwater, Port Halden', '#C1121F', '#FDF0D5'],
    ['Club Monteluz', 'MTL', 'Estadio del Faro, Monteluz', '#003F88', '#FDC500'],
    ['Brackmoor Rovers', 'BMR', 'Mill Lane, Brackmoor', '#386641', '#F2E8CF'],
    ['Sporting Valdoro', 'VLD', 'Campo Dourado, Valdoro', '#6A040F', '#FFBA08'],
    ['Kestrelburg 04', 'KSB', 'Falkenpark, Kestrelburg', '#22223B', '#9AD1D4'],
    ['Harrowmere United', 'HRU', 'Lakeside, Harrowmere', '#5A189A', '#E0AAFF'],
    ['Union Aldenau', 'UAL', 'Am Wehr, Aldenau', '#E85D04', '#FFE5D9'],
    ['Calcina Marittima', 'CLM', 'Stadio delle Saline, Calcina', '#0077B6', '#CAF0F8'],
  ],
  kabaddi: [
    ['Vindhya Vanguards', 'VDV', 'Vindhya Indoor Arena', '#9D0208', '#FFDD00'],
    ['Chambal Chieftains', 'CBC', 'Chambal Hall', '#14532D', '#FDE68A'],
    ['Sahyadri Stags', 'SHS', 'Sahyadri Sports Complex', '#1D4ED8', '#FDBA74'],
    ['Gomti Guardians', 'GMG', 'Gomti Riverfront Arena', '#BE185D', '#FCE7F3'],
    ['Aravali Archers', 'ARA', 'Aravali Indoor Stadium', '#B45309', '#ECFCCB'],
    ['Satpura Sentinels', 'SPS', 'Satpura Dome', '#0E7490', '#FEF9C3'],
  ],
};

/** Returns all combinations of first name and surname in random order. */
function shuffledNames(random: Random, from: 'india' | 'world'): Iterator<string, never> {
  // Each surname is combined with each first name, so 10 surnames and 20 first names would give
  // 200 names.
  const pairs = surnames[from].flatMap((surname) =>
    firstNames[from].map((first) => `${first} ${surname}`),
  );
  const names = shuffled(random, pairs);
  // The index wraps around, so the iterator never ends and `next().value` is always a name. A name
  // from the list comes back only after the whole list has been used, which requires the list not
  // to be empty.
  return (function* () {
    for (let index = 0; ; index++) yield names[index % names.length]!;
  })();
}

/**
 * "First Last" becomes "F Last". A first name with a hyphen or an accented letter does not match
 * the pattern and stays whole.
 */
const abbreviateFirstName = (name: string): string => name.replace(/^(\w)\w* /, '$1 ');

export function makeTeams(random: Random): Team[] {
  const indian = shuffledNames(random, 'india');
  const foreign = shuffledNames(random, 'world');
  let nextTeam = 11;
  let nextPlayer = 1001;

  return (Object.keys(sketches) as Sport[]).flatMap((sport) =>
    sketches[sport].map(([name, short, ground, ...colours]): Team => {
      // Football clubs are European. Indian teams have a few players from abroad.
      const foreignShare = sport === 'football' ? 0.95 : 0.2;
      // The choice between the two lists is made anew for each name, the coach's included, so the
      // share is an average: about 3 of the 15 players in a cricket team come from the foreign
      // list.
      const nextName = () => (random() < foreignShare ? foreign : indian).next().value;
      const players = sports[sport].roles.flatMap(({ role, position, team }) =>
        Array.from({ length: team }, (): TeamPlayer => {
          const player = nextName();
          // `id` must be read before `player_id` raises the counter: the first player gets 1001
          // and 71001. The exponent pulls talent down, so a draw of 0.25 becomes 0.125. In cricket
          // a bowling type is drawn for players of every role.
          return {
            id: nextPlayer,
            player_id: 70_000 + nextPlayer++,
            name: player,
            short_name: abbreviateFirstName(player),
            role,
            ...(position && { position }),
            ...(sport === 'cricket' && { bowling_type: random() < 0.6 ? 'fast' : 'spin' }),
            talent: random() ** 1.5,
          };
        }),
      );
      return { id: nextTeam++, sport, name, short, colours, ground, coach: nextName(), players };
    }),
  );
}
