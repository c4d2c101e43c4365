import { getAllowedTab, getInitialTab, getMatchTabs, getTabEvent } from './leaguesTabs';

test('the tabs depend on the status of the match', () => {
  expect(getMatchTabs(undefined, true)).toEqual([]);
  expect(getMatchTabs('upcoming', false)).toHaveLength(5);
  expect(getMatchTabs('ongoing', true)).toContain('lobby');
  expect(getMatchTabs('ongoing', false)).not.toContain('lobby');
  expect(getMatchTabs('cancelled', true)).toEqual(['fullscore', 'joined', 'mysquads']);
});

test.each([
  [{}, 'leagues'],
  [{ activeTab: 'lobby' }, 'lobby'],
  [{ activeTab: 'leagues', invitedByMe: true }, 'joined'],
  [{ coachMarkPhase: 2 }, 'mysquads'],
  [{ coachMarkPhase: 2, fromChat: true }, 'leagues'],
  [{ coachMarkPhase: 2, invitedByMe: true }, 'joined'],
])('the params %j open the tab %s', (params, tab) => {
  expect(getInitialTab(params)).toBe(tab);
});

test.each([
  ['leagues', 'upcoming', false, 'leagues'],
  ['leagues', 'ongoing', false, 'joined'],
  ['academy', 'completed', false, 'joined'],
  ['mysquads', 'ongoing', true, 'mysquads'],
  ['leagues', 'upcoming', true, 'academy'],
  ['leagues', undefined, true, 'leagues'],
  ['bossleague', 'upcoming', false, 'bossleague'],
] as const)(
  'the tab %s of an %s match (pending code: %s) becomes %s',
  (tab, status, isCodeWaiting, settled) => {
    expect(getAllowedTab(tab, status, isCodeWaiting)).toBe(settled);
  },
);

test.each([
  ['leagues', 'upcoming', 1, 'ckt_leagues'],
  ['joined', 'ongoing', '1', 'ckt_live_jndleg'],
  ['lobby', 'upcoming', 3, 'fb_upcoming_lobby'],
  ['joined', 'cancelled', 1, undefined],
  ['bossleague', 'upcoming', 1, undefined],
] as const)(
  'opening the tab %s of an %s match of sport %s logs %s',
  (tab, status, sport, event) => {
    expect(getTabEvent(tab, status, sport)).toBe(event);
  },
);
