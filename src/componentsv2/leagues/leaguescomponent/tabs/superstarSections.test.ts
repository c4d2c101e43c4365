import type { League, WinningAmountSplitup } from '../../../../core/records/league';
import { superstarPage } from './superstarSections';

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
const blogger = league(70, { blogger_name: 'Gyaan', blogger_league_description: 'Gully' });

const viewer = { isRestricted: false, isTour: false };
const outline = (...input: Parameters<typeof superstarPage>) =>
  superstarPage(...input).map((part) => (part === 'banner' ? part : part.title));

test.each([
  [[welcome, mega, plain], viewer, ['Welcome League', 'Mega Leagues', 'banner', 'Super League']],
  [[openMega], viewer, ['Mega Leagues', 'banner', 'Infinity Battle']],
  [[revival], viewer, ['Revival League', 'Super League', 'banner']],
  [[elastic, mega], viewer, ['Elastic League', 'banner', 'Mega Leagues', 'banner']],
  [[plain, blogger], viewer, ['Gully', 'Super League', 'banner']],
  [[plain, blogger], { ...viewer, isRestricted: true }, ['Super League', 'Gully', 'banner']],
  [[welcome, mega], { ...viewer, isTour: true }, ['Welcome League', 'Mega Leagues']],
  [[league(100)], viewer, ['banner']],
])('case %#', (leagues, who, parts) => {
  expect(outline(leagues, who)).toEqual(parts);
});

test.each([
  [true, [cheap, plain]],
  [false, [plain, cheap]],
])("restricted in the store's build: %s", (fromStore, leagues) => {
  const [section] = superstarPage([plain, cheap], { ...viewer, isRestricted: true, fromStore });
  expect(section).toMatchObject({ leagues });
});
