import type { PaidPlayUser } from '../../../../core/paidPlay';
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

const player = (userData: UserData = {}): PaidPlayUser => ({
  userData: { dob: '1990-01-01', state: 'KA', aadhar_status: 'Verified', ...userData },
  restrictedStates: { image: 0, restricted_states: ['TL', 'TELANGANA'] },
});

const rules = (splitup: WinningAmountSplitup, league: League = {}): League => ({
  entry_fee: 50,
  total_joined_squads: 0,
  winning_amount_splitup: splitup,
  ...league,
});

const cash = (unutilized_amount: number, bonus_amount = 0): WalletBalance => ({
  withdrawal_amount: 0,
  unutilized_amount,
  bonus_amount,
});

describe('who may play for money', () => {
  const barred = { state: 'TL' };
  const unknown = { dob: '' };
  const unchecked = { aadhar_status: null };
  const free = { entry_fee: 0 };

  test.each<[string, UserData, League, JoinOutcome, JoinOutcome]>([
    // The outcomes of the entry buttons and of a rival's card.
    ['store', barred, {}, 'aadhaar', 'aadhaar'],
    ['store', unchecked, {}, 'aadhaar', 'aadhaar'],
    ['store', unknown, {}, 'join', 'info'],
    ['store', barred, free, 'join', 'info'],
    ['direct', barred, {}, 'join', 'aadhaar'],
    ['direct', unchecked, {}, 'join', 'info'],
    ['direct', unknown, {}, 'profile', 'profile'],
    ['direct', unknown, free, 'join', 'info'],
  ])('%s build, %j, %j', (build, userData, league, entry, rival) => {
    const user = player(userData);
    const fromStore = build === 'store';
    const joining = { league: rules({}, league), squads: 1, wallet: cash(100) };
    expect(decideJoin(joining, user, fromStore)).toBe(entry);
    expect(decideH2HJoin(joining, user, fromStore)).toBe(entry);
    expect(decideRivalTap(joining.league, user, fromStore)).toBe(rival);
  });
});

describe('the entry button of a card', () => {
  type Case = [
    League,
    { squads?: number; promo?: PromoCodeRule; wallet?: WalletBalance; isInvited?: boolean },
    JoinOutcome,
  ];
  const often = { multipleEntryAllowed: true };
  const noBonus = { ...often, squadsWithBonus: 0 };
  const withBonus = { squadsWithBonus: 2 };
  const fifth = { discount_type: 'discount', discount: 20, nThSquad: [1] };
  const free = { discount_type: 'free', nThSquad: [1] };
  const joinedOnce = { total_joined_squads: 1 };

  test.each<Case>([
    [rules(often, { total_joined_squads: 20 }), { squads: 21 }, 'squadLimit'],
    [rules({}, joinedOnce), { squads: 2 }, 'squadLimit'],
    [rules({ multipleEntries: 3 }, { total_joined_squads: 3 }), { squads: 3 }, 'squadLimit'],
    [rules({ multipleEntries: 3 }, { total_joined_squads: 2 }), { squads: 4 }, 'join'],
    [rules({ multipleEntries: 30 }, { total_joined_squads: 20 }), { squads: 21 }, 'join'],
    [rules({}), { squads: 0, promo: free }, 'pickSquad'],
    [rules(often, joinedOnce), { squads: 1 }, 'pickSquad'],
    [rules(noBonus), { wallet: cash(50) }, 'join'],
    [rules(noBonus), { wallet: cash(49, 100) }, 'balance'],
    [rules(noBonus), { wallet: cash(0), promo: free }, 'join'],
    [rules(noBonus), { wallet: cash(40), promo: fifth }, 'join'],
    // The code is for his first squad.
    [rules(noBonus, joinedOnce), { squads: 2, wallet: cash(40), promo: fifth }, 'balance'],
    [rules(noBonus), { wallet: cash(39), promo: fifth }, 'balance'],
    [rules(withBonus, { entry_fee: 45 }), { wallet: cash(10, 40) }, 'join'],
    [rules(withBonus, { entry_fee: 45 }), { wallet: cash(10, 30) }, 'balance'],
    [
      rules(withBonus, { entry_fee: 45, total_bonus_joined_squads: 2 }),
      { wallet: cash(44, 40) },
      'balance',
    ],
    [rules({ ...noBonus, nthFreeSquads: [2] }, joinedOnce), { squads: 2 }, 'join'],
    [rules({}), { wallet: cash(0) }, 'join'],
    [rules({}), { wallet: {} }, 'join'],
    [rules(noBonus), { wallet: emptyBalance }, 'join'],
    // The squads are not loaded yet.
    [rules(noBonus), { squads: NaN, wallet: cash(50) }, undefined],
    [rules(noBonus), { squads: NaN, wallet: cash(49) }, 'balance'],
  ])('%j with %j leads to %s', (league, has, expected) => {
    const { squads = 1, promo, wallet = cash(0) } = has;
    const joining = { league, squads, wallet, promocode: promo && { data: promo } };
    expect(decideJoin(joining, player(), false)).toBe(expected);
  });

  test('wallets that add up to the fee in paise are enough', () => {
    const wallet = { withdrawal_amount: 98.49, unutilized_amount: 0.44, bonus_amount: 0.07 };
    const league = rules(withBonus, { entry_fee: 99 });
    expect(decideJoin({ league, squads: 1, wallet }, player(), false)).toBe('join');
  });

  test.each([
    [1, 'join'],
    [3, 'pickSquad'],
  ])('an invited user with 3 squads, %d of them in the league: %s', (joined_squads, expected) => {
    const league = rules({ squadsWithBonus: 0 }, { joined_squads });
    const joining = { league, squads: 3, isInvited: true, wallet: cash(0) };
    expect(decideJoin(joining, player(), false)).toBe(expected);
  });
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
])('a small tile: %j, %d joined of %s squads leads to %s', (splitup, joined, squads, expected) => {
  const league = rules(splitup, { total_joined_squads: joined });
  expect(decideH2HJoin({ league, squads, wallet: cash(0) }, player(), false)).toBe(expected);
});

