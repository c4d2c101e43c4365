import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { actions } from '../../../../api';
import * as t from '../../../../core/actionTypes';
import * as analytics from '../../../../core/analytics';
import type { ContestBanner as Banner } from '../../../../core/records/social';
import type { Squad } from '../../../../core/records/squad';
import { store } from '../../../../core/store';
import { NavigationService, type RootNavigator } from '../../../../shell/NavigationService';
import { ContestBanner } from './ContestBanner';
import { CreateOrJoinFooter } from './CreateOrJoinFooter';
import { LeagueCategoryHeader } from './LeagueCategoryHeader';

const events = jest.spyOn(analytics, 'callAllEvents').mockReturnValue();
const navigate = jest.fn();

beforeEach(() => {
  jest.clearAllMocks();
  const navigator: RootNavigator = { navigate, navigateByName() {}, goBack() {}, dispatch() {} };
  NavigationService.setTopLevelNavigator(navigator);
});

test('taps on some headers are logged', () => {
  const header = (title: string) => (
    <LeagueCategoryHeader source={0} title={title} userId={5} matchId={7} />
  );
  render(header('Head 2 Head'));
  fireEvent.press(screen.getByRole('header'));
  screen.rerender(header('Special leagues'));
  fireEvent.press(screen.getByRole('header'));
  expect(events.mock.calls).toEqual([['Head_2_Head_pressed', 5, { match_id: 7 }]]);
});

test('creating a league requires a squad, and in some lists age and state', () => {
  const showPickSquadModal = jest.fn();
  const createFooter = (requiresProfile?: boolean) => (
    <CreateOrJoinFooter
      navigation={{ navigate }}
      actions={actions}
      matchId={7}
      matchStatus="upcoming"
      {...{ requiresProfile, showPickSquadModal }}
    />
  );
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

  const setSquads = (squadsData: Squad[]) =>
    store.dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, matchId: 7, squadsData });

  setSquads([]);
  render(createFooter());
  press('Create a league');
  expect(showPickSquadModal).toHaveBeenCalledWith();
  expect(navigate).not.toHaveBeenCalled();

  setSquads([{}, {}]);
  screen.rerender(createFooter());
  press('Create a league');
  press('Join by code');
  screen.rerender(createFooter(true));
  press('Join by code');
  expect(navigate.mock.calls).toEqual([
    ['PrivateLeagueName', { matchId: 7 }],
    ['JoinLeagueByCode', { matchId: 7, matchStatus: 'upcoming' }],
    ['QuickCheck'],
  ]);
});

test.each<[Banner, unknown[][]]>([
  [{ type: 'custom', navigation_url: 'StaticWebView' }, [['StaticWebView', expect.anything()]]],
  [{ type: 'custom', navigation_url: 'Wallet' }, []],
  [{ type: 'deposit_bonus' }, [['AddMoney', expect.anything()]]],
  [{ type: 'perq', navigation_url: 'x' }, [['ShareEarnPerqs', undefined]]],
  [{ type: 'perq' }, []],
])('a tap on the banner %j navigates to %j', (banner, expected) => {
  store.dispatch({ type: t.CONTEST_BANNER_DATA, data: { title: 'Lucky card', ...banner } });
  render(<ContestBanner fromLeague />, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  fireEvent.press(screen.getByRole('button', { name: 'Lucky card' }));
  expect(navigate.mock.calls).toEqual(expected);
  expect(events).toHaveBeenCalledWith('leaguepage_contest_banner', undefined);
});

test('a banner without content shows nothing', () => {
  store.dispatch({ type: t.CONTEST_BANNER_DATA, data: {} });
  render(<ContestBanner fromLeague />, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  expect(screen.toJSON()).toBeNull();
});
