/*
 * Draws placeholder blocks while transactions load, with the description laid over the first one.
 * At least six blocks are drawn: 0 or 4 rows give 6, while 30 rows give 30.
 */
import { View } from 'react-native';

import { SkeletonBlock } from '../../../ui/SkeletonBlock';
import { TextView } from '../../../ui/TextView';

interface TransactionsLoadingProps {
  description: string;
  /** The number of rows before loading, so that the page keeps its height. */
  rows?: number;
}

export const TransactionsLoading = ({ description, rows = 0 }: TransactionsLoadingProps) => (
  <View accessibilityRole="progressbar" style={{ gap: 8, marginHorizontal: 16 }}>
    {Array.from({ length: Math.max(rows, 6) }, (_, place) => (
      <View key={place} style={{ justifyContent: 'center' }}>
        <SkeletonBlock width="100%" height={66} radius={12} />
        {place === 0 && (
          <TextView small align="center" style={{ position: 'absolute', left: 0, right: 0 }}>
            {description}
          </TextView>
        )}
      </View>
    ))}
  </View>
);
