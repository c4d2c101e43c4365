import { StyleSheet, View } from 'react-native';

import type { WinnersBreakupRow } from '../../../core/records/league';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { formatBreakupShare, formatRanks, type PrivateLeagueForm } from './privateLeague';

interface PrizeBreakupTableProps {
  form: PrivateLeagueForm;
  rows: readonly WinnersBreakupRow[];
}

export const PrizeBreakupTable = ({ form, rows }: PrizeBreakupTableProps) => (
  <View style={styles.table}>
    {rows.map((row, index) => (
      <View key={index} style={[styles.row, index % 2 === 0 && styles.dark]}>
        <TextView small>{formatRanks(row)}</TextView>
        <TextView smallBold style={tabular}>
          {formatBreakupShare(form, row)}
        </TextView>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  table: {
    ...card,
    overflow: 'hidden',
  },
  row: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
  },
  dark: { backgroundColor: palette.darkforeground },
});
