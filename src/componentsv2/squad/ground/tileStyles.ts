import { StyleSheet } from 'react-native';

import { palette } from '../../../ui/theme/palette';

const isNarrow = palette.windowWidth < 370;

/** Four tiles fit side by side on every phone. */
export const tileSize = {
  width: isNarrow ? 80 : 88,
  logo: isNarrow ? 25 : 28,
  name: isNarrow ? 10 : 12,
  title: isNarrow ? 14 : 16,
  gap: isNarrow ? 3 : 6,
  icon: isNarrow ? 10 : 12,
  /** Padding of the bar with the points. */
  inset: isNarrow ? 2 : 3,
};

export const tileStyles = StyleSheet.create({
  /** Grows if the points need more room. */
  tile: { minWidth: tileSize.width, alignItems: 'center' },
});
