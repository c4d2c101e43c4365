import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { feedbackIgnored, userResponse } from '../../api/common';
import * as t from '../../core/actionTypes';
import type { SurveyQuestion } from '../../core/records/survey';
import { store } from '../../core/store';
import { FeedbackSurveySheet } from './FeedbackSurveySheet';

jest.mock('../../api/common', () => ({
  ...jest.requireActual<object>('../../api/common'),
  userResponse: jest.fn(() => ({ type: 'sent' })),
  feedbackIgnored: jest.fn(() => ({ type: 'sent' })),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const stars = ['1', '2', '3', '4', '5'].map((option) => ({ option }));
const yes = { option: 'Yes' };
const no = { option: 'No', is_text: true };

async function showQuestion(question: SurveyQuestion): Promise<void> {
  jest.clearAllMocks();
  render(
    <Provider store={store}>
      <FeedbackSurveySheet />
    </Provider>,
  );
  const survey = {
    feedback_required: true,
    user_id: 4,
    survey_id: 7,
    questions: [{ id: 9, question_text: 'How?', ...question }],
  };
  const response = { JoinLeague: survey };
  await act(async () => {
    store.dispatch({ type: t.GET_USER_SURVEY, payload: { response, screen: 'JoinLeague' } });
  });
  await act(async () => {});
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const write = (text: string) => fireEvent.changeText(screen.getByLabelText('Your feedback'), text);
const pick = (name: string) => () => fireEvent.press(screen.getByRole('radio', { name }));
const submit = () => press('SUBMIT');
const doubleTapSubmit = () => {
  submit();
  submit();
};
const close = () => press('CLOSE');

test.each<[string, SurveyQuestion, (() => unknown)[], unknown[]]>([
  ['a mood', { question_type: 'rating' }, [submit], ['Average', null]],
  [
    'a bad mood with its reason',
    { question_type: 'rating' },
    [pick('So Bad!'), submit, () => write('Slow'), submit],
    ['Bad', 'Slow'],
  ],
  [
    'an option with a comment',
    { question_type: 'boolean', options: [yes, no] },
    [() => press('No'), doubleTapSubmit, () => write('None'), submit],
    [no, 'None'],
  ],
  [
    'an option without its requested comment',
    { question_type: 'options', options: [yes, no] },
    [() => press('No'), submit, close],
    [no, null],
  ],
  [
    'a rating with five stars',
    { question_type: 'star_rating', options: stars },
    [submit],
    [stars[4], null],
  ],
  [
    'a star without its requested comment',
    { question_type: 'star_rating', options: [no] },
    [submit, close],
    [no, null],
  ],
  ['a comment alone', { question_type: 'text' }, [() => write('Hm'), submit], [undefined, 'Hm']],
])('%s is sent once', async (_name, question, steps, answer) => {
  await showQuestion(question);
  // A tap right after the sheet opens is ignored, since it was meant for the screen below.
  if (screen.queryByRole('button', { name: 'SUBMIT', disabled: false })) submit();
  expect(userResponse).not.toHaveBeenCalled();
  for (const step of steps) {
    await act(() => jest.advanceTimersByTimeAsync(700));
    step();
  }
  await act(async () => {
    store.dispatch({ type: t.FEEDBACK_RESPONSE, payload: true });
  });
  expect(jest.mocked(userResponse).mock.calls).toEqual([[4, 7, 9, ...answer]]);
  expect(feedbackIgnored).not.toHaveBeenCalled();
});

test('closing the sheet without an answer is reported once', async () => {
  await showQuestion({ question_type: 'text' });
  expect(screen.getByRole('button', { name: 'SUBMIT' })).toBeDisabled();
  close();
  expect(jest.mocked(feedbackIgnored).mock.calls).toEqual([[4, 7]]);
  expect(userResponse).not.toHaveBeenCalled();
  expect(store.getState().commonReducer.isShowFeedback).toBe(false);
});
