/*
 * Folds short lists of actions through `commonReducer` and checks the state that comes out. The
 * tests start from the defaults, so a field with a new value can be traced to the actions of its
 * own test. They cover the toast, maintenance, the theme, the signup bonus, the survey sheet and
 * what a logout leaves alone.
 */
import * as t from '../actionTypes';
import type { Action } from './actions';
import { commonReducer, type CommonState } from './commonReducer';

/**
 * A logout of an undefined state yields the defaults, because the values it resets are the initial
 * ones.
 */
const initial = commonReducer(undefined, { type: t.LOGOUT });
const after = (...actions: Action[]): CommonState => actions.reduce(commonReducer, initial);

const showToast: Action = {
  type: t.TOGGLE_ERROR_MESSAGE,
  showToast: true,
  errorMessage: { title: 'XP!', type: 'xp', xp: 20 },
};

test('a toast replaces the previous one, and hiding it resets its content', () => {
  const next = { title: 'Sent', description: '', isSuccess: true };
  const replaced = after(showToast, { ...showToast, errorMessage: next });
  expect(replaced).toMatchObject({ showErrorMessage: true });
  expect(replaced.errorMessage).toEqual(next);

  // This action still carries the old content, so the test also shows that content is ignored
  // while hiding.
  const hidden = after(showToast, { ...showToast, showToast: false });
  expect(hidden.showErrorMessage).toBe(false);
  expect(hidden.errorMessage).toEqual({ title: '', description: '', isSuccess: false });
});

test('maintenance ends if the file about it cannot be loaded', () => {
  const closed: Action = {
    type: t.SERVER_MAINTENANCE,
    serverMaintenances: true,
    breakMaintenance: true,
  };
  expect(after(closed)).toMatchObject({ serverMaintenances: true, breakMaintenance: true });
  // A failed request has no flags of its own. Both stored flags must fall back to false, or users
  // would stay locked out by the earlier response.
  const unread: Action = { type: t.SERVER_MAINTENANCE, unableToFetch: true };
  expect(after(closed, unread)).toMatchObject({
    serverMaintenances: false,
    breakMaintenance: false,
  });
});

test.each([
  [undefined, 'dark'],
  ['auto', 'auto'],
])("a dark theme is stored, with the user's choice %s", (userSelectedTheme, selected) => {
  // In the first row the user's choice is undefined and the theme takes its place, so both fields
  // become "dark". In the second, "auto" is kept beside the dark theme.
  const state = after({ type: t.CHANGE_THEME, theme: 'dark', userSelectedTheme });
  expect(state).toMatchObject({ theme: 'dark', userSelectedTheme: selected });
});

test('a new bonus resets the fields of the previous one', () => {
  const state = after(
    {
      type: t.UPDATE_SIGNUP_BONUS_STATUS,
      status: true,
      amount: 25,
      remaining_amount: 75,
      totalSignUpBonusAmount: 100,
      first_deposit_bonus_added: true,
    },
    { type: t.UPDATE_SIGNUP_BONUS_STATUS, status: false, amount: 50 },
  );
  // The second action has no `remaining_amount`, so the old 75 must go as well. Keeping it would
  // mix two bonuses.
  expect(state.signUpBonusAmount).toBe(50);
  expect(state.remainingSignUpBonusAmount).toBeUndefined();
  expect(state.totalSignUpBonusAmount).toBeUndefined();
  expect(state.firstDepositBonusAdded).toBeUndefined();
});

describe('the survey sheet', () => {
  const wallet = { feedback_required: true, survey_id: 1 };
  const squads = { feedback_required: false, survey_id: 2 };
  // After these three actions the survey of Squads is shown, although it is not required, because
  // its response names the screen. The last action sets `feedbackResponse`, so that the tests can
  // see it being reset.
  const loaded: Action[] = [
    { type: t.GET_USER_SURVEY, payload: { response: { Wallet: wallet } } },
    { type: t.GET_USER_SURVEY, payload: { response: { Squads: squads }, screen: 'Squads' } },
    { type: t.FEEDBACK_RESPONSE, payload: true },
  ];

  test.each<[string, Action, CommonState['isShowFeedback']]>([
    [
      'shows the survey of a screen that requires one',
      { type: t.TOGGLE_FEEDBACK_MODEL, payload: 'Wallet' },
      wallet,
    ],
    [
      'stays closed on a screen whose survey is not required',
      { type: t.TOGGLE_FEEDBACK_MODEL, payload: 'Squads' },
      false,
    ],
    [
      'stays closed on an unknown screen',
      { type: t.TOGGLE_FEEDBACK_MODEL, payload: 'Home' },
      false,
    ],
    ['stays closed without a screen', { type: t.TOGGLE_FEEDBACK_MODEL }, false],
    ['closes after a failed request', { type: t.GET_USER_SURVEY, payload: false }, false],
  ])('%s', (_what, action, survey) => {
    expect(after(...loaded).isShowFeedback).toBe(squads);
    const state = after(...loaded, action);
    expect(state.isShowFeedback).toBe(survey);
    // Closing the sheet or failing to load must not drop surveys that were loaded before.
    expect(state.feedbackSurvey).toEqual({ Wallet: wallet, Squads: squads });
    expect(state.feedbackResponse).toBe(false);
  });
});

test("a logout keeps the toast and the theme, and resets the user's wallet", () => {
  const before = after(showToast, { type: t.CHANGE_THEME, theme: 'dark' });
  // These actions change fields that a logout resets. If a reset were missing, the result would
  // differ from `before`, which already has the toast and the dark theme.
  const walletActions: Action[] = [
    { type: t.UPDATE_SIGNUP_BONUS_STATUS, status: true, amount: 10 },
    { type: t.SET_DEPOSIT_OFFERS, payload: [{ id: 1 }] },
    { type: t.SET_TRANSACTION_FILTER, payload: 'Won' },
    { type: t.PLAYER_STATS_SHOW, show: true },
  ];
  expect([...walletActions, { type: t.LOGOUT } as const].reduce(commonReducer, before)).toEqual(
    before,
  );
});