test.each<[WinningAmountSplitup, number, number, JoinOutcome, JoinOutcome]>([
  [{ multipleEntryAllowed: true }, 20, 21, 'squadLimit', 'squadLimit'],
  [{ multipleEntryAllowed: true, multipleEntries: 30 }, 20, 21, 'info', 'join'],
  [{ multipleEntryAllowed: true }, 1, 2, 'info', 'join'],
  [{ multipleEntryAllowed: true }, 1, 1, 'info', 'pickSquad'],
  [{}, 1, 2, 'info', 'squadLimit'],
  [{}, 0, 0, 'info', 'pickSquad'],
])("a rival's league: %j, %d joined of %d squads", (splitup, joined, squads, card, button) => {
  const league = rules(splitup, { total_joined_squads: joined });
  expect(decideRivalTap(league, player(), false)).toBe(card);
  expect(decideRivalJoin(league, squads)).toBe(button);
});

test.each<[League, number, boolean, JoinOutcome]>([
  [rules({ multipleEntries: 3 }, { total_joined_squads: 3 }), 4, false, 'squadLimit'],
  [rules({ multipleEntries: 0 }), 1, false, 'join'],
  [rules({}, { league_type: 'head_to_head', total_joined_squads: 1 }), 2, false, 'squadLimit'],
  [
    rules(
      { multipleEntryAllowed: true },
      { league_type: 'winner_takes_all', total_joined_squads: 20 },
    ),
    21,
    false,
    'squadLimit',
  ],
  [rules({ multipleEntryAllowed: true }, { total_joined_squads: 2 }), 2, false, 'pickSquad'],
  [
    rules({ multipleEntryAllowed: true }, { total_joined_squads: 2, joined_squads: 1 }),
    2,
    true,
    'join',
  ],
  [rules({}, { total_joined_squads: undefined }), 1, false, 'join'],
])('"Join Now" of %j with %d squads, invited: %s', (league, squads, isInvited, expected) => {
  expect(decideSheetJoin(league, squads, isInvited)).toBe(expected);
});
