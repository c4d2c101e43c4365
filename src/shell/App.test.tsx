import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, useImperativeHandle } from 'react';

import { currentRoute } from '../../test/openScreen';
import { app } from '../../test/platform/app';
import * as t from '../core/actionTypes';
import App, { store } from './App';
import { storeGateDecision } from './depositGate';
import { NavigationService } from './NavigationService';
import type { LocationGate } from './rootOverlays';

let mockIsBarred = true;
const mockLook = jest.fn();

/** Whoever wants to deposit may be where play is barred. */
function mockGate({ ref, showRestrictionModal }: ComponentProps<typeof LocationGate>) {
  const checkRestriction = () => {
    mockLook();
    if (mockIsBarred) showRestrictionModal();
  };
  useImperativeHandle(ref, () => ({ checkRestriction, dropCheck() {} }));
  return null;
}

jest.mock('./AuthLoading', () => ({ AuthLoading: () => null }));
jest.mock('./rootOverlays', () => ({
  LocationGate: mockGate,
  FeedbackSurveySheet: () => null,
  resumeAllPayments: async () => {},
}));
jest.mock('./navigation/screens', () => {
  const asked: string[] = [];
  const load = (_screens: object, name: string) => {
    asked.push(name);
    return async () => () => null;
  };
  return { asked, screens: new Proxy({}, { get: load }) };
});

const go = (name: 'Wallet' | 'AddMoney' | 'EnterMobile') =>
  act(async () => NavigationService.navigate(name));
const card = () => screen.queryByRole('button', { name: /exit game/i });

test('nothing is loaded ahead before there is something to see: a message may have started the script', async () => {
  const { asked } = jest.requireMock<{ asked: string[] }>('./navigation/screens');
  await act(async () => {});
  expect(asked).toEqual([]);
  render(<App />);
  await act(async () => {});
  expect(asked).toContain('MatchesList');
});

test('who may not deposit finds no open deposit when he returns, and leaves nothing to the next user', async () => {
  render(<App />);
  await go('Wallet');
  await go('AddMoney');
  await act(async () => fireEvent.press(card()!));
  expect(app.exit).toHaveBeenCalled();
  expect(currentRoute().name).toBe('Wallet');

  await go('AddMoney');
  expect(card()).toBeOnTheScreen();
  await go('Wallet');
  expect(card()).toBeNull();
  await go('AddMoney');
  expect(card()).toBeOnTheScreen();
  await go('EnterMobile');
  expect(card()).toBeNull();
});

test('who lives where play is barred may not deposit elsewhere either, until he has moved', async () => {
  mockIsBarred = false;
  storeGateDecision({ restrictionModalRaised: false });
  const live = (state: string) =>
    act(async () => {
      store.dispatch({ type: t.UPDATE_PROFILE, userData: { state } });
    });
  const response = { restricted_states: ['TL'] };
  store.dispatch({ type: t.GET_RESTRICTED_STATES, response });
  await live('TL');
  render(<App />);
  await go('Wallet');
  expect(card()).toBeNull();
  mockLook.mockClear();
  await go('AddMoney');
  expect(card()).toBeOnTheScreen();
  expect(mockLook).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: /change state/i }));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(currentRoute().name).toBe('EditProfile');
  await live('KA');
  await go('AddMoney');
  expect(card()).toBeNull();
  expect(mockLook).toHaveBeenCalled();
});
