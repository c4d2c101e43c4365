import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, useImperativeHandle } from 'react';

import { currentRoute } from '../../test/openScreen';
import { app } from '../../test/platform/app';
import { updates } from '../../test/platform/updates';
import { endClubTalk } from '../api/clubTalk';
import * as t from '../core/actionTypes';
import App, { store } from './App';
import { storeGateDecision } from './depositGate';
import { getFocusedRoute } from './navigation/navigationReducer';
import { getNavigationState } from './navigation/navigator';
import { NavigationService, setLeavePrompt } from './NavigationService';
import type { LocationGate } from './rootOverlays';

let mockIsRestricted = true;
const mockCheck = jest.fn();

/** The phone is in a restricted state while `mockIsRestricted`. */
function mockGate({ ref, showRestrictionModal }: ComponentProps<typeof LocationGate>) {
  const checkRestriction = () => {
    mockCheck();
    if (mockIsRestricted) showRestrictionModal();
  };
  useImperativeHandle(ref, () => ({ checkRestriction, dropCheck() {} }));
  return null;
}

jest.mock('../api/clubTalk', () => ({ endClubTalk: jest.fn() }));
jest.mock('../api/hostedFiles/versionFile');
jest.mock('./AuthLoading', () => ({ AuthLoading: () => null }));
jest.mock('./rootOverlays', () => ({
  LocationGate: mockGate,
  FeedbackSurveySheet: () => null,
}));
jest.mock('./resumeAllPayments', () => ({ resumeAllPayments: async () => {} }));
jest.mock('./navigation/screens', () => {
  const requested: string[] = [];
  const load = (_screens: object, name: string) => {
    requested.push(name);
    return async () => () => null;
  };
  return { requested, screens: new Proxy({}, { get: load }) };
});

const navigate = (name: 'Wallet' | 'AddMoney' | 'EnterMobile') =>
  act(async () => NavigationService.navigate(name));
const getRestrictionNotice = () => screen.queryByRole('button', { name: /exit game/i });

test('screens are preloaded at the first render, not when the script loads', async () => {
  const { requested } = jest.requireMock<{ requested: string[] }>('./navigation/screens');
  await act(async () => {});
  expect(requested).toEqual([]);
  render(<App />);
  await act(async () => {});
  expect(requested).toContain('MatchesList');
});

test('a script update is not offered while changes are unsaved', async () => {
  let answer = (_update: { description: string }) => {};
  updates.check.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  render(<App />);
  await navigate('Wallet');
  const save = setLeavePrompt(getFocusedRoute(getNavigationState()).key, () => {});
  await act(async () => answer({ description: '{"release_note":"Faster"}' }));
  expect(screen.queryByText('Faster')).toBeNull();
  save();
  await navigate('AddMoney');
  screen.getByText('Faster');
});

test('the voice room ends as soon as the app is swiped away', async () => {
  store.dispatch({ type: t.JOIN_SUCCEED_AGORA, setJoin: [5] });
  const { unmount } = render(<App />);
  expect(endClubTalk).not.toHaveBeenCalled();
  await act(async () => unmount());
  expect(endClubTalk).toHaveBeenCalledTimes(1);
});

test('a refused deposit closes, and the refusal ends with the session', async () => {
  render(<App />);
  await navigate('Wallet');
  await navigate('AddMoney');
  await act(async () => fireEvent.press(getRestrictionNotice()!));
  expect(app.exit).toHaveBeenCalled();
  expect(currentRoute().name).toBe('Wallet');

  await navigate('AddMoney');
  expect(getRestrictionNotice()).toBeOnTheScreen();
  await navigate('Wallet');
  expect(getRestrictionNotice()).toBeNull();
  await navigate('AddMoney');
  expect(getRestrictionNotice()).toBeOnTheScreen();
  await navigate('EnterMobile');
  expect(getRestrictionNotice()).toBeNull();
});

test('residents of a restricted state cannot deposit until they move', async () => {
  mockIsRestricted = false;
  storeGateDecision({ restrictionModalRaised: false });
  const moveTo = (state: string) =>
    act(async () => {
      store.dispatch({ type: t.UPDATE_PROFILE, userData: { state } });
    });
  const response = { restricted_states: ['TL'] };
  store.dispatch({ type: t.GET_RESTRICTED_STATES, response });
  await moveTo('TL');
  render(<App />);
  await navigate('Wallet');
  expect(getRestrictionNotice()).toBeNull();
  mockCheck.mockClear();
  await navigate('AddMoney');
  expect(getRestrictionNotice()).toBeOnTheScreen();
  expect(mockCheck).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: /change state/i }));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(currentRoute().name).toBe('EditProfile');
  await moveTo('KA');
  await navigate('AddMoney');
  expect(getRestrictionNotice()).toBeNull();
  expect(mockCheck).toHaveBeenCalled();
});
