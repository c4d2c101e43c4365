import { StyleSheet, View } from 'react-native';
import Animated, { cubicBezier, useReducedMotion } from 'react-native-reanimated';

import { formatIndianCurrency } from '../../../../core/format/currency';
import { TextView } from '../../../../ui/TextView';
import { cardStyles } from './cardStyles';
import { getRollingPlaces } from './getRollingPlaces';

interface RollingNumberProps {
  number: number;
  fromNumber: number;
  /** In ms. */
  duration?: number;
}

const LINE_HEIGHT = 20;
const easeOut = cubicBezier(0.215, 0.61, 0.355, 1);

/** A prize whose digits roll from the old number to the new one. */
export function RollingNumber({ number, fromNumber, duration = 1800 }: RollingNumberProps) {
  const isReducedMotion = useReducedMotion();
  const label = `Win  ₹${formatIndianCurrency(number)}`;
  if (isReducedMotion) return <TextView style={textStyle}>{label}</TextView>;
  return (
    <View collapsable={false} accessibilityLabel={label} style={styles.row}>
      <TextView style={textStyle}>{'Win  ₹'}</TextView>
      {getRollingPlaces(fromNumber, number).map((place, index) =>
        typeof place === 'string' ? (
          <TextView key={index} style={textStyle}>
            {place}
          </TextView>
        ) : (
          <RollingDigit key={index} digits={place} duration={duration} />
        ),
      )}
    </View>
  );
}

/** Slides a column of digits up until the last one is visible. */
function RollingDigit({ digits, duration }: { digits: readonly number[]; duration: number }) {
  const end = { transform: [{ translateY: -(digits.length - 1) * LINE_HEIGHT }] };
  const rollAnimation = {
    animationName: { from: { transform: [{ translateY: LINE_HEIGHT }] }, to: end },
    animationDuration: duration,
    animationTimingFunction: easeOut,
  };
  return (
    <View style={styles.digit}>
      <Animated.View style={[end, rollAnimation]}>
        {digits.map((digit) => (
          <TextView key={digit} style={textStyle}>
            {digit}
          </TextView>
        ))}
      </Animated.View>
    </View>
  );
}

const textStyle = [cardStyles.amount, cardStyles.now];

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  digit: { height: LINE_HEIGHT, overflow: 'hidden' },
});
