import type { Navigation } from '../../shell/NavigationService';
import { offerWindow, openOffer } from './leagueOffer';

const now = new Date('2026-03-01T12:00:00Z').getTime();
const at = (seconds: number) => new Date(now + seconds * 1000).toISOString();

beforeEach(() => jest.useFakeTimers({ now }));

test.each([
  ['with a quarter of its time left', at(-450), at(150), true, 25],
  ['that has just opened', at(-0.5), at(599.5), true, 99.9],
  ['that opens later', at(60), at(120), true, 100],
  ['that is over', at(-600), at(-1), false, 0],
  ['without an opening time', undefined, at(150), true, 60],
  ['without a start time', at(-450), undefined, false, 60],
  ['with invalid times', 'soon', 'later', false, 60],
])(
  'returns the remaining time of an offer %s',
  (_, code_enabled_time, match_start_time, isOpen, percentage) => {
    const found = offerWindow({ code_enabled_time, match_start_time }, now);
    expect(found.isOpen).toBe(isOpen);
    expect(found.percentage).toBeCloseTo(percentage, 1);
  },
);

const LONG_ID = '7845123698745000012';
const offer = { match_id: '7', league_id: '71', sport_id: '2' };
const link = {
  matchId: 7,
  sport_id: 2,
  fromComponent: 'chat',
  toast: true,
  league_id: 71,
  invitedAt: expect.any(Number) as number,
  activeTab: 'leagues',
};

test.each([
  ['no match', undefined, true, offer, [['navigate', 'Leagues', link]]],
  ['another match', '8', true, offer, [['back'], ['navigate', 'Leagues', link]]],
  ['the same match', '7', true, offer, [['switch', 'leagues', '71']]],
  ['the same match, but not its leagues', 7, false, offer, [['navigate', 'Leagues', link]]],
  [
    'no match, for an offer with long ids',
    undefined,
    true,
    { ...offer, match_id: LONG_ID, league_id: LONG_ID },
    [['navigate', 'Leagues', { ...link, matchId: LONG_ID, league_id: LONG_ID }]],
  ],
  [
    'no match, for an offer without a sport',
    undefined,
    true,
    { ...offer, sport_id: undefined },
    [['navigate', 'Leagues', { ...link, sport_id: 1 }]],
  ],
])(
  'accepting an offer on a screen of %s opens its league',
  (_, matchId, canSwitch, taken, expected) => {
    const steps: unknown[][] = [];
    const navigation: Partial<Navigation<object>> = {
      getParam: <T>() => matchId as T,
      goBack: () => steps.push(['back']),
      navigate: (...args) => steps.push(['navigate', ...args]),
    };
    const switchTab = (...args: unknown[]) => steps.push(['switch', ...args]);
    openOffer(taken, navigation as Navigation<object>, canSwitch ? switchTab : undefined);
    expect(steps).toEqual(expected);
  },
);
