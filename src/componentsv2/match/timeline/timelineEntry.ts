import type { timelinePictures } from './timelinePictures';

/** Something that happened, as it is told. */
export interface TimelineEntry {
  /** Missing for what the app does not know. */
  picture?: keyof typeof timelinePictures;
  colour: string;
  title: string;
  text: string;
  /** The team's picture. */
  teamLogo?: string;
  /** What decides the match stands out. */
  isMajor?: boolean;
}

export const white = '#FFFFFF';

export const createEndOfMatch = (text: string): TimelineEntry => ({
  picture: 'end_match',
  colour: '#5E95FF',
  title: 'End of the Match',
  text,
  isMajor: true,
});
