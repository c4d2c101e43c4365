import * as t from '../actionTypes';
import type { Action } from './actions';
import { commonReducer, type CommonState } from './commonReducer';

const initial = commonReducer(undefined, { type: t.LOGOUT });
const after = (...actions: Action[]): CommonState => actions.reduce(commonReducer, initial);

const shown: Action = {
  type: t.TOGGLE_ERROR_MESSAGE,
  showToast: true,
  errorMessage: { title: 'XP!', type: 'xp', xp: 20 },
};

test('a toast replaces the one before it, and hiding it leaves nothing behind', () => {
  const next = { title: 'Sent', description: '', isSuccess: true };
  const replaced = after(shown, { ...shown, errorMessage: next });
  expect(replaced).toMatchObject({ showErrorMessage: true });
  expect(replaced.errorMessage).toEqual(next);

  const hidden = after(shown, { ...shown, showToast: false });
  expect(hidden.showErrorMessage).toBe(false);
  expect(hidden.errorMessage).toEqual({ title: '', description: '', isSuccess: false });
});

test('maintenance is over when its file cannot be read', () => {
  const closed: Action = {
    type: t.SERVER_MAINTENANCE,
    serverMaintenances: true,
    breakMaintenance: true,
  };
  expect(after(closed)).toMatchObject({ serverMaintenances: true, breakMaintenance: true });
  const unread: Action = { type: t.SERVER_MAINTENANCE, unableToFetch: true };
  expect(after(closed, unread)).toMatchObject({
    serverMaintenances: false,
    breakMaintenance: false,
  });
});

test.each([
  [undefined, 'dark'],
  ['auto', 'auto'],
])('a dark theme chosen as %s', (userSelectedTheme, selected) => {
  const state = after({ type: t.CHANGE_THEME, theme: 'dark', userSelectedTheme });
  expect(state).toMatchObject({ theme: 'dark', userSelectedTheme: selected });
});

test('a bonus does not inherit what was known of the last one', () => {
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
  expect(state.signUpBonusAmount).toBe(50);
  expect(state.remainingSignUpBonusAmount).toBeUndefined();
  expect(state.totalSignUpBonusAmount).toBeUndefined();
  expect(state.firstDepositBonusAdded).toBeUndefined();
});

describe('the survey sheet', () => {
  const wallet = { feedback_required: true, survey_id: 1 };
  const squads = { feedback_required: false, survey_id: 2 };
  const loaded: Action[] = [
    { type: t.GET_USER_SURVEY, payload: { response: { Wallet: wallet } } },
    { type: t.GET_USER_SURVEY, payload: { response: { Squads: squads }, screen: 'Squads' } },
    { type: t.FEEDBACK_RESPONSE, payload: true },
  ];

  test.each<[string, Action, CommonState['isShowFeedback']]>([
    ['a screen that asks', { type: t.TOGGLE_FEEDBACK_MODEL, payload: 'Wallet' }, wallet],
    ['a screen that does not', { type: t.TOGGLE_FEEDBACK_MODEL, payload: 'Squads' }, false],
    ['an unknown screen', { type: t.TOGGLE_FEEDBACK_MODEL, payload: 'Home' }, false],
    ['no screen', { type: t.TOGGLE_FEEDBACK_MODEL }, false],
    ['a failed request', { type: t.GET_USER_SURVEY, payload: false }, false],
  ])('%s', (_what, action, survey) => {
    expect(after(...loaded).isShowFeedback).toBe(squads);
    const state = after(...loaded, action);
    expect(state.isShowFeedback).toBe(survey);
    expect(state.feedbackSurvey).toEqual({ Wallet: wallet, Squads: squads });
    expect(state.feedbackResponse).toBe(false);
  });
});

test("a logout keeps the toast and the theme, and resets the user's wallet", () => {
  const kept = after(shown, { type: t.CHANGE_THEME, theme: 'dark' });
  const own: Action[] = [
    { type: t.UPDATE_SIGNUP_BONUS_STATUS, status: true, amount: 10 },
    { type: t.SET_DEPOSIT_OFFERS, payload: [{ id: 1 }] },
    { type: t.SET_TRANSACTION_FILTER, payload: 'Won' },
    { type: t.PLAYER_STATS_SHOW, show: true },
  ];
  expect([...own, { type: t.LOGOUT } as const].reduce(commonReducer, kept)).toEqual(kept);
});
