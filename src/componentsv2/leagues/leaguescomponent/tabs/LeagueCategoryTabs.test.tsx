import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../../../test/openScreen';
import { network } from '../../../../../test/platform/network';
import { actions, type Actions } from '../../../../api';
import * as t from '../../../../core/actionTypes';
import * as analytics from '../../../../core/analytics';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import { store } from '../../../../core/store';
import type { UserState } from '../../../../core/store/userReducer';
import { storage } from '../../../../platform/storage';
import * as labels from '../card/leagueLabels';

jest.mock('../lobby/useUnreadChats', () => ({ useUnreadChats: () => ({}) }));
jest.mock('../../../../api/hostedFiles/versionFile');
const events = jest.spyOn(analytics, 'callAllEvents').mockReturnValue();
const leaguesByMatchId = jest.fn(async () => true);
const showErrorMessage = jest.fn();

const leagueTypes = ['pyramid', 'h2h', 'head_to_head', 'multiplier', 'rival_leagues'];

const league = (id: number, league_type: string, more: League = {}): League => ({
  id,
  match_id: 7,
  league_type,
  entry_fee: 50,
  winning_amount: 1000 - id,
  max_limit: 100,
  total_count: 9,
  winning_amount_splitup: {},
  ...more,
});

interface OpenOptions {
  leagues?: League[];
  rivals?: League[];
  squads?: number;
  codes?: PromoCodeEntry[];
  user?: Partial<UserState>;
  replies?: Partial<Actions>;
}

const load = (
  leagues: League[],
  leagueType?: string,
  private_leagues?: League[],
  league_types = leagueTypes,
) =>
  act(async () => {
    const leaguesData = { leagues, league_types, match: { id: 7 }, private_leagues };
    store.dispatch({ type: t.LEAGUES_BY_MATCH_ID, matchId: 7, leagueType, leaguesData });
  });

async function open({
  leagues = [],
  rivals,
  squads,
  codes = [],
  user,
  replies: actionMocks,
}: OpenOptions = {}) {
  await openScreen('Leagues', {
    params: { matchId: 7, sport_id: 1, matchStatus: 'upcoming', activeTab: 'leagues' },
    user: { id: 5, dob: '1990-01-01', state: 'KA' },
    store: {
      leaguesReducer: {
        promocodeForLeague: codes,
        squadsByMatchId:
          squads === undefined ? {} : { 7: { squads: Array.from({ length: squads }, () => ({})) } },
      },
      userReducer: user,
    },
    actions: {
      leaguesByMatchId,
      showErrorMessage,
      setLikeDislike: actions.setLikeDislike,
      ...actionMocks,
    },
  });
  await load(leagues, undefined, rivals);
}

const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
const selectTab = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole('tab', { name })));

beforeEach(async () => {
  jest.clearAllMocks();
  await storage.remove(['leagueOffers']);
});

test('opening a tab loads its leagues again', async () => {
  await open({ leagues: [league(1, 'pyramid')] });
  screen.getByText('Super League');
  leaguesByMatchId.mockClear();
  await selectTab('Battles');
  expect(leaguesByMatchId.mock.calls).toEqual([[7, 'battles']]);
  expect(events).toHaveBeenCalledWith('ckt_battles', 5);
  // Only the selected tab and its neighbours stay mounted.
  expect(screen.queryByText('Super League')).toBeNull();
});

test('returning to the leagues keeps the selected tab and reloads all leagues', async () => {
  await open({ leagues: [league(1, 'pyramid')] });
  await selectTab('Battles');
  await press('Offers');
  screen.getByLabelText('Your offers in this match');
  await selectTab('My Squads');
  expect(screen.queryByLabelText('Your offers in this match')).toBeNull();
  leaguesByMatchId.mockClear();
  await selectTab('Join');
  expect(screen.getByRole('tab', { name: 'Battles' })).toBeSelected();
  expect(leaguesByMatchId.mock.calls).toEqual([[7]]);
});

test('the selected tab stays selected when other tabs disappear', async () => {
  const leagues = [league(1, 'pyramid'), league(2, 'head_to_head', { max_limit: 2 })];
  await open({ leagues });
  await selectTab('Battles');
  await load(leagues, undefined, undefined, ['pyramid', 'head_to_head', 'rival_leagues']);
  expect(screen.getByRole('tab', { name: 'Battles' })).toBeSelected();
  await load(leagues, undefined, undefined, ['pyramid', 'h2h']);
  expect(screen.getByRole('tab', { name: 'Superstars' })).toBeSelected();
});

test('missing leagues are loaded when the connection returns', async () => {
  await open();
  leaguesByMatchId.mockClear();
  await act(async () => network.report(false));
  expect(leaguesByMatchId).not.toHaveBeenCalled();
  await act(async () => network.report(true));
  expect(leaguesByMatchId.mock.calls).toEqual([[7]]);
});

test('a refresh re-renders only the cards whose leagues have changed', async () => {
  const leagues = Array.from({ length: 8 }, (_, index) => league(index, 'pyramid'));
  await open({ leagues });
  const getPrizeLabel = jest.spyOn(labels, 'getPrizeLabel');
  await load(
    leagues.map((one, index) => (index < 3 ? { ...one, total_count: 10 } : one)),
    'pyramid',
  );
  expect(getPrizeLabel.mock.calls.map(([{ id }]) => id)).toEqual([0, 1, 2]);
});

