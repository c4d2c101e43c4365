/*
 * Wraps its children in a padded, card-coloured band with a hairline at the bottom, which
 * separates it from what follows.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { palette } from '../../../ui/theme/palette';

export const ContactBand = ({ children }: { children: ReactNode }) => (
  <View
    style={{
      gap: 4,
      paddingVertical: 12,
      paddingHorizontal: 16,
      borderBottomWidth: 1,
      borderColor: palette.hairline,
      backgroundColor: palette.card,
    }}
  >
    {children}
  </View>
);
