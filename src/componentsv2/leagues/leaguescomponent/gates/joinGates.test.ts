import * as analytics from '../../../../core/analytics';
import type { League } from '../../../../core/records/league';
import { type RootState, store } from '../../../../core/store';
import { onH2HJoinLeagueClick, onJoinLeagueClick, onRivalJoinLeagueClick } from './joinGates';

const events = jest.spyOn(analytics, 'callAllEvents').mockReturnValue();
const effect = jest.fn();

const league: League = {
  id: 5,
  match_id: 7,
  entry_fee: 0,
  league_type: 'head_to_head',
  winning_amount_splitup: {},
};
const input = {
  league,
  matchId: 7,
  userId: 1,
  navigation: { navigate: (...to: unknown[]) => effect(...to) },
  showPickSquadModal: (...league: unknown[]) => effect('squad', ...league),
  actions: {
    showErrorMessage: () => effect('toast'),
    showBonusInfoModal: () => effect('balance'),
    showLeagueInfoModal: () => effect('info'),
    updateAadhaarShakeAnimation: () => effect('shake'),
  },
};

const { userReducer, leaguesReducer, ...otherSlices } = store.getState();
const loaded: RootState = {
  ...otherSlices,
  userReducer,
  leaguesReducer: {
    ...leaguesReducer,
    matchData: { 7: { id: 7 } },
    squadsByMatchId: { 7: { squads: [{ id: 1 }] } },
  },
};
const noSquads: RootState = {
  ...loaded,
  leaguesReducer: { ...loaded.leaguesReducer, squadsByMatchId: { 7: { squads: [] } } },
};
const fromRestrictedState: RootState = {
  ...loaded,
  userReducer: {
    ...userReducer,
    userData: { dob: '1990-01-01', state: 'TL' },
    restrictedStates: { image: '', restricted_states: ['TL'] },
  },
};
const toJoin = ['JoinLeague', { league_id: 5, match_id: 7 }];

beforeEach(() => jest.clearAllMocks());

test.each<[string, RootState, () => unknown, unknown[][], string[]]>([
  ['a card', loaded, () => onJoinLeagueClick(input), [toJoin], []],
  [
    'a card without squads',
    noSquads,
    () => onJoinLeagueClick(input),
    [['squad', 5, undefined]],
    [],
  ],
  [
    'an invitation without squads',
    noSquads,
    () => onJoinLeagueClick({ ...input, from: 'inviteLeague' }),
    [['squad', 5, 'academy']],
    [],
  ],
  [
    'a card before the match is loaded',
    loaded,
    () => onJoinLeagueClick({ ...input, matchId: 8 }),
    [],
    [],
  ],
  ['a tile', loaded, () => onH2HJoinLeagueClick(input), [toJoin], ['entry_fee_join']],
  [
    'a tile without squads',
    noSquads,
    () => onH2HJoinLeagueClick(input),
    [['squad', 5, undefined]],
    [],
  ],
  ["a rival's league", loaded, () => onRivalJoinLeagueClick(input), [['info']], ['league_info']],
  [
    "a rival's league from a restricted state",
    fromRestrictedState,
    () => onRivalJoinLeagueClick({ ...input, league: { ...league, entry_fee: 50 } }),
    [['toast']],
    [],
  ],
  [
    "a disabled card of a rival's league",
    loaded,
    () => onRivalJoinLeagueClick({ ...input, disabled: true }),
    [],
    [],
  ],
])(
  'a tap on %s has the expected effects and analytics events',
  (_, state, tap, effects, analyticsEvents) => {
    jest.spyOn(store, 'getState').mockReturnValue(state);
    tap();
    expect(effect.mock.calls).toEqual(effects);
    expect(events.mock.calls.map(([name]) => name)).toEqual(analyticsEvents);
  },
);
