import { StyleSheet, View } from 'react-native';

import type { League } from '../../../../core/records/league';
import { LinearProgressBar } from '../../../../ui/LinearProgressBar';
import { TextView } from '../../../../ui/TextView';
import { tabular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';
import { formatSlotsLeft, getSlotsBar } from './leagueLabels';

interface SlotsProps {
  /** A number or "unlimited". */
  maxLimit: League['max_limit'];
  small?: boolean;
}

interface SlotsLeftProps extends SlotsProps {
  totalCount?: number;
}

export const Slots = ({ maxLimit = 0, small }: SlotsProps) => (
  <TextView extraSmall style={small ? styles.small : styles.text}>{`${maxLimit} Slots`}</TextView>
);

export const SlotsLeft = ({ maxLimit, totalCount, small }: SlotsLeftProps) => (
  <TextView extraSmall style={small ? styles.small : styles.text}>
    {formatSlotsLeft(maxLimit, totalCount)}
  </TextView>
);

interface SlotsRowProps extends Omit<SlotsLeftProps, 'small'> {
  /** Replaces the usual width and colour of the bar. */
  fill?: { width: number; isNearlyFull: boolean };
  /** Shows "9 Filled" even if the league has a limit. */
  showsFilledCount?: boolean;
  /** Places the bar below the texts. */
  isNarrow?: boolean;
}

export function SlotsRow(props: SlotsRowProps) {
  const { maxLimit, totalCount, fill, showsFilledCount, isNarrow } = props;
  const { width, isNearlyFull } = fill ?? getSlotsBar(maxLimit, totalCount);
  const bar = (
    <LinearProgressBar percentage={width} stroke={isNearlyFull ? '#FF4001' : palette.secondary} />
  );
  return (
    <>
      <View style={[styles.row, isNarrow && styles.wrapping]}>
        <Slots maxLimit={maxLimit} small={isNarrow} />
        <View style={styles.bar}>{!isNarrow && bar}</View>
        <SlotsLeft
          maxLimit={showsFilledCount ? 'unlimited' : maxLimit}
          totalCount={totalCount}
          small={isNarrow}
        />
      </View>
      {isNarrow && <View style={styles.under}>{bar}</View>}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8 },
  // Large numbers wrap onto two lines.
  wrapping: { flexWrap: 'wrap', rowGap: 0 },
  bar: { flex: 1 },
  under: { marginTop: 4 },
  text: { ...tabular, color: palette.quiet },
  small: { ...tabular, fontSize: 10, color: palette.quiet },
});
