import type { Id } from './id';

export interface SurveyOption {
  option?: string;
  /** The user can type an answer. */
  is_text?: boolean;
  /** Star ratings only: the URL of an image for this star. */
  gif?: string;
}

export interface SurveyQuestion {
  id?: Id;
  question_text?: string;
  question_type?: 'options' | 'multiple_options' | 'text' | 'rating' | 'star_rating' | 'boolean';
  options?: SurveyOption[];
}

/** The questions that a screen asks, if `feedback_required` is true. */
export interface FeedbackSurvey {
  feedback_required?: boolean;
  user_id?: Id;
  survey_id?: Id;
  screen?: string;
  questions?: SurveyQuestion[];
}
