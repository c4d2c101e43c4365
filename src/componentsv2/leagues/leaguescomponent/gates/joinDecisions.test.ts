import type { PaidPlayUser } from '../../../../core/money/paidPlay';
import type { League, WinningAmountSplitup } from '../../../../core/records/league';
import type { PromoCodeRule } from '../../../../core/records/offers';
import type { UserData } from '../../../../core/records/user';
import type { WalletBalance } from '../../../../core/records/wallet';
import { emptyBalance } from '../../../../core/store/userReducer';
import {
  decideH2HJoin,
  decideJoin,
  decideRivalJoin,
  decideRivalTap,
  decideSheetJoin,
  type JoinOutcome,
} from './joinDecisions';

const createUser = (userData: UserData = {}): PaidPlayUser => ({
  userData: { dob: '1990-01-01', state: 'KA', aadhar_status: 'Verified', ...userData },
  restrictedStates: { image: 0, restricted_states: ['TL', 'TELANGANA'] },
});

const createLeague = (splitup: WinningAmountSplitup, league: League = {}): League => ({
  entry_fee: 50,
  total_joined_squads: 0,
  winning_amount_splitup: splitup,
  ...league,
});

const createWallet = (unutilized_amount: number, bonus_amount = 0): WalletBalance => ({
  withdrawal_amount: 0,
  unutilized_amount,
  bonus_amount,
});

describe('the check for paid leagues', () => {
  const fromRestrictedState = { state: 'TL' };
  const withoutBirthDate = { dob: '' };
  const withoutAadhaar = { aadhar_status: null };
  const free = { entry_fee: 0 };

  test.each<[string, UserData, League, JoinOutcome, JoinOutcome]>([
    // First the result for the entry buttons, then for a tap on a rival's card.
    ['store', fromRestrictedState, {}, 'aadhaar', 'aadhaar'],
    ['store', withoutAadhaar, {}, 'aadhaar', 'aadhaar'],
    ['store', withoutBirthDate, {}, 'join', 'info'],
    ['store', fromRestrictedState, free, 'join', 'info'],
    ['direct', fromRestrictedState, {}, 'join', 'aadhaar'],
    ['direct', withoutAadhaar, {}, 'join', 'info'],
    ['direct', withoutBirthDate, {}, 'profile', 'profile'],
    ['direct', withoutBirthDate, free, 'join', 'info'],
  ])(
    'in the %s build, the user %j gets for the league %j: %s, %s',
    (build, userData, league, entry, rival) => {
      const user = createUser(userData);
      const fromStore = build === 'store';
      const input = { league: createLeague({}, league), squads: 1, wallet: createWallet(100) };
      expect(decideJoin(input, user, fromStore)).toBe(entry);
      expect(decideH2HJoin(input, user, fromStore)).toBe(entry);
      expect(decideRivalTap(input.league, user, fromStore)).toBe(rival);
    },
  );
});

describe('the entry button of a card', () => {
  type Case = [
    League,
    { squads?: number; promo?: PromoCodeRule; wallet?: WalletBalance; isInvited?: boolean },
    JoinOutcome,
  ];
  const severalSquads = { multipleEntryAllowed: true };
  const noBonus = { ...severalSquads, squadsWithBonus: 0 };
  const withBonus = { squadsWithBonus: 2 };
  const twentyPercentOff = { discount_type: 'discount', discount: 20, nThSquad: [1] };
  const free = { discount_type: 'free', nThSquad: [1] };
  const joinedOnce = { total_joined_squads: 1 };

  test.each<Case>([
    [createLeague(severalSquads, { total_joined_squads: 20 }), { squads: 21 }, 'squadLimit'],
    [createLeague({}, joinedOnce), { squads: 2 }, 'squadLimit'],
    [createLeague({ multipleEntries: 3 }, { total_joined_squads: 3 }), { squads: 3 }, 'squadLimit'],
    [createLeague({ multipleEntries: 3 }, { total_joined_squads: 2 }), { squads: 4 }, 'join'],
    [createLeague({ multipleEntries: 30 }, { total_joined_squads: 20 }), { squads: 21 }, 'join'],
    [createLeague({}), { squads: 0, promo: free }, 'pickSquad'],
    [createLeague(severalSquads, joinedOnce), { squads: 1 }, 'pickSquad'],
    [createLeague(noBonus), { wallet: createWallet(50) }, 'join'],
    [createLeague(noBonus), { wallet: createWallet(49, 100) }, 'balance'],
    [createLeague(noBonus), { wallet: createWallet(0), promo: free }, 'join'],
    [createLeague(noBonus), { wallet: createWallet(40), promo: twentyPercentOff }, 'join'],
    // The code is for the first squad, and this is the second.
    [
      createLeague(noBonus, joinedOnce),
      { squads: 2, wallet: createWallet(40), promo: twentyPercentOff },
      'balance',
    ],
    [createLeague(noBonus), { wallet: createWallet(39), promo: twentyPercentOff }, 'balance'],
    [createLeague(withBonus, { entry_fee: 45 }), { wallet: createWallet(10, 40) }, 'join'],
    [createLeague(withBonus, { entry_fee: 45 }), { wallet: createWallet(10, 30) }, 'balance'],
    [
      createLeague(withBonus, { entry_fee: 45, total_bonus_joined_squads: 2 }),
      { wallet: createWallet(44, 40) },
      'balance',
    ],
    [createLeague({ ...noBonus, nthFreeSquads: [2] }, joinedOnce), { squads: 2 }, 'join'],
    [createLeague({}), { wallet: createWallet(0) }, 'join'],
    [createLeague({}), { wallet: {} }, 'join'],
    [createLeague(noBonus), { wallet: emptyBalance }, 'join'],
    // The squads are not loaded yet.
    [createLeague(noBonus), { squads: NaN, wallet: createWallet(50) }, undefined],
    [createLeague(noBonus), { squads: NaN, wallet: createWallet(49) }, 'balance'],
  ])('in the league %j, a user with %j gets the result %s', (league, has, expected) => {
    const { squads = 1, promo, wallet = createWallet(0) } = has;
    const input = { league, squads, wallet, promocode: promo && { data: promo } };
    expect(decideJoin(input, createUser(), false)).toBe(expected);
  });

  test('balances in paise that add up to the fee are enough', () => {
    const wallet = { withdrawal_amount: 98.49, unutilized_amount: 0.44, bonus_amount: 0.07 };
    const league = createLeague(withBonus, { entry_fee: 99 });
    expect(decideJoin({ league, squads: 1, wallet }, createUser(), false)).toBe('join');
  });

  test.each([
    [1, 'join'],
    [3, 'pickSquad'],
  ])(
    'an invited user with 3 squads, %d of them in the league, gets the result %s',
    (joined_squads, expected) => {
      const league = createLeague({ squadsWithBonus: 0 }, { joined_squads });
      const input = { league, squads: 3, isInvited: true, wallet: createWallet(0) };
      expect(decideJoin(input, createUser(), false)).toBe(expected);
    },
  );
});

