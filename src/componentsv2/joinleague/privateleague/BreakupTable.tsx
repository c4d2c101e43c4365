import { StyleSheet, View } from 'react-native';

import type { WinnersBreakupRow } from '../../../core/records/league';
import { TextView } from '../../../ui/TextView';
import { breakupShare, type PrivateLeagueForm, rankText } from './privateLeague';

interface BreakupTableProps {
  form: PrivateLeagueForm;
  rows: readonly WinnersBreakupRow[];
}

/** What each rank of the new league will win. */
export const BreakupTable = ({ form, rows }: BreakupTableProps) => (
  <View style={styles.table}>
    {rows.map((row, at) => (
      <View key={at} style={[styles.row, at % 2 === 0 && styles.dark]}>
        <TextView small>{rankText(row)}</TextView>
        <TextView smallBold style={styles.figures}>
          {breakupShare(form, row)}
        </TextView>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  table: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.08)',
    borderRadius: 12,
    backgroundColor: '#161F37',
  },
  row: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
  },
  dark: { backgroundColor: '#0F1629' },
  figures: { fontVariant: ['tabular-nums'] },
});
