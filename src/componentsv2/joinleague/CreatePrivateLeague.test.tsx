import { act, cleanupAsync, fireEvent, screen } from '@testing-library/react-native';

import { mockMoneyActionCreator } from '../../../test/mockMoneyActionCreator';
import { currentRoute, openScreen } from '../../../test/openScreen';
import type { Actions } from '../../api';
import { creatingLeague } from '../../api/payments/moneyOperations';
import { AWAIT_JOINED_LEAGUE, MATCH_DATA_BY_MATCH_ID } from '../../core/actionTypes';
import type { JoinedLeague } from '../../core/records/league';
import type { MatchStatus } from '../../core/records/match';
import { store } from '../../core/store';
import type { Routes } from '../../shell/navigation/params';
import { NavigationService } from '../../shell/NavigationService';
import { eventHandlers } from '../../ui/hooks/useAfterRender';

const breakups = {
  1: { minimum_entries: 4, breakup: [{ from: 1, to: 2, percentage: 40 }] },
  2: { minimum_entries: 6, breakup: [] },
  3: { minimum_entries: 10, breakup: [{ from: 1, to: 1, percentage: 35 }] },
};

/** Each request stays open until `succeed` is called. */
let requests: { body: unknown; succeed: () => void }[];
const showErrorMessage = jest.fn();
const createLeague = mockMoneyActionCreator<Parameters<Actions['createLeague']>>(
  (_sport, body, navigation) =>
    new Promise<void>((resolve) => {
      const succeed = () => {
        navigation.navigate('LeagueInvite', { fromPrivateLeague: true });
        resolve();
      };
      requests.push({ body, succeed });
    }),
  (_sport, { match_id }) => creatingLeague(match_id),
);

const clock = jest.spyOn(performance, 'now');
afterAll(() => clock.mockRestore());

/** Opens the form and waits, since taps right after opening are ignored. */
const openForm = async (
  params?: Partial<Routes['CreatePrivateLeague']>,
  wallet = 5000,
  joined: JoinedLeague[] = [],
) => {
  requests = [];
  showErrorMessage.mockClear();
  clock.mockReturnValue(0);
  await openScreen('CreatePrivateLeague', {
    params: { matchId: 7, leagueName: 'Office', selectedSquad: 3, ...params },
    store: {
      leaguesReducer: {
        matchData: { 7: { matchStatus: 'upcoming', sportId: 1 } },
        joinedLeaguesByMatchId: { 7: joined },
        getPrivateLeagueBreakup: breakups,
      },
      userReducer: { walletBalance: { withdrawal_amount: wallet, unutilized_amount: 0 } },
    },
    actions: { createLeague, showErrorMessage },
  });
  clock.mockReturnValue(5000);
};

