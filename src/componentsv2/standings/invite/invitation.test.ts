import type { League } from '../../../core/records/league';
import {
  formatInviteMessage,
  getInvitedIds,
  hasGuests,
  isInvited,
  noGuests,
  toggleAll,
  toggleRival,
} from './invitation';

const [one, two, three] = [1, 2, 3].map((id) => ({ id }));
const rows = [one!, two!];

test('a rival can be deselected after "all", which includes rivals loaded later', () => {
  const all = toggleAll(noGuests, rows);
  expect(all).toMatchObject({ all: true, lobby: true, club: true });
  expect(isInvited(all, three!)).toBe(true);

  const most = toggleRival(all, two!, [...rows, three!]);
  expect(most).toMatchObject({ all: false, lobby: true, club: true });
  expect(getInvitedIds(most, [three!, one!])).toEqual([3, 1]);
  expect(toggleRival(most, two!, [...rows, three!]).all).toBe(true);
  expect(hasGuests(toggleAll(all, rows))).toBe(false);
});

test('rivals selected in one search are still invited after the next', () => {
  const first = toggleRival(noGuests, one!, rows);
  expect(getInvitedIds(toggleRival(first, three!, [three!, two!]), [three!, two!])).toEqual([3, 1]);
});

test.each<[text: string, league: League, matchName: string | undefined, message: string]>([
  [
    '{{league_code}} {{league_code}} {{league_code}}',
    { referral_code: 'A$&B' },
    undefined,
    'A$&B A$&B {{league_code}}',
  ],
  [
    '{{match_name}}{{winning_amount}}',
    { winning_amount: 500 },
    'KNC vs SNS',
    'KNC vs SNS for ₹500',
  ],
  [
    '{{match_name}}{{winning_amount}}',
    { winning_amount: 'unlimited' },
    undefined,
    'Zorvani for Real Cash',
  ],
  ['Win{{winning_amount}}!', {}, undefined, 'Win!'],
])('the template "%s" is filled in', (text, league, matchName, message) => {
  expect(formatInviteMessage(text, league, matchName)).toBe(message);
});
