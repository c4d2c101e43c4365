import { StyleSheet } from 'react-native';

import { bold, tabular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';

export const cardStyles = StyleSheet.create({
  dimmed: { opacity: 0.35 },
  body: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    padding: 6,
    paddingLeft: 10,
    borderWidth: 2,
    borderRadius: 12,
    borderColor: 'transparent',
    backgroundColor: palette.card,
  },
  /** `underStrip` is for a strip as wide as the card, `underTab` for a narrow tab. */
  underStrip: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  underTab: { borderTopLeftRadius: 0 },
  pressed: { borderColor: palette.primary },
  /** In the sheet with offers. */
  offered: {
    padding: 7,
    paddingLeft: 11,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.65)',
  },
  /** Everything but the price. It is one button. */
  about: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  /** Keeps a distance to the price if there is no tile between them. */
  details: { flex: 1, marginRight: 8 },
  win: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 2 },
  prize: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
  badges: {
    minHeight: 20,
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    gap: 4,
  },
  amount: { ...tabular, fontFamily: bold, lineHeight: 20 },
  old: { ...tabular, fontSize: 12, color: palette.quiet },
  now: { color: palette.secondary },
});
