import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { TextView } from '../../../ui/TextView';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface ChangedFigureProps {
  /** Undefined if unknown. */
  old?: number | string;
  now: number | string;
  /** In ms, before the line and the new value slide in. */
  delays: readonly [line: number, figure: number];
  /** True for prizes, which have larger text. */
  isPrize?: boolean;
}

const slidesIn = (distance: number, delay: number) =>
  ({
    animationName: { from: { transform: [{ translateX: -distance }] } },
    animationDelay: delay,
    animationDuration: 2000,
    animationFillMode: 'both',
  }) as const;

/**
 * Strikes out the old value with a line, and slides in the new one beside it. Belongs in a row. The
 * two are items of that row, so that long prizes wrap.
 */
export function ChangedFigure({ old, now, delays, isPrize }: ChangedFigureProps) {
  const isReducedMotion = useReducedMotion();
  return (
    <>
      {old !== undefined && (
        <View style={styles.window}>
          <TextView accessibilityLabel={`was ${old}`} style={styles.old}>
            {old}
          </TextView>
          <Animated.View
            style={[
              styles.line,
              { height: isPrize ? 2 : 1 },
              !isReducedMotion && slidesIn(120, delays[0]),
            ]}
          />
        </View>
      )}
      <View style={styles.window}>
        <Animated.View style={!isReducedMotion && slidesIn(66, delays[1])}>
          <TextView style={[styles.now, isPrize && styles.prize]}>{now}</TextView>
        </Animated.View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  window: { justifyContent: 'center', overflow: 'hidden' },
  old: { ...tabular, fontSize: 12, lineHeight: 20, color: palette.quiet },
  line: { position: 'absolute', left: 0, right: 0, backgroundColor: '#fff' },
  now: { ...tabular, fontFamily: bold, lineHeight: 20 },
  prize: { fontSize: 16 },
});
