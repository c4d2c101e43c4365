import { getReopenParams, isOtherDestination } from './reopening';

const invited = {
  matchId: 7,
  sport_id: 1,
  t1Name: 'AAA',
  matchStatus: 'completed',
  fromComponent: 'chat',
  league_id: 5,
} as const;

test('another tab is another destination, the same match is not', () => {
  expect(isOtherDestination(invited, { ...invited, matchId: '7', fromChat: true })).toBe(false);
  expect(isOtherDestination(invited, { ...invited, activeTab: 'lobby' })).toBe(true);
});

test('an invitation to one match is dropped for the next match', () => {
  const next = { ...invited, matchId: 8 };
  expect(isOtherDestination(invited, next)).toBe(true);
  expect(getReopenParams(invited, next)).toEqual({
    matchId: 8,
    sport_id: 1,
    fromComponent: 'chat',
  });
  expect(getReopenParams(invited, { ...invited, league_id: 6 })).toMatchObject({ league_id: 6 });
});

test('a second tap on the same invitation opens its league again', () => {
  const again = { ...invited, invitedAt: 2 };
  expect(isOtherDestination(invited, again)).toBe(true);
  expect(getReopenParams(invited, again)).toMatchObject({ league_id: 5 });
});
