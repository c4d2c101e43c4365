import type { League, WinningAmountSplitup } from '../../../../core/records/league';
import type { MatchStatus } from '../../../../core/records/match';
import {
  calculatePrizePool,
  createPrizeTable,
  getBattleText,
  getMultiplierRules,
  getPrizeNotes,
  getPrizeSection,
} from './prizeTable';

const growing = { max_limit: 'unlimited', winning_amount: 'unlimited' };
const pyramid = (splitup: WinningAmountSplitup, league: League = {}): League => ({
  league_type: 'pyramid',
  entry_fee: 50,
  total_count: 20,
  max_limit: 100,
  winning_amount: 4000,
  winning_amount_splitup: splitup,
  ...league,
});
const takesAll = (splitup: WinningAmountSplitup, league: League = {}): League =>
  pyramid(splitup, { league_type: 'winner_takes_all', entry_fee: 49, total_count: 7, ...league });

/**
 * Returns a text for each row: "1st Rank: ₹70", or "1st Rank: ₹70 > ₹60" if the prize has changed.
 */
function lines(league: League, matchStatus: MatchStatus, onCodeCard?: boolean): string[] {
  const { rows, hasSpacer } = createPrizeTable(league, { matchStatus, onCodeCard });
  const texts = rows.map(({ label, prize, adjusted }) =>
    [
      label,
      prize && `: ${prize.icon ?? ''}${prize.text}${prize.extra ?? ''}`,
      adjusted && `: ${adjusted.old} > ${adjusted.now}`,
    ]
      .filter(Boolean)
      .join(''),
  );
  return hasSpacer ? ['', ...texts] : texts;
}

const sevenPercent = { breakup: [{ from: 1, to: 1, percentage: 7 }] };
const paid = { breakup: [{ from: 1, to: 1, payout: 100000, adjusted_payout: 9000 }] };
const adjustable = { ...paid, winnings_adjustable: true, minimum_entries: 10 };

type Rows = string[];
test.each<[string, League, Rows, Rows, Rows?]>([
  // The rows before the start, then after it. Last those on the screen for joining by code, if they
  // differ.
  [
    'a growing league with percentages',
    pyramid(sevenPercent, growing),
    ['1st Rank: 7% of all entry fees'],
    ['1st Rank: ₹70'],
  ],
  [
    'shares that are whole rupees',
    takesAll({}, { ...growing, entry_fee: 10, total_count: 14 }),
    ['1st Rank: 85% of all entry fees'],
    ['1st Rank: ₹119'],
  ],
  [
    'a growing league with fixed prizes',
    pyramid({ breakup: [{ from: 1, to: 1, payout: 5000 }] }, growing),
    ['1st Rank: ₹5,000'],
    ['1st Rank: ₹5,000'],
    ['1st Rank: ₹5000'],
  ],
  [
    'a league with fixed prizes and an NFT',
    pyramid({ ...paid, nft_reward: true }),
    ['1st Rank: ₹1,00,000 + NFT Glimmo'],
    ['1st Rank: ₹1,00,000 + NFT Glimmo'],
    ['1st Rank: ₹100000 + NFT Glimmo'],
  ],
  [
    'a league with reduced prizes',
    pyramid(adjustable),
    ['1st Rank: ₹1,00,000'],
    ['', '1st Rank: ₹100000 > ₹9000'],
    ['', '1st Rank: ₹100000 > ₹9000'],
  ],
  [
    'a full adjustable league',
    pyramid(adjustable, { total_count: 100 }),
    ['1st Rank: ₹1,00,000'],
    ['1st Rank: ₹1,00,000'],
    ['1st Rank: ₹100000'],
  ],
  [
    'an adjustable league with too few entries',
    pyramid(adjustable, { total_count: 9 }),
    ['1st Rank: ₹1,00,000'],
    ['', '1st Rank: ₹1,00,000'],
    ['', '1st Rank: ₹100000'],
  ],
  [
    'an adjustable league whose new prizes are not loaded',
    pyramid({ ...adjustable, breakup: [{ from: 1, to: 1, payout: 100000 }] }),
    ['1st Rank: ₹1,00,000'],
    ['', '1st Rank: ₹1,00,000'],
    ['', '1st Rank: ₹100000'],
  ],
  [
    'a league with increased prizes',
    pyramid({ ...paid, extraWinningsPercentage: 20 }),
    ['1st Rank: ₹100000 > ₹9000'],
    ['1st Rank: ₹100000 > ₹9000'],
    ['1st Rank: ₹100000'],
  ],
  [
    'a growing league with one winner and too few entries',
    takesAll({ minimum_entries: 5 }, { ...growing, total_count: 3 }),
    ['1st Rank: 85% of all entry fees'],
    ['1st Rank: ₹124'],
  ],
  [
    'a league with one winner',
    takesAll({}),
    ['1st Rank: 85% of all entry fees'],
    ['1st Rank: ₹291'],
    ['1st Rank: ₹292'],
  ],
  [
    'a league that pays half to one winner',
    takesAll({ breakup: [{ from: 1, to: 1, percentage: 50 }] }),
    ['1st Rank: 50% of all entry fees'],
    ['1st Rank: ₹171'],
    ['1st Rank: ₹172'],
  ],
  [
    'a growing league without a breakup',
    pyramid({}, growing),
    ['1st Rank: 85% of all entry fees'],
    ['1st Rank: ₹850'],
  ],
  ['a league with a fixed prize and no breakup', pyramid({}), ['1st Rank'], ['1st Rank']],
  ['a league with an empty breakup', pyramid({ breakup: [] }), [], []],
])(
  'the prize table of %s lists the right prizes',
  (_, league, before, after, onCodeCard = after) => {
    expect(lines(league, 'upcoming')).toEqual(before);
    expect(lines(league, 'ongoing')).toEqual(after);
    expect(lines(league, 'ongoing', true)).toEqual(onCodeCard);
  },
);

