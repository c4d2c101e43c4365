import { useState } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';

import type { LeagueOffer } from '../../../../core/records/offers';
import { TextView } from '../../../../ui/TextView';
import { card } from '../../../../ui/theme/card';
import { bold, tabular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';
import { getOfferLines, type OfferLine } from './getOfferLines';

interface OfferItemsProps {
  data: LeagueOffer;
  /** Receives the size of all cards together. */
  onLayout?: (event: LayoutChangeEvent) => void;
}

export const OfferItems = ({ data, onLayout }: OfferItemsProps) => (
  <>
    <TextView extraSmall align="center" opacity={0.8} lineHeight={16} mb={12} mh={16}>
      You got these unbelievable offers for this match. Lookout for these symbols on top of leagues
      to use.
    </TextView>
    <View onLayout={onLayout} style={styles.grid}>
      {getOfferLines(data).map((offer) => (
        <OfferCard key={offer.chip} {...offer} />
      ))}
    </View>
  </>
);

const randomColors = ['#ff9000', '#f96e6e'] as const;

function OfferCard({ chip, color, count, line }: OfferLine) {
  const [randomColor] = useState(() => randomColors[Math.random() < 0.5 ? 0 : 1]);
  return (
    <View style={styles.card}>
      <View style={styles.title}>
        <TextView
          style={[
            styles.chip,
            { backgroundColor: color ?? randomColor },
            (!color || color === '#17be1b') && styles.dark,
          ]}
        >
          {chip}
        </TextView>
        {count !== undefined && <TextView style={styles.count}>{`x${count}`}</TextView>}
      </View>
      <TextView extraSmall opacity={0.8} lineHeight={16}>
        {line}
      </TextView>
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 8 },
  card: {
    ...card,
    width: '48.5%',
    maxWidth: 200,
    minHeight: 90,
    gap: 8,
    padding: 12,
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  chip: {
    height: 24,
    paddingHorizontal: 8,
    overflow: 'hidden',
    borderRadius: 4,
    fontFamily: bold,
    fontSize: 12,
    lineHeight: 24,
  },
  dark: { color: palette.ink },
  count: { ...tabular, fontFamily: bold },
});
