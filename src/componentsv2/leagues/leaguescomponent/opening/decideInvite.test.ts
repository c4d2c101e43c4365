import type { PaidPlayUser } from '../../../../core/money/paidPlay';
import type { League } from '../../../../core/records/league';
import type { MatchStatus } from '../../../../core/records/match';
import type { UserData } from '../../../../core/records/user';
import { decideInvite } from './decideInvite';

const createUser = (userData: UserData): PaidPlayUser => ({
  userData,
  restrictedStates: { image: 0, restricted_states: ['AS'] },
});

const several: League = {
  max_limit: 100,
  total_count: 40,
  winning_amount_splitup: { multipleEntryAllowed: true },
};
const elastic: League = {
  ...several,
  total_count: 100,
  winning_amount_splitup: { multipleEntryAllowed: true, is_expandable: true },
};
const single: League = { max_limit: 2, total_count: 1 };

test.each<[string, League, number, string | undefined, MatchStatus?]>([
  ['with a squad to spare', several, 1, 'join'],
  ['without any squad', several, 0, 'pickSquad'],
  ['with all squads in it already', { ...several, total_joined_squads: 3 }, 3, 'pickSquad'],
  [
    'with the maximum number of squads in it',
    { ...several, total_joined_squads: 20 },
    20,
    'squadLimit',
  ],
  ['for one squad, which has joined', { ...single, total_joined_squads: 1 }, 5, undefined],
  ['that is full', { ...single, total_count: 2 }, 5, 'full'],
  ['without a limit', { ...several, max_limit: 'unlimited', total_count: 9000 }, 1, 'join'],
  ['that grows beyond its slots', elastic, 1, 'join'],
  ['of a running match', several, 1, 'started', 'ongoing'],
  ['of a match that is over', several, 1, 'over', 'completed'],
  [
    'that the user has joined, of a running match',
    { ...several, total_joined_squads: 1 },
    1,
    undefined,
    'ongoing',
  ],
  ['of a cancelled match', single, 0, 'cancelled', 'cancelled'],
])(
  'an invitation to a league %s leads to the right step',
  (_case, league, squads, outcome, matchStatus = 'upcoming') => {
    const invitation = { league, squads, matchStatus };
    expect(decideInvite(invitation, createUser({ dob: '1994-08-12', state: 'KA' }))).toBe(outcome);
  },
);

test.each<[string, UserData, boolean, string]>([
  ['without a verified Aadhaar', {}, true, 'aadhaar'],
  ['from a restricted state', { aadhar_status: 'Verified', state: 'AS' }, true, 'aadhaar'],
  ['without age and state', {}, false, 'profile'],
])(
  'a user %s is checked before picking a squad for a paid league',
  (_who, userData, fromStore, outcome) => {
    const decide = (league: League) =>
      decideInvite({ league, squads: 0 }, createUser(userData), fromStore);
    expect(decide(several)).toBe(outcome);
    expect(decide({ ...several, entry_fee: 0 })).toBe('pickSquad');
  },
);
