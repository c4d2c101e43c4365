import { StyleSheet } from 'react-native';

import { palette } from '../../../ui/palette';

/** What all cards of the menu look like. */
export const card = StyleSheet.create({
  box: {
    overflow: 'hidden',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: palette.hairline,
    borderRadius: 12,
    backgroundColor: palette.card,
  },
  pressed: { opacity: 0.7 },
});
