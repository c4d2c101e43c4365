import { palette } from './palette';

/** Contains the whole app. It is in the middle of windows that are wider than the layout. */
export const column = {
  flex: 1,
  width: '100%',
  maxWidth: palette.windowWidth,
  alignSelf: 'center',
  // Screens and cards slide in from outside.
  overflow: 'hidden',
} as const;
