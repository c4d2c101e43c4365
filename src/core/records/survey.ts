import type { Id } from './id';

export interface SurveyOption {
  option?: string;
  /** The option asks for a text of the user's own. */
  is_text?: boolean;
  /** Of a star: the address of a picture that goes with it. */
  gif?: string;
}

export interface SurveyQuestion {
  id?: Id;
  question_text?: string;
  question_type?: 'options' | 'multiple_options' | 'text' | 'rating' | 'star_rating' | 'boolean';
  options?: SurveyOption[];
}

/** What a screen asks the user, and whether it shall. */
export interface FeedbackSurvey {
  feedback_required?: boolean;
  user_id?: Id;
  survey_id?: Id;
  screen?: string;
  questions?: SurveyQuestion[];
}
