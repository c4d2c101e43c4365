import { StyleSheet } from 'react-native';

import { palette } from '../../../ui/theme/palette';

/** Shared by the tables for players, captains and supersubs. */
export const tableStyles = StyleSheet.create({
  titles: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 32,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: palette.hairline,
  },
  row: {
    height: 56,
    gap: 8,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: palette.hairline,
    backgroundColor: palette.darkforeground,
  },
  picked: { backgroundColor: '#00355e' },
  dimmed: { opacity: 0.4 },
  name: { flex: 1 },
});

export const indicatorStyles = StyleSheet.create({
  probable: { backgroundColor: '#5955cf' },
  // Shorter, since many users can't tell its colour from the lineup's green.
  substitute: { backgroundColor: '#FFA300', top: '25%', height: '50%' },
  lastMatch: { backgroundColor: '#FFEE00' },
});
