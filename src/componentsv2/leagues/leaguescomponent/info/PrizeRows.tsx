import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { SvgDrawing } from '../../../../ui/SvgDrawing';
import { TextView } from '../../../../ui/TextView';
import { bold, tabular } from '../../../../ui/theme/fonts';
import { profileIcons } from '../../../../ui/theme/icons';
import { palette } from '../../../../ui/theme/palette';
import type { PrizeRow } from './prizeTable';
import { getVisibleRows, ROW_HEIGHT } from './visibleRows';

interface PrizeRowsProps {
  rows: readonly PrizeRow[];
  /** Scroll offset of the page in points. Only rows near it are rendered. */
  scrolled: number;
  /** New prizes slide in while the old ones are crossed out. */
  isAnimated: boolean;
}

export function PrizeRows({ rows, scrolled, isAnimated }: PrizeRowsProps) {
  const { first, end } = getVisibleRows(scrolled, rows.length);
  return (
    <View style={{ height: rows.length * ROW_HEIGHT, paddingTop: first * ROW_HEIGHT }}>
      {rows.slice(first, end).map(({ label, prize, adjusted }, index) => (
        <View key={first + index} style={[styles.row, (first + index) % 2 === 1 && styles.light]}>
          <TextView truncate style={styles.label}>
            {label}
          </TextView>
          {prize && <Prize {...prize} />}
          {adjusted &&
            (isAnimated ? <AnimatedPrizes {...adjusted} /> : <ChangedPrizes {...adjusted} />)}
        </View>
      ))}
    </View>
  );
}

const Prize = ({ text, icon, extra }: NonNullable<PrizeRow['prize']>) => (
  <View style={styles.prize}>
    {icon === 'rupee' && (
      <Image
        accessibilityLabel="₹"
        source={require('../../../../imagesv2/standings/coin_cash.svg')}
        style={styles.coin}
      />
    )}
    {icon === 'xp' && <SvgDrawing svg={profileIcons.xpBadge} width={20} height={20} />}
    <TextView style={styles.amount}>{text}</TextView>
    {!!extra && <TextView style={styles.extra}>{extra}</TextView>}
  </View>
);

type Prizes = NonNullable<PrizeRow['adjusted']>;

const ChangedPrizes = ({ old, now }: Prizes) => (
  <View style={styles.prize}>
    <TextView strikethrough style={styles.old}>
      {old}
    </TextView>
    <TextView style={[styles.amount, styles.now]}>{now}</TextView>
  </View>
);

const AnimatedPrizes = ({ old, now }: Prizes) => (
  <View style={styles.prize}>
    <View style={styles.clipped}>
      <TextView accessibilityLabel={`was ${old}`} opacity={0.8} style={styles.amount}>
        {old}
      </TextView>
      <SlideFromLeft distance={120} style={styles.strike} />
    </View>
    <View style={styles.clipped}>
      <SlideFromLeft distance={66}>
        <TextView style={styles.amount}>{now}</TextView>
      </SlideFromLeft>
    </View>
  </View>
);

interface SlideFromLeftProps {
  distance: number;
  style?: object;
  children?: ReactNode;
}

function SlideFromLeft({ distance, style, children }: SlideFromLeftProps) {
  const slideIn = {
    animationName: { from: { transform: [{ translateX: -distance }] } },
    animationDuration: 3000,
    animationDelay: 600,
    animationFillMode: 'backwards',
  } as const;
  return <Animated.View style={[style, !useReducedMotion() && slideIn]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    backgroundColor: palette.darkforeground,
  },
  light: { backgroundColor: palette.card },
  label: { ...tabular, flexGrow: 1 },
  prize: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 6,
  },
  amount: { ...tabular, fontFamily: bold, lineHeight: 18 },
  extra: { fontFamily: bold, fontSize: 12, lineHeight: 16, color: palette.yellow },
  coin: { width: 14, height: 14 },
  old: { ...tabular, fontSize: 10, opacity: 0.8 },
  now: { color: palette.buttonGreen },
  clipped: { overflow: 'hidden' },
  strike: {
    position: 'absolute',
    bottom: 7,
    left: 0,
    width: 120,
    height: 2,
    backgroundColor: '#FFF',
  },
});