const type = (label: RegExp, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('the request contains the selected prize split', async () => {
  await openForm();
  screen.getByText('Entry fee cannot be empty');
  type(/Entry Fee/, '1899');
  fireEvent.press(screen.getByRole('switch'));
  screen.getByText('If entries are lesser than 10', { exact: false });
  fireEvent.press(screen.getByText('Less'));
  screen.getByText('Rank 1-2');
  press('CREATE');
  expect(requests.at(-1)?.body).toMatchObject({ is_multipleWinners: true, breakup_id: '1' });
});

test('a fee that is too high for several winners switches back to one', async () => {
  await openForm();
  type(/Entry Fee/, '1899');
  fireEvent.press(screen.getByRole('switch'));
  type(/Entry Fee/, '1900');
  type(/Entry Fee/, '100');
  screen.getByText('Maximum Entries :');
  press('CREATE');
  expect(requests.at(-1)?.body).not.toHaveProperty('is_multipleWinners');
});

test('a second tap creates no second league, and a late response opens no screen', async () => {
  await openForm();
  type(/Entry Fee/, '100');
  press('CREATE');
  clock.mockReturnValue(10_000);
  press('CREATE');
  expect(requests).toHaveLength(1);
  act(() => NavigationService.navigate('Wallet'));
  await act(async () => requests[0]?.succeed());
  expect(currentRoute().name).toBe('Wallet');
});

test('a reopened form waits for the league that is being created', async () => {
  await openForm();
  type(/Entry Fee/, '100');
  press('CREATE');
  const [first] = requests;
  await cleanupAsync();
  await openForm();
  type(/Entry Fee/, '100');
  press('CREATE');
  expect(requests).toEqual([]);
  await act(async () => first?.succeed());
  expect(currentRoute().name).toBe('LeagueInvite');
});

test('with too little money, the button opens a deposit of the missing amount', async () => {
  await openForm({}, 70);
  type(/Entry Fee/, '100');
  await act(async () => press('ADD RS. 30'));
  expect(currentRoute()).toEqual({
    name: 'AddMoney',
    params: { deposit_amount: 30, matchId: 7 },
  });
  expect(requests).toEqual([]);
});

test('a limited league shows its prizes in rupees', async () => {
  await openForm({ selectedLeague: 'Limited' });
  type(/Entry Fee/, '3');
  fireEvent(screen.getByLabelText(/Entry Fee/), 'blur');
  expect(showErrorMessage).toHaveBeenCalledWith({
    title: 'Increase your Winning Amount',
    description: 'Entry Fee cannot be less than Rs 5',
    isSuccess: false,
  });
  type(/Entry Fee/, '100');
  type(/No. of teams/, '10');
  screen.getByText('₹ 850');
  fireEvent.press(screen.getByText('No'));
  fireEvent.press(screen.getByRole('switch'));
  screen.getByText('₹350');
  press('CREATE');
  expect(requests[0]?.body).toMatchObject({
    max_limit: 10,
    winning_amount: 850,
    multiple_squad_allowed: false,
  });
});

test('a fee whose last digits arrive together with the next tap brings no warning', async () => {
  await openForm({ selectedLeague: 'Limited' });
  type(/Entry Fee/, '1');
  await act(async () => {
    eventHandlers.onChangeCapture();
    type(/Entry Fee/, '100');
    fireEvent(screen.getByLabelText(/Entry Fee/), 'blur');
  });
  expect(showErrorMessage).not.toHaveBeenCalled();
});

const setMatchStatus = (match_status: MatchStatus) => {
  const matchData = { ...store.getState().leaguesReducer.matchData[7], match_status };
  return act(
    async () => void store.dispatch({ type: MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData }),
  );
};

test.each([
  ['ongoing', 'Match went LIVE'],
  ['cancelled', 'Match got cancelled'],
] as const)('the button opens no deposit if the match is %s', async (match_status, title) => {
  await openForm({}, 0);
  type(/Entry Fee/, '100');
  await setMatchStatus(match_status);
  screen.getByText(title);
  await act(async () => press('ADD RS. 100'));
  expect(currentRoute().name).toBe('CreatePrivateLeague');
});

test.each([
  ['in one of them', [{ id: 5, entry_fee: 50 }], false],
  ['whose latest join is not listed yet', [], true],
])(
  'when the match starts, the joined leagues open for a user %s',
  async (_, leagues, isAwaited) => {
    await openForm({}, 0, leagues);
    store.dispatch({ type: AWAIT_JOINED_LEAGUE, matchId: 7, isAwaited });
    type(/Entry Fee/, '100');
    await setMatchStatus('ongoing');
    expect(currentRoute()).toEqual({
      name: 'Leagues',
      params: { matchId: 7, activeTab: 'joined' },
    });
  },
);

test('a user with joined leagues is promised a refund if the match is cancelled', async () => {
  await openForm({}, 0, [{ id: 5, entry_fee: 50 }]);
  await setMatchStatus('cancelled');
  screen.getByText('Your entry fees will be refunded to your wallet.');
});