test('during the tour for new users, other tabs stay closed', async () => {
  await open({ leagues: [league(1, 'pyramid')], user: { tooltipCoachMarkStatus: true } });
  await selectTab('H2H');
  expect(showErrorMessage).toHaveBeenCalledTimes(1);
  screen.getByText('Super League');
  expect(screen.queryByText('Create\na league')).toBeNull();
});

test.each([
  [undefined, null],
  [0, 'pick squad'],
  [2, 'pick squad 3'],
  [20, null],
])('with %s squads, the label of the button is %s', async (squads, label) => {
  await open({ leagues: [league(1, 'pyramid')], squads });
  expect(screen.queryByText(/^pick squad/)?.props.children ?? null).toBe(label);
});

test('a tile shows the price with a promo code, and its button joins the league', async () => {
  const headToHead = { max_limit: 2, total_count: 1 };
  const rule = { type: 'league_type_entry_fee', league_type: 'head_to_head', nThSquad: [1] };
  const code = (entry_fee: number, data: PromoCodeEntry['data']) => ({
    is_applied: true,
    data: { ...rule, entry_fee, ...data },
  });
  await open({
    squads: 1,
    leagues: [5, 50, 70].map((entry_fee, id) =>
      league(id, 'head_to_head', { ...headToHead, entry_fee, winning_amount: 1234 + id }),
    ),
    codes: [
      code(5, { discount_type: 'discount', discount: 10 }),
      code(50, { discount_type: 'discount', discount: 10 }),
      code(70, { discount_type: 'free' }),
    ],
  });
  await selectTab('H2H');
  const texts = ['Win ₹1,234', '₹5', '₹50', '₹45', '₹70', 'Free'];
  for (const text of texts) screen.getByText(text);
  await act(async () => fireEvent.press(screen.getByText('₹5')));
  expect(currentRoute()).toMatchObject({
    name: 'JoinLeague',
    params: { league_id: 0, match_id: 7 },
  });
});

test('battles are listed in sections that can be collapsed', async () => {
  const battle = (id: number, max_limit: number, more?: League) =>
    league(id, 'head_to_head', { max_limit, ...more });
  const growing = { winning_amount: 'unlimited' };
  await open({ leagues: [battle(1, 3), battle(2, 3, growing), battle(3, 5)] });
  await selectTab('Battles');
  screen.getByText('Win Big');
  expect(screen.getAllByText(/Battle$/)).toHaveLength(1);
  expect(screen.getAllByText('9/3 Filled')).toHaveLength(2);
  await press('3 Way Battle');
  expect(screen.queryByText('9/3 Filled')).toBeNull();
  await load([battle(1, 3)], 'battles');
  expect(screen.queryByText('9/3 Filled')).toBeNull();
  await press('3 Way Battle');
  screen.getByText('9/3 Filled');
});

test('multiplier leagues pay a multiple of the fee, and the highest is first', async () => {
  const four = (id: number, entry_fee: number, more?: League) =>
    league(id, 'hit_a_four', { entry_fee, ...more });
  await open({
    leagues: [
      four(1, 10, { winning_amount_splitup: { multipleEntries: 3, squadsWithBonus: 1 } }),
      four(2, 50, { total_count: 7, winning_amount_splitup: { multipleEntryAllowed: true } }),
      four(3, 25, { winning_amount_splitup: { multipleEntries: 1 } }),
    ],
  });
  await selectTab('Multiplier');
  const shown = screen.getAllByText(/^Win ₹|^\d?[CMB]$/).map(({ props }) => props.children);
  expect(shown).toEqual(['Win ₹200', 'M', 'Win ₹100', 'C', 'Win ₹40', 'C', '3M', '1B']);
});

test('a tap on a rival league opens its details, a tap on its fee joins it', async () => {
  const showLeagueInfoModal = jest.fn();
  const made = { max_limit: 10, userData: { team_name: 'Kings' } };
  await open({
    squads: 1,
    rivals: [league(4, 'winner_takes_all', made)],
    replies: { showLeagueInfoModal },
  });
  await selectTab('Rival');
  screen.getByText('Kings');
  await act(async () => fireEvent.press(screen.getByText('Win ₹996')));
  expect(showLeagueInfoModal).toHaveBeenLastCalledWith(
    expect.objectContaining({ id: 4 }),
    'leagues',
    true,
  );
  await act(async () => fireEvent.press(screen.getByText('₹50')));
  expect(currentRoute()).toMatchObject({ name: 'JoinLeague', params: { league_id: 4 } });
});

test.each([
  ['₹50', 'JoinLeague'],
  ['Create\na league', 'PrivateLeagueName'],
])('a tap on %j waits until the squads are loaded', async (pressed, screenName) => {
  await open({
    rivals: [league(4, 'winner_takes_all', { max_limit: 10 })],
    replies: { mySquadsByMatchId: () => new Promise(() => {}) },
  });
  await selectTab('Rival');
  await act(async () => fireEvent.press(screen.getAllByText(pressed).at(-1)!));
  expect(currentRoute().name).toBe('Leagues');
  await act(async () => {
    store.dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, matchId: 7, squadsData: [{ id: 1 }] });
  });
  expect(currentRoute().name).toBe(screenName);
});
