import type { League, WinningAmountSplitup } from '../../../../core/records/league';
import { getInfoBadges } from './getInfoBadges';
import { getLeagueNameAndPicture } from './leagueKind';

const league = (
  league_type: string,
  max_limit: League['max_limit'],
  winning_amount_splitup: WinningAmountSplitup = {},
): League => ({ league_type, max_limit, winning_amount_splitup });

test.each<[League, string | undefined, string?]>([
  // First the heading on the info sheet. Then the one on the screen for joining by code, if that
  // differs.
  [league('pyramid', 100), 'super: Super League', 'super: Superstar'],
  [league('pyramid', 100, { is_mega_league: true }), 'mega: Mega League', 'mega: Mega Leagues'],
  [league('pyramid', 'unlimited'), 'infinity: Infinity battle'],
  [league('pyramid', 'unlimited', { is_mega_league: true }), undefined],
  [league('pyramid', 50, { is_expandable: true }), 'elastic: Elastic League', 'super: Superstar'],
  [
    league('hit_a_six', 'unlimited', { is_expandable: true }),
    'elastic: Hit a Six',
    'hit_a_six: Hit a Six',
  ],
  [
    league('pyramid', 60, { new_user_league: true, revival_league: true }),
    'revival: Welcome League',
  ],
  [league('head_to_head', 2), 'duel: Head to Head'],
  [league('head_to_head', '4'), 'fourWay: 4 Way Battle'],
  [league('head_to_head', 5), undefined],
  [league('winner_takes_all', 10), undefined],
])('the heading of %j is %s', (given, expected, onCodeCard = expected) => {
  const heading = (isOnCodeCard: boolean) => {
    const kind = getLeagueNameAndPicture(given, isOnCodeCard);
    return kind && `${kind.picture}: ${kind.name}`;
  };
  expect(heading(false)).toBe(expected);
  expect(heading(true)).toBe(onCodeCard);
});

const listBadges = (given: League) =>
  getInfoBadges(given).map(({ chip, text }) => (chip ? `${chip}: ${text}` : text));

test.each<[string, League, string[]]>([
  ['a league without rules', { league_type: 'pyramid' }, []],
  [
    'an unlimited pyramid with adjustable prizes',
    {
      ...league('pyramid', 'unlimited', {
        winnings_adjustable: true,
        minimum_entries: 5,
        multipleEntryAllowed: true,
      }),
      winning_amount: 'unlimited',
      total_count: 5,
    },
    [
      'C: Confirmed League',
      'M: multiple entry is allowed',
      'A: Adjustable League',
      'Min. squads required to continue : 5',
      'Min. squads required to continue = More than no. of total winners',
    ],
  ],
  [
    'a league with free squads, which imply multiple entries',
    league('pyramid', 100, { multipleEntryAllowed: true, nthFreeSquads: [3, 9, 10] }),
    ['2+1: Get 1 Free entry on joining 2 squads', '8+2: Get 2 Free entry on joining 8 squads'],
  ],
  [
    'a league with limited entries and consecutive free squads',
    league('pyramid', 100, {
      multipleEntries: 11,
      squadsWithBonus: 1,
      nthFreeSquads: [6, 7, 8, 9, 10, 14, 15],
    }),
    [
      '11M: 11 multiple entries are allowed',
      '100% Bonus: Join with 100% Bonus with 1 squad',
      '13+1: Get 1 Free entry on joining 13 squads',
      '14+1: Get 1 Free entry on joining 14 squads',
      '5+5: Get 5 Free entry on joining 5 squads',
    ],
  ],
  [
    'a multiplier league with enough entries',
    { ...league('hit_a_four', 'unlimited'), total_count: 8 },
    ['C: Confirmed League'],
  ],
])('the info sheet explains the badges of %s', (_, given, expected) =>
  expect(listBadges(given)).toEqual(expected),
);
