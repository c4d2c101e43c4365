import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { formatIndianCurrency } from '../../../../core/currency';
import { cardIcons } from '../../../../imagesv2/leagues/cardIcons';
import { palette } from '../../../../ui/palette';
import { SvgDrawing } from '../../../../ui/SvgDrawing';
import { TextView } from '../../../../ui/TextView';
import { cardStyles } from './cardStyles';
import { RollingNumber } from './RollingNumber';

interface ElasticWinAmountProps {
  /** The least that the league pays. */
  amount: number;
  /** What it pays by now, when that is more. */
  grown?: number;
  /** Everything is there at once. */
  isStill: boolean;
  /** Before the prize rolls up, in milliseconds. */
  delay: number;
}

const inRupees = (amount: number): string => formatIndianCurrency(amount, true);

const fadesIn = {
  animationName: { from: { opacity: 0 } },
  animationDelay: 1000,
  animationDuration: 1500,
  animationFillMode: 'both',
} as const;

export function ElasticWinAmount({ amount, grown, isStill, delay }: ElasticWinAmountProps) {
  // An amount of a lakh and more needs the room, and on small phones any.
  const small = (amount >= 100_000 || palette.windowWidth <= 360) && styles.small;
  const isQuiet = useReducedMotion() || isStill;
  if (grown === undefined) {
    return (
      <View style={cardStyles.prize}>
        <TextView style={[cardStyles.amount, small]}>{`Win  ${inRupees(amount)}`}</TextView>
        <TextView style={styles.least}>(Min.)</TextView>
        <SvgDrawing svg={cardIcons.upTo} width={12} height={12} />
        <TextView style={[cardStyles.amount, small]}>Unlimited</TextView>
      </View>
    );
  }
  return (
    <View style={cardStyles.prize}>
      {isQuiet ? (
        <TextView style={[cardStyles.amount, cardStyles.now]}>{`Win  ${inRupees(grown)}`}</TextView>
      ) : (
        <GrowingAmount from={amount} to={grown} delay={delay} />
      )}
      <Animated.View style={!isQuiet && fadesIn}>
        <TextView strikethrough style={cardStyles.old}>
          {inRupees(amount)}
        </TextView>
      </Animated.View>
    </View>
  );
}

function GrowingAmount({ from, to, delay }: { from: number; to: number; delay: number }) {
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    const soon = setTimeout(() => setDue(true), delay);
    return () => clearTimeout(soon);
  }, [delay]);
  return isDue ? (
    <RollingNumber number={to} fromNumber={from} duration={2500} />
  ) : (
    <TextView style={cardStyles.amount}>{`Win  ${inRupees(from)}`}</TextView>
  );
}

const styles = StyleSheet.create({
  small: { fontSize: 12 },
  least: { fontSize: 10, color: palette.quiet },
});