test.each<[WinningAmountSplitup, number, number | undefined, JoinOutcome]>([
  [{}, 1, 2, 'squadLimit'],
  [{ multipleEntryAllowed: true }, 1, 2, 'join'],
  [{ multipleEntryAllowed: true, multipleEntries: 30 }, 25, 26, 'join'],
  [{ multipleEntryAllowed: true, multipleEntries: 4 }, 4, 4, 'squadLimit'],
  [{ multipleEntryAllowed: true }, 2, 2, 'pickSquad'],
  [{}, 0, 0, 'pickSquad'],
  [{ squadsWithBonus: 0 }, 0, 1, 'join'],
  [{}, 0, undefined, undefined],
])(
  'a small tile with %j and %d of %s squads joined has the result %s',
  (splitup, joined, squads, expected) => {
    const league = createLeague(splitup, { total_joined_squads: joined });
    expect(decideH2HJoin({ league, squads, wallet: createWallet(0) }, createUser(), false)).toBe(
      expected,
    );
  },
);

test.each<[WinningAmountSplitup, number, number, JoinOutcome, JoinOutcome]>([
  [{ multipleEntryAllowed: true }, 20, 21, 'squadLimit', 'squadLimit'],
  [{ multipleEntryAllowed: true, multipleEntries: 30 }, 20, 21, 'info', 'join'],
  [{ multipleEntryAllowed: true }, 1, 2, 'info', 'join'],
  [{ multipleEntryAllowed: true }, 1, 1, 'info', 'pickSquad'],
  [{}, 1, 2, 'info', 'squadLimit'],
  [{}, 0, 0, 'info', 'pickSquad'],
])(
  "a rival's league with %j and %d of %d squads joined: card %s, button %s",
  (splitup, joined, squads, card, button) => {
    const league = createLeague(splitup, { total_joined_squads: joined });
    expect(decideRivalTap(league, createUser(), false)).toBe(card);
    expect(decideRivalJoin(league, squads)).toBe(button);
  },
);

test.each<[League, number, boolean, JoinOutcome]>([
  [createLeague({ multipleEntries: 3 }, { total_joined_squads: 3 }), 4, false, 'squadLimit'],
  [createLeague({ multipleEntries: 0 }), 1, false, 'join'],
  [
    createLeague({}, { league_type: 'head_to_head', total_joined_squads: 1 }),
    2,
    false,
    'squadLimit',
  ],
  [
    createLeague(
      { multipleEntryAllowed: true },
      { league_type: 'winner_takes_all', total_joined_squads: 20 },
    ),
    21,
    false,
    'squadLimit',
  ],
  [createLeague({ multipleEntryAllowed: true }, { total_joined_squads: 2 }), 2, false, 'pickSquad'],
  [
    createLeague({ multipleEntryAllowed: true }, { total_joined_squads: 2, joined_squads: 1 }),
    2,
    true,
    'join',
  ],
  [createLeague({}, { total_joined_squads: undefined }), 1, false, 'join'],
])(
  '"Join Now" in %j with %d squads, invited %s, has the result %s',
  (league, squads, isInvited, expected) => {
    expect(decideSheetJoin(league, squads, isInvited)).toBe(expected);
  },
);
