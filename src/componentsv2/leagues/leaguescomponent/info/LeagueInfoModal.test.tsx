import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../../../test/openScreen';
import { actions } from '../../../../api';
import * as t from '../../../../core/actionTypes';
import type { League, WinnersBreakupRow } from '../../../../core/records/league';
import { store } from '../../../../core/store';
import { NavigationService } from '../../../../shell/NavigationService';

jest.mock('../../MatchScene', () => ({ MatchScene: () => null }));

const { showLeagueInfoModal } = actions;
const showErrorMessage = jest.fn();
const mySquadsByMatchId = jest.fn();

const battle: League = { id: 5, match_id: 7, league_type: 'head_to_head', max_limit: 2 };

/**
 * Opens a match in which the user has this number of squads. Without a number, they are not loaded.
 */
const openMatch = (squads?: number) =>
  openScreen('Leagues', {
    params: { matchId: 7, sport_id: 1 },
    store: {
      leaguesReducer: {
        matchData: { 7: { id: 7, matchStatus: 'upcoming' } },
        squadsByMatchId:
          squads === undefined ? {} : { 7: { squads: Array.from({ length: squads }, () => ({})) } },
      },
    },
    actions: { showLeagueInfoModal, showErrorMessage, mySquadsByMatchId },
  });
const openSheet = (league: League, from?: string) =>
  act(async () => showLeagueInfoModal(league, 'leagues', true, from));
const joinNow = () => act(async () => fireEvent.press(screen.getByText('Join Now')));
const isOpen = () => store.getState().leaguesReducer.leagueInfoModal.show;
/** A closed sheet keeps its content while it slides away. */
const isSheetVisible = () => screen.queryByText('Head to Head') !== null;

beforeEach(() => jest.clearAllMocks());

test.each<[string, League, string | undefined, number, object]>([
  [
    'an unused squad',
    {},
    undefined,
    1,
    { name: 'JoinLeague', params: { league_id: 5, match_id: 7 } },
  ],
  [
    'all squads in the league',
    { total_joined_squads: 2, winning_amount_splitup: { multipleEntryAllowed: true } },
    undefined,
    2,
    { name: 'PickSquad', params: { matchId: 7, sportId: 1, leagueCode: 5 } },
  ],
  [
    'an invitation and no unused squad',
    { joined_squads: 1 },
    'inviteLeague',
    1,
    { name: 'PickSquad' },
  ],
])(
  'with %s, "Join Now" closes the sheet and opens the next screen',
  async (_, more, from, squads, expected) => {
    await openMatch(squads);
    await openSheet({ ...battle, ...more }, from);
    await joinNow();
    expect(isOpen()).toBe(false);
    expect(currentRoute()).toMatchObject(expected);
  },
);

test('at the squad limit, "Join Now" shows a message and the sheet stays open', async () => {
  await openMatch(2);
  await openSheet({ ...battle, total_joined_squads: 1 });
  await joinNow();
  expect(showErrorMessage).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'Maximum Squad Limit Reached' }),
  );
  expect(isOpen()).toBe(true);
});

test('"Join Now" disappears from the open sheet when the match starts', async () => {
  await openMatch(1);
  await openSheet(battle);
  screen.getByText('Join Now');
  const matchData = { id: 7, match_status: 'ongoing' } as const;
  act(() => void store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData }));
  expect(screen.queryByText('Join Now')).toBeNull();
  screen.getByText('Close');
});

test('"Join Now" has no effect if the sheet is closed before the squads are loaded', async () => {
  let resolveSquads = () => {};
  mySquadsByMatchId.mockImplementation(
    () => new Promise<void>((resolve) => (resolveSquads = resolve)),
  );
  await openMatch();
  const response = () =>
    act(async () => {
      store.dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, matchId: 7, squadsData: [{ id: 1 }] });
      resolveSquads();
    });

  await openSheet(battle);
  await joinNow();
  fireEvent.press(screen.getByText('Close'));
  await response();
  expect(currentRoute().name).toBe('Leagues');
});

test('the sheet is open again after "back", but not a sheet of another screen', async () => {
  await openMatch(1);
  await openSheet(battle);
  act(() => NavigationService.navigate('Wallet'));
  expect(isOpen()).toBe(false);
  await openSheet({ ...battle, max_limit: 3 });
  await act(async () => NavigationService.goBack());
  screen.getByText('Head to Head');

  fireEvent.press(screen.getByText('Close'));
  act(() => NavigationService.navigate('Wallet'));
  await openSheet(battle);
  await act(async () => NavigationService.goBack());
  // The closed sheet may still be sliding away.
  await waitFor(() => expect(isSheetVisible()).toBe(false));
});

test('a table with thousands of prizes renders only rows near the visible ones', async () => {
  await openMatch(1);
  const breakup: WinnersBreakupRow[] = Array.from({ length: 5000 }, (_, index) => ({
    from: index + 1,
    to: index + 1,
    payout: 100,
  }));
  await openSheet({ ...battle, league_type: 'pyramid', winning_amount_splitup: { breakup } });
  expect(screen.getAllByText(/ Rank$/).length).toBeLessThan(100);
  const scroll = (y: number) =>
    fireEvent.scroll(screen.getByText('Winners BreakUp'), {
      nativeEvent: {
        contentOffset: { x: 0, y },
        contentSize: { width: 360, height: 200_500 },
        layoutMeasurement: { width: 360, height: 500 },
      },
    });
  scroll(200_000);
  screen.getByText('5000th Rank');
  expect(screen.getAllByText(/ Rank$/).length).toBeLessThan(150);
});
