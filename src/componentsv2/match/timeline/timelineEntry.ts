import type { timelinePictures } from './timelinePictures';

export interface TimelineEntry {
  /** Undefined for unknown events. */
  picture?: keyof typeof timelinePictures;
  colour: string;
  title: string;
  text: string;
  teamLogo?: string;
  /** The team's short name. */
  team?: string;
  /** Highlights decisive events. */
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
