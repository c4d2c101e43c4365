import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { useCountUp } from '../../../ui/hooks/useCountUp';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

const DAYS = 30;

/** A hexagon with round corners, clockwise from the top, and the length of its outline. */
const hexagon =
  'M0 -88.56Q7.83 -88.56 15.66 -84.12L66.34 -55.38Q82 -46.5 82 -28.5L82 28.5Q82 46.5 66.34 55.38L15.66 84.12Q0 93 -15.66 84.12L-66.34 55.38Q-82 46.5 -82 28.5L-82 -28.5Q-82 -46.5 -66.34 -55.38L-15.66 -84.12Q-7.83 -88.56 0 -88.56';
const HEXAGON_LENGTH = 545;

/** Shows how many days in a row the user has played. */
export function StreakRing({ days }: { days: number }) {
  const shown = useCountUp(days, 300);
  const progress = Math.min(shown / DAYS, 1);
  const outline = { d: hexagon, strokeWidth: 18 };
  return (
    <View accessible accessibilityLabel={`Day ${days} of ${DAYS}`} style={styles.ring}>
      <View style={StyleSheet.absoluteFill}>
        <Svg width={250} height={214} viewBox="-125 -107 250 214">
          <Path {...outline} fill={palette.background} stroke="#fff" strokeOpacity={0.16} />
          {progress > 0 && (
            <Path
              {...outline}
              fill="none"
              stroke={palette.secondary}
              strokeLinecap="round"
              strokeDasharray={[HEXAGON_LENGTH, HEXAGON_LENGTH]}
              strokeDashoffset={HEXAGON_LENGTH * (1 - progress)}
            />
          )}
        </Svg>
      </View>
      <TextView h2>Day</TextView>
      <View style={styles.line}>
        <TextView smallBold fontSize={64} lineHeight={68} style={tabular}>
          {Math.round(shown)}
        </TextView>
        <TextView light fontSize={20}>
          /{DAYS}
        </TextView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { width: 250, height: 214, alignItems: 'center', justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'baseline' },
});
