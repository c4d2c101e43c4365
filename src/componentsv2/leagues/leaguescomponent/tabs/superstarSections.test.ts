import type { League, WinningAmountSplitup } from '../../../../core/records/league';
import { buildSuperstarPage } from './superstarSections';

const league = (
  winning_amount: League['winning_amount'],
  winning_amount_splitup?: WinningAmountSplitup,
  entry_fee?: number,
): League => ({ winning_amount, winning_amount_splitup, entry_fee });

const welcome = league(500, { new_user_league: true });
const elastic = league(800, { is_expandable: true });
const mega = league(9000, { is_mega_league: true });
const openMega = league('unlimited', { is_mega_league: true });
const revival = league(35, { revival_league: true });
const plain = league(100, {}, 50);
const cheap = league(90, {}, 10);
const blogger = league(70, { blogger_name: 'Gyaan' });

const viewer = { isRestricted: false, isTour: false };

test.each([
  [[welcome, mega, plain], viewer, 'welcome mega banner super'],
  [[openMega], viewer, 'mega banner infinity'],
  [[revival], viewer, 'revival super banner'],
  [[elastic, mega], viewer, 'elastic banner mega banner'],
  [[plain, blogger], viewer, 'blogger super banner'],
  [[plain, blogger], { ...viewer, isRestricted: true }, 'super blogger banner'],
  [[welcome, mega], { ...viewer, isTour: true }, 'welcome mega'],
  [[league(100)], viewer, 'banner'],
])('sections and banners are in the right order: case %#', (leagues, who, expected) => {
  const parts = buildSuperstarPage(leagues, who).map((part) =>
    part === 'banner' ? part : part.name,
  );
  expect(parts.join(' ')).toBe(expected);
});

test.each([
  [true, [cheap, plain]],
  [false, [plain, cheap]],
])(
  'cheap leagues are first for restricted users if it is a Play Store build: %s',
  (fromStore, leagues) => {
    const [section] = buildSuperstarPage([plain, cheap], {
      ...viewer,
      isRestricted: true,
      fromStore,
    });
    expect(section).toEqual({ name: 'super', leagues });
  },
);
