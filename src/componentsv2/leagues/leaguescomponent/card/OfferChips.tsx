import { StyleSheet, View } from 'react-native';

import { TextView } from '../../../../ui/TextView';
import { bold, tabular } from '../../../../ui/theme/fonts';
import { formatFreeSquads, getChipColor, type FreeSquads } from './freeSquads';

export const OfferChip = ({ label, color }: { label: string; color: string }) => (
  <TextView style={[styles.chip, { backgroundColor: color }]}>{label}</TextView>
);

export const FreeSquadOffers = ({ offers }: { offers: readonly FreeSquads[] }) => (
  <View style={styles.chips}>
    {offers.map((offer, index) => (
      <OfferChip
        key={offer}
        label={formatFreeSquads(offer)}
        color={getChipColor(index, offers.length)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', gap: 4 },
  chip: {
    ...tabular,
    height: 18,
    paddingHorizontal: 5,
    overflow: 'hidden',
    borderRadius: 4,
    fontFamily: bold,
    fontSize: 10,
    lineHeight: 18,
  },
});
