import { faces } from '../../../imagesv2/feedback/faces';

interface Mood {
  face: string;
  caption: string;
  /** Sent to the server. */
  option: string;
  colour: string;
  /** Asks for a comment, like `is_text` of a `SurveyOption`. */
  is_text?: boolean;
}

/** The answers to a question of the type "rating". */
export const moods: readonly Mood[] = [
  { face: faces.bad, caption: 'So Bad!', option: 'Bad', colour: '#F96E6E', is_text: true },
  { face: faces.okay, caption: "It's Okay!", option: 'Average', colour: '#F3C61F' },
  { face: faces.loved, caption: 'Loved it!', option: 'Good', colour: '#17BE1B' },
];
