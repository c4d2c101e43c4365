import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';

import type { SurveyQuestion } from '../../core/records/survey';
import { store } from '../../core/store';
import { Survey } from './Survey';

const questions: SurveyQuestion[] = [
  {
    id: 1,
    question_text: 'One?',
    question_type: 'options',
    options: [{ option: 'Single' }, { option: 'Else', is_text: true }],
  },
  {
    id: 2,
    question_text: 'Many?',
    question_type: 'multiple_options',
    options: [{ option: 'A' }, { option: 'C' }],
  },
  { id: 3, question_text: 'Words?', question_type: 'text' },
];

const next = () => screen.getByRole('button', { name: 'NEXT' });
const write = (text: string) =>
  fireEvent.changeText(screen.getByLabelText(/^Enter your comment/), text);
const tick = (...names: string[]) =>
  names.forEach((name) => fireEvent.press(screen.getByRole('checkbox', { name })));

test('only questions of the current survey are shown, and each answer is sent once', async () => {
  const userResponse = jest.fn(async () => {});
  const goBack = jest.fn();
  const show = (loadedQuestions: SurveyQuestion[], survey_id = 7) => (
    <Provider store={store}>
      <Survey
        {...({
          navigation: { state: { params: { survey_id } }, goBack, isFocused: () => true },
          actions: { getSurvey: () => new Promise(() => {}), userResponse },
          commonReducer: { questions: loadedQuestions },
          userReducer: { userData: { id: 4 } },
        } as unknown as ComponentProps<typeof Survey>)}
      />
    </Provider>
  );
  render(show([{ question_text: 'Old?', question_type: 'text' }]));
  expect(screen.queryByText('Old?')).toBeNull();
  screen.rerender(show(questions));

  expect(next()).toBeDisabled();
  fireEvent.press(screen.getByRole('radio', { name: 'Else' }));
  write(' four ');
  expect(next()).toBeDisabled();
  write(' fours');
  fireEvent.press(next());

  tick('A', 'C', 'A');
  fireEvent.press(next());
  write('Words');
  fireEvent.press(next());
  fireEvent.press(screen.getByRole('button', { name: 'CONTINUE PLAYING' }));
  expect(userResponse.mock.calls).toEqual([
    [4, 7, 1, 'Else', ' fours'],
    [4, 7, 2, ['C'], ''],
    [4, 7, 3, [], 'Words'],
    [4, 7, undefined, [], ''],
  ]);
  expect(goBack).toHaveBeenCalledTimes(1);

  screen.rerender(show(questions, 8));
  expect(screen.queryByText('Thank you for your feedback.')).toBeNull();
  screen.rerender(show([...questions], 8));
  screen.getByText('One?');
});
