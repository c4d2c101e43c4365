/*
 * Hands out survey questions and remembers which users are done. The survey behind a link is a
 * fixed list, while a survey on a screen has a single question, chosen by the `survey` setting.
 * Answering and ignoring both put the user's id into `world.surveyed`, which the screen route
 * reads to decide whether feedback is still required. The answers themselves are not kept.
 */
import type { FeedbackSurvey, SurveyQuestion } from '../../src/core/records/survey';
import { body, query } from '../http';
import type { RouteGroup } from '../sandbox';

/** The survey that is opened by a link. */
const questions: SurveyQuestion[] = [
  {
    id: 1,
    question_text: 'How was your first league with us?',
    question_type: 'options',
    options: [
      { option: 'Duck out', is_text: true },
      { option: 'Single' },
      { option: 'Four' },
      { option: 'Sixer' },
    ],
  },
  {
    id: 2,
    question_text: 'What should we do better?',
    question_type: 'multiple_options',
    options: [{ option: 'Prizes' }, { option: 'Speed' }, { option: 'Other', is_text: true }],
  },
  { id: 3, question_text: 'What do you miss most?', question_type: 'text' },
];

/**
 * The order counts: the first two labels, at index 0 and 1, ask for a text as well. Each label is
 * also part of an image path, such as `surveys/Very good.png`, so renaming one changes the path
 * too.
 */
const stars = ['Poor', 'Fair', 'Good', 'Very good', 'Great'];

/**
 * One question of each type, for surveys on a screen. The question's id is also the id of its
 * survey.
 */
const screenQuestions = (file: (path: string) => string): Record<string, SurveyQuestion> => ({
  rating: {
    id: 11,
    question_text: 'How do you like joining a league?',
    question_type: 'rating',
  },
  star_rating: {
    id: 12,
    question_text: 'How easy was it to join?',
    question_type: 'star_rating',
    options: stars.map((option, index) => ({
      option,
      is_text: index < 2,
      gif: file(`surveys/${option}.png`),
    })),
  },
  boolean: {
    id: 13,
    question_text: 'Did you find the league you wanted?',
    question_type: 'boolean',
    options: [{ option: 'Yes' }, { option: 'No', is_text: true }],
  },
  options: {
    id: 14,
    question_text: 'What do you play most?',
    question_type: 'options',
    options: [{ option: 'Cricket' }, { option: 'Football' }, { option: 'Kabaddi' }],
  },
  text: { id: 15, question_text: 'What was hard about it?', question_type: 'text' },
});

export const surveyRoutes: RouteGroup = (app, sandbox) => {
  const isDone = (userId: number) => sandbox.world.surveyed.has(userId);

  app.get('/survey/question', (request) => {
    query(request).id('survey_id');
    return questions;
  });

  app.get('/survey-answers/user-survey', (request): FeedbackSurvey => {
    const fields = query(request);
    const userId = fields.id('user_id');
    const screen = fields.text('screen');
    const kind = sandbox.world.settings.survey;
    // Null in the settings passes through as null and leads to the empty answer below. Otherwise
    // the setting is the key of the question, so `boolean` gives the one with id 13.
    const question = kind && screenQuestions((path) => sandbox.world.file(path))[kind];
    if (!question) return { feedback_required: false, user_id: userId, screen, questions: [] };
    // Users who are done still get the question, but with `feedback_required` false. The set holds
    // user ids only, so being done counts for every screen and every question type.
    return {
      feedback_required: !isDone(userId),
      user_id: userId,
      survey_id: question.id,
      screen,
      questions: [question],
    };
  });

  app.post('/survey-answers/user-response', (request) => {
    const fields = body(request);
    fields.id('survey_id');
    // Missing on the last page of a survey.
    fields.optionalId('question_id');
    // The first answer already marks the user as done, even if more pages follow; repeated ids
    // change nothing in a set. This comes after the other fields are read, so a request that fails
    // on one of them leaves the user unmarked.
    sandbox.world.surveyed.add(fields.id('user_id'));
    return {};
  });

  app.put('/survey-answers/user-survey/survey_ignored', (request) => {
    sandbox.world.surveyed.add(body(request).id('user_id'));
    return {};
  });

  app.post('/event/create-user-event', () => ({}));
};
