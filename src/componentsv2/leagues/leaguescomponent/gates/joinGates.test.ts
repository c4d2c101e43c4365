import * as analytics from '../../../../core/analytics';
import type { League } from '../../../../core/records/league';
import { store } from '../../../../core/store';
import { onH2HJoinLeagueClick, onJoinLeagueClick, onRivalJoinLeagueClick } from './joinGates';

const events = jest.spyOn(analytics, 'callAllEvents').mockReturnValue();
const effect = jest.fn();

const state = store.getState();
const leagueData: League = {
  id: 5,
  match_id: 7,
  entry_fee: 0,
  league_type: 'head_to_head',
  winning_amount_splitup: {},
};
const input = {
  leagueData,
  matchData: { id: 7 },
  userId: 1,
  userReducer: state.userReducer,
  leaguesReducer: { ...state.leaguesReducer, squadsByMatchId: { 7: { squads: [{ id: 1 }] } } },
  navigation: { navigate: (...to: unknown[]) => effect(...to) },
  showPickSquadModal: (...league: unknown[]) => effect('squad', ...league),
  actions: {
    showErrorMessage: () => effect('toast'),
    showBonusInfoModal: () => effect('balance'),
    showLeagueInfoModal: () => effect('info'),
    updateAadhaarShakeAnimation: () => effect('shake'),
  },
};
const noSquads = {
  ...input,
  leaguesReducer: { ...state.leaguesReducer, squadsByMatchId: { 7: { squads: [] } } },
};
const fromRestrictedState = {
  ...input,
  leagueData: { ...leagueData, entry_fee: 50 },
  userReducer: {
    ...state.userReducer,
    userData: { dob: '1990-01-01', state: 'TL' },
    restrictedStates: { image: '', restricted_states: ['TL'] },
  },
};
const toJoin = ['JoinLeague', { league_id: 5, match_id: 7 }];

beforeEach(() => jest.clearAllMocks());

test.each<[string, () => void, unknown[][], string[]]>([
  ['a card', () => onJoinLeagueClick(input), [toJoin], []],
  ['a card without squads', () => onJoinLeagueClick(noSquads), [['squad', 5, null]], []],
  [
    'an invitation without squads',
    () => onJoinLeagueClick({ ...noSquads, from: 'inviteLeague' }),
    [['squad', 5, 'academy']],
    [],
  ],
  [
    'a card before the match is loaded',
    () => onJoinLeagueClick({ ...input, matchData: undefined }),
    [],
    [],
  ],
  ['a tile', () => onH2HJoinLeagueClick(input), [toJoin], ['entry_fee_join']],
  ['a tile without squads', () => onH2HJoinLeagueClick(noSquads), [['squad', 5]], []],
  ["a rival's league", () => onRivalJoinLeagueClick(input), [['info']], ['league_info']],
  [
    "a rival's league from a restricted state",
    () => onRivalJoinLeagueClick(fromRestrictedState),
    [['toast']],
    [],
  ],
  [
    "a disabled card of a rival's league",
    () => onRivalJoinLeagueClick({ ...input, disabled: true }),
    [],
    [],
  ],
])(
  'a tap on %s has the expected effects and analytics events',
  (_, tap, effects, analyticsEvents) => {
    tap();
    expect(effect.mock.calls).toEqual(effects);
    expect(events.mock.calls.map(([name]) => name)).toEqual(analyticsEvents);
  },
);
