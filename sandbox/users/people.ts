/*
 * Fills a world with users: test accounts under fixed phone numbers, then 300 simulated players
 * with random names, join dates and XP. The main test account gets its document pictures in a
 * separate step once it exists. A last pass derives level and earlier matches from XP, so it has
 * to follow every addition. The draws share one generator, so an extra draw changes what later
 * users receive.
 */
import { pick, randomInt, shuffled } from '../random';
import { day } from '../time';
import type { World } from '../world';
import { highestLevel, xpOfLevel } from './levels';
import type { User } from './users';

const simulatedUserCount = 300;

/** The phone number of the main test user: fully verified, with money. */
export const testUserNumber = '9000000001';

const verified: User['details'] = {
  name: 'Asha Verulkar',
  email: 'asha@zorvani.example',
  email_verified: true,
  gender: 'Female',
  dob: '1994-08-12',
  state: 'KA',
  pan_status: 'Verified',
  pan_number: 'ABCPV1234K',
  pan_name: 'ASHA VERULKAR',
  pan_dob: '1994-08-12',
  aadhar_status: 'Verified',
  aadhar_number: '400000000001',
  beneficiary_status: 'Verified',
  beneficiary_added: true,
  bank_details: { name: 'Asha Verulkar', ifsc: 'AMBR0000001', state: 'KA' },
};

/**
 * `Users.add` assigns the id, and the number is the key in `testUsers`, so an entry can set
 * neither.
 */
type UserFields = Omit<Partial<User>, 'id' | 'mobileNumber'>;

/** One user for each state of an account, by phone number. */
const testUsers: Record<string, UserFields> = {
  [testUserNumber]: {
    teamName: 'AshaXI',
    password: 'zorvani1',
    profileCreated: true,
    xp: xpOfLevel(12) + 340,
    details: verified,
  },
  // Has signed up, and done nothing since.
  '9000000002': { teamName: 'FreshGuard', profileCreated: true, details: { state: 'MH' } },
  // Stopped the sign-up before choosing a name, and before choosing a photo.
  '9000000003': {},
  '9000000004': { teamName: 'NoFaceYet', details: { state: 'GJ' } },
  '9000000005': { teamName: 'ManyFaces', profileCreated: true, standing: 'blocked' },
  '9000000006': { teamName: 'LongGone', profileCreated: true, standing: 'deactivated' },
  '9000000007': {
    teamName: 'RestingNow',
    password: 'zorvani1',
    profileCreated: true,
    details: { state: 'TN', break_added: true },
  },
  // Playing for money is forbidden in this user's state.
  '9000000008': {
    teamName: 'CharminarKing',
    password: 'zorvani1',
    profileCreated: true,
    details: { state: 'TL', dob: '1990-01-01' },
  },
};

// prettier-ignore
const firstWords = [
  'Bold', 'Calm', 'Royal', 'Swift', 'Silent', 'Golden', 'Lucky', 'Mighty', 'Desi', 'Turbo',
  'Wild', 'Clever', 'Happy', 'Blue', 'Rocket', 'Monsoon', 'Masala', 'Gully', 'Super', 'Chai',
];
// prettier-ignore
const lastWords = [
  'Yorkers', 'Raiders', 'Strikers', 'Googly', 'Keepers', 'Sixers', 'Tackle', 'Eleven', 'Volley',
  'Doosra', 'Captain', 'Defence', 'Sweeper', 'Chasers', 'Hattrick', 'Mavens', 'Tigers', 'Comets',
];

const pictureOf = (world: World, number: number): string =>
  world.file(`default-profile-image/${number}.png`);

export function seedPeople(world: World): void {
  const random = world.random('people');
  const picture = () => pictureOf(world, randomInt(random, 8, 84));
  const daysAgo = (days: number) => world.startsAt - Math.round(days * day);

  for (const [mobileNumber, fields] of Object.entries(testUsers)) {
    // `joinedAt` and `photo` stand before the spread, so an entry can override them. An account
    // without a finished profile gets no photo.
    world.users.add(mobileNumber, {
      joinedAt: daysAgo(200),
      photo: fields.profileCreated ? picture() : '',
      ...fields,
      level: 1,
      details: { ...fields.details },
    });
  }

  // These URLs need the world, so the constant `verified` can't hold them. The lookup succeeds
  // because the loop above has just added this number.
  Object.assign(world.users.withNumber(testUserNumber)!.details, {
    pan_picture: world.file('proofs/pan.png'),
    address_photo_front: world.file('proofs/front.png'),
    address_photo_back: world.file('proofs/back.png'),
  });

  // 20 first words and 18 last words give 360 different names, enough for 300 users. A repeated
  // name would replace the earlier user in the lookup by team name.
  const names = shuffled(
    random,
    firstWords.flatMap((first) => lastWords.map((last) => `${first}${last}`)),
  );
  for (const [index, teamName] of names.slice(0, simulatedUserCount).entries()) {
    // The numbers run from 9100000000 to 9100000299, apart from those of the test accounts.
    // Squaring the draw favours low XP: 0.5 gives 0.25 × 46500 = 11625, which is level 15.
    world.users.add(String(9_100_000_000 + index), {
      teamName,
      profileCreated: true,
      joinedAt: daysAgo(5 + random() * 190),
      photo: picture(),
      xp: Math.floor(random() ** 2 * xpOfLevel(highestLevel + 1)),
      details: { state: pick(random, ['KA', 'MH', 'TN', 'GJ', 'DL', 'WB', 'UP', 'KL', 'RJ']) },
    });
  }
  for (const user of world.users.all()) {
    // Adding 0 XP only recalculates the level, which `add` doesn't derive. The main test user has
    // 6600 + 340 = 6940 XP: level 12, and 46 earlier matches.
    world.users.earnXp(user, 0);
    user.matchesBefore = Math.floor(user.xp / 150);
  }
}
