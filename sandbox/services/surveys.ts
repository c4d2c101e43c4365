import type { FeedbackSurvey, SurveyQuestion } from '../../src/core/records/survey';
import { body, query } from '../http';
import type { Area } from '../sandbox';

const survey = 1;
const questions: SurveyQuestion[] = [
  {
    id: 1,
    question_text: 'How do you like Zorvani?',
    question_type: 'star_rating',
  },
  {
    id: 2,
    question_text: 'What do you play most?',
    question_type: 'options',
    options: [{ option: 'Cricket' }, { option: 'Football' }, { option: 'Kabaddi' }],
  },
  {
    id: 3,
    question_text: 'What should we do better?',
    question_type: 'multiple_options',
    options: [{ option: 'Prizes' }, { option: 'Speed' }, { option: 'Other', is_text: true }],
  },
];

/** The survey and the event services. */
export const surveyRoutes: Area = (app, sandbox) => {
  const isDone = (userId: number) => sandbox.world.surveyed.has(userId);

  app.get('/survey/question', (request) => {
    query(request).id('survey_id');
    return questions;
  });

  app.get('/survey-answers/user-survey', (request): FeedbackSurvey => {
    const fields = query(request);
    const userId = fields.id('user_id');
    const screen = fields.text('screen');
    return {
      feedback_required: !isDone(userId),
      user_id: userId,
      survey_id: survey,
      screen,
      questions,
    };
  });

  app.post('/survey-answers/user-response', (request) => {
    const fields = body(request);
    fields.id('survey_id');
    fields.id('question_id');
    sandbox.world.surveyed.add(fields.id('user_id'));
    return {};
  });

  app.put('/survey-answers/user-survey/survey_ignored', (request) => {
    sandbox.world.surveyed.add(body(request).id('user_id'));
    return {};
  });

  app.post('/event/create-user-event', () => ({}));
  app.post('/influence-event/add-influence-event', () => ({}));
};
