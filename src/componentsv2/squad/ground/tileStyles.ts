import { StyleSheet } from 'react-native';

import { palette } from '../../../ui/palette';

const isNarrow = palette.windowWidth < 370;

/** Four players stand side by side on every phone. */
export const tileSize = {
  width: isNarrow ? 80 : 88,
  logo: isNarrow ? 25 : 28,
  name: isNarrow ? 10 : 12,
  title: isNarrow ? 14 : 16,
  gap: isNarrow ? 3 : 6,
  icon: isNarrow ? 10 : 12,
  /** Left and right of the figures, and between them. */
  inset: isNarrow ? 2 : 3,
};

export const tileStyles = StyleSheet.create({
  /** Wider where its figures need it. */
  tile: { minWidth: tileSize.width, alignItems: 'center' },
});
