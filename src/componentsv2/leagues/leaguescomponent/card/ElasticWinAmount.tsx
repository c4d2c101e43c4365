import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { formatIndianCurrency } from '../../../../core/format/currency';
import { cardIcons } from '../../../../imagesv2/leagues/cardIcons';
import { SvgDrawing } from '../../../../ui/SvgDrawing';
import { TextView } from '../../../../ui/TextView';
import { palette } from '../../../../ui/theme/palette';
import { cardStyles } from './cardStyles';
import { RollingNumber } from './RollingNumber';

interface ElasticWinAmountProps {
  /** The minimum prize. */
  amount: number;
  /** The current prize. Undefined until the league has more squads than `max_limit`. */
  currentAmount?: number;
  /** Skips all animations. */
  isStatic: boolean;
  /** In ms, before the prize starts to roll up. */
  delay: number;
}

const formatRupees = (amount: number): string => formatIndianCurrency(amount, true);

const fadeIn = {
  animationName: { from: { opacity: 0 } },
  animationDelay: 1000,
  animationDuration: 1500,
  animationFillMode: 'both',
} as const;

export function ElasticWinAmount({
  amount,
  currentAmount,
  isStatic,
  delay,
}: ElasticWinAmountProps) {
  // Amounts from ₹1 lakh need a smaller font, and on small phones all amounts do.
  const small = (amount >= 100_000 || palette.windowWidth <= 360) && styles.small;
  const skipsAnimation = useReducedMotion() || isStatic;
  if (currentAmount === undefined) {
    return (
      <View style={cardStyles.prize}>
        <TextView style={[cardStyles.amount, small]}>{`Win  ${formatRupees(amount)}`}</TextView>
        <TextView style={styles.least}>(Min.)</TextView>
        <SvgDrawing svg={cardIcons.upTo} width={12} height={12} />
        <TextView style={[cardStyles.amount, small]}>Unlimited</TextView>
      </View>
    );
  }
  return (
    <View style={cardStyles.prize}>
      {skipsAnimation ? (
        <TextView
          style={[cardStyles.amount, cardStyles.now]}
        >{`Win  ${formatRupees(currentAmount)}`}</TextView>
      ) : (
        <GrowingAmount from={amount} to={currentAmount} delay={delay} />
      )}
      <Animated.View style={!skipsAnimation && fadeIn}>
        <TextView strikethrough style={cardStyles.old}>
          {formatRupees(amount)}
        </TextView>
      </Animated.View>
    </View>
  );
}

function GrowingAmount({ from, to, delay }: { from: number; to: number; delay: number }) {
  const [hasStarted, setStarted] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setStarted(true), delay);
    return () => clearTimeout(timer);
  }, [delay]);
  return hasStarted ? (
    <RollingNumber number={to} fromNumber={from} duration={2500} />
  ) : (
    <TextView style={cardStyles.amount}>{`Win  ${formatRupees(from)}`}</TextView>
  );
}

const styles = StyleSheet.create({
  small: { fontSize: 12 },
  least: { fontSize: 10, color: palette.quiet },
});
