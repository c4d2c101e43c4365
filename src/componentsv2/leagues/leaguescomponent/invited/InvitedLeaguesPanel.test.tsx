/*
 * Runs the panel against the app's real store, with the navigation, the analytics and the request
 * for invitations replaced. Each test renders it through `createPanel`, changes its props or
 * dispatches to the store, and then reads the recorded `navigate` calls. Fake timers let the delay
 * before a league opens be checked to the millisecond.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { actions as realActions } from '../../../../api';
import * as t from '../../../../core/actionTypes';
import * as analytics from '../../../../core/analytics';
import { store } from '../../../../core/store';
import type { Navigation } from '../../../../shell/NavigationService';
import type { LeaguesParams } from '../../leaguesRoute';
import { InvitedLeaguesPanel } from './InvitedLeaguesPanel';

/**
 * `clearAllMocks` empties the recorded calls between tests but leaves this stub in place.
 */
const events = jest.spyOn(analytics, 'callAllEvents').mockReturnValue();
const navigate = jest.fn();
const showPickSquadModal = jest.fn();
/**
 * The request resolves without putting anything in the store, so the panel stays without
 * invitations and shows its empty text.
 */
const actions = { ...realActions, getInvitedLeagues: async () => true };

const createPanel = (showJoin: boolean, params: Partial<LeaguesParams> = {}) => {
  const navigation: Navigation<LeaguesParams> = {
    navigate,
    push() {},
    leaveFor() {},
    goBack() {},
    pop() {},
    popToTop() {},
    dispatch() {},
    getParam: (_name, fallback) => fallback!,
    state: { routeName: 'Leagues', key: 'test', params },
    isFocused: () => true,
    addListener: () => ({ remove() {} }),
  };
  return (
    <Provider store={store}>
      <InvitedLeaguesPanel
        {...{ navigation, actions, showPickSquadModal, showJoin }}
        matchId={7}
        sportId={2}
        userId={5}
        leagueCode="LATER"
      />
    </Provider>
  );
};
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

beforeEach(() => {
  // Must come before the render, so that the panel's `setTimeout` is already the fake one.
  jest.useFakeTimers();
  jest.clearAllMocks();
  // The panel opens no code while the match has no status, so the store gets the match before each
  // test.
  const matchData = { id: 7, match_status: 'upcoming' } as const;
  store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData });
});
afterEach(() => jest.useRealTimers());

// In the first case both codes are present on mount and the route's one wins. In the second, the
// first run passes with `showJoin` false, so the code of the prop opens after the longer delay.
test.each([
  ['when the panel opens', true, 'ROUTE', 500],
  ['when `showJoin` becomes true', false, 'LATER', 1200],
])('the league of a code opens %s', (_when, isFirst, leagueCode, delay) => {
  const params = { leagueCode: 'ROUTE', totalJoinedSquads: 3 };
  render(createPanel(isFirst, params));
  if (!isFirst) screen.rerender(createPanel(true, params));
  // Stops one millisecond short, for example at 499 of 500, so that the next step alone must fire
  // the timer.
  act(() => jest.advanceTimersByTime(delay - 1));
  expect(navigate).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1));
  const expected = expect.objectContaining({ leagueCode, totalJoined: 3 });
  // Comparing the whole list of calls also proves that the league opens just once.
  expect(navigate.mock.calls).toEqual([['JoinLeagueByCode', expected]]);
});

test('creating a league requires a squad', () => {
  render(createPanel(false));
  screen.getByText('No Rival Challenges');
  // An empty list counts as loaded with zero squads, unlike a list that is absent.
  act(() => void store.dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, matchId: 7, squadsData: [] }));
  press('Create a league');
  expect(showPickSquadModal).toHaveBeenCalledWith();
  act(() => {
    store.dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, matchId: 7, squadsData: [{ id: 1 }] });
  });
  press('Create a league');
  press('Join by code');
  expect(events).toHaveBeenCalledWith('fb_create_pvtleg', 5);
  // The exact list shows that the first press, made without a squad, did not navigate.
  expect(navigate.mock.calls).toEqual([
    ['PrivateLeagueName', { matchId: 7 }],
    ['JoinLeagueByCode', expect.objectContaining({ sportName: 'fb' })],
  ]);
});