test('an all-star league lists money, XP and coupons as prizes', () => {
  const breakup = [
    { from: 1, to: 1, type: 'amount' as const, payout: 500 },
    { from: 2, to: 5, type: 'xp' as const, xp: 40 },
    { from: 6, to: 6, type: 'coupon' as const },
  ];
  expect(lines(pyramid({ breakup }, { league_type: 'all_star' }), 'upcoming')).toEqual([
    '1st Rank: rupee500',
    '2 - 5 Rank: xp40',
    '6rd Rank: Coupon',
  ]);
});

test.each<[League, number, number]>([
  [pyramid({}), 1000, 1000],
  [pyramid({}, growing), 892, 1000],
  [pyramid({ revival_league: true, winning_amount_percent: 5.5 }, growing), 275, 275],
])('the prize pool of %j is %d before and %d after the start', (league, before, after) => {
  expect(calculatePrizePool(league, 'upcoming')).toBe(before);
  expect(calculatePrizePool(league, 'ongoing')).toBe(after);
});

test.each([
  [pyramid({}), 'table'],
  [pyramid({ revival_league: true }), 'rules'],
  [takesAll({}, { winning_amount: 0 }), undefined],
  [takesAll({}), 'table'],
  [{ league_type: 'head_to_head' }, 'battle'],
  [{ league_type: 'hit_a_four' }, 'rules'],
  [{ league_type: 'blogger_contest' }, undefined],
])('the prize section of %j is: %s', (league, expected) => {
  expect(getPrizeSection(league)).toBe(expected);
});

test('the notes below the table depend on the kind of league', () => {
  const ends = (league: League, onCodeCard?: boolean) =>
    getPrizeNotes(league, onCodeCard)
      .slice(1)
      .map(({ text, isWarning }) => (isWarning ? `! ${text.trim()}` : text));
  const free = { entry_fee: 0 };
  expect(ends(pyramid(adjustable))).toEqual([expect.stringContaining('A = Adjustable')]);
  expect(ends(takesAll({ minimum_entries: 5 }, growing))).toEqual([
    '! If entries are lesser than 5 the league will become winner takes all.',
  ]);
  expect(ends(pyramid({}, free))).toEqual(['Winnings will be credited as bonus for free leagues.']);
  expect(ends(pyramid({ new_user_league: true }, free))).toEqual([]);
  expect(ends(pyramid({ new_user_league: true }, free), true)).toEqual([
    'Winnings will be credited as bonus for Free leagues.',
  ]);
});

test('leagues without a prize table explain their rules', () => {
  expect(getBattleText({ max_limit: 2 })).toMatch(/^Play against each other\. \(This league will/);
  expect(getBattleText({ max_limit: 4 })).toMatch(/^4 squads compete against each other\. \(This/);
  const changes = { winnings_adjustable: true };
  expect(getBattleText({ max_limit: 3, winning_amount_splitup: changes })).toMatch(
    /^A = Adjustable/,
  );

  expect(getMultiplierRules({ league_type: 'hit_a_six' })).toEqual([
    '• Top 13% will be Winners and total winnings amount will be split equally',
    '• This league need minimum 8 entries for the league to run',
    '• Eg: 100 people have joined and among them 13 people are eligible for winnings and if there is tie for 13th position between 2 contestants then total winning amount will be split among top 14 contestants.',
  ]);
  expect(getMultiplierRules(pyramid({ revival_league: true }))[1]).toContain('minimum 10 entries');
});
