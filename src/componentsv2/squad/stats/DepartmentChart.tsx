import { arc, pie, type PieArcDatum } from 'd3-shape';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';

import type { PlayerForm } from '../../../core/records/statistics';
import { prefersReducedMotion } from '../../../ui/animations/prefersReducedMotion';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { CHART_HEIGHT } from './chartLayout';

interface DepartmentChartProps {
  departments: NonNullable<PlayerForm['department']>;
}

const width = palette.windowWidth - 50;
const colours = ['#e12cee', '#17b8be', '#5956d6'];
/** In percent. Smaller slices have no label. */
const MIN_LABELLED_SHARE = 5;
const LABEL_RADIUS = 22;

const layoutSlices = pie<number>().sort(null);
const sliceArc = arc<PieArcDatum<number>>()
  .innerRadius(50)
  .outerRadius((CHART_HEIGHT - 2 * 30) / 2);
const labelArc = arc<PieArcDatum<number>>().innerRadius(100).outerRadius(100);

export function DepartmentChart({ departments }: DepartmentChartProps) {
  const openProgress = useOpenAnimation();
  const entries = Object.entries(departments);
  const shares = entries.map(([, { percentage = 0 }], index) => {
    const start = index === 0 ? 100 : 0;
    return start + (percentage - start) * openProgress;
  });
  const slices = layoutSlices(shares);

  return (
    <>
      <View style={styles.chart}>
        <Svg width={width} height={CHART_HEIGHT}>
          <G transform={`translate(${width / 2} ${CHART_HEIGHT / 2})`}>
            {slices.map((slice) => (
              <Path key={slice.index} d={sliceArc(slice) ?? ''} fill={getColour(slice.index)} />
            ))}
          </G>
        </Svg>
        {slices
          .filter(({ data }) => data > MIN_LABELLED_SHARE)
          .map((slice) => {
            const [x, y] = labelArc.centroid(slice);
            const position = {
              left: width / 2 + x - LABEL_RADIUS,
              top: CHART_HEIGHT / 2 + y - LABEL_RADIUS,
            };
            return (
              <View key={slice.index} style={[styles.disc, position]}>
                <TextView style={[tabular, styles.share]}>{`${Math.floor(slice.data)}%`}</TextView>
              </View>
            );
          })}
      </View>
      <View style={styles.legend}>
        {entries.map(([name, { total_points = 0 }], index) => (
          <View key={name} style={styles.department}>
            <View style={[styles.dot, { backgroundColor: getColour(index) }]} />
            <View>
              <TextView extraSmall textTransform="capitalize">
                {name}
              </TextView>
              <TextView extraSmallBold style={tabular}>{`${total_points} pts`}</TextView>
            </View>
          </View>
        ))}
      </View>
    </>
  );
}

const getColour = (index: number) => colours[index % colours.length];

/** Returns the progress from 0 (one full ring) to 1. */
function useOpenAnimation(): number {
  const [openProgress, setOpened] = useState(() => (prefersReducedMotion() ? 1 : 0));
  useEffect(() => {
    if (prefersReducedMotion()) return;
    const progress = new Animated.Value(0);
    progress.addListener(({ value }) => setOpened(value));
    const animation = Animated.timing(progress, {
      toValue: 1,
      delay: 700,
      duration: 1000,
      easing: Easing.out(Easing.exp),
      useNativeDriver: false,
    });
    animation.start();
    return () => animation.stop();
  }, []);
  return openProgress;
}

const styles = StyleSheet.create({
  chart: { width, height: CHART_HEIGHT, alignSelf: 'center' },
  disc: {
    position: 'absolute',
    width: 2 * LABEL_RADIUS,
    height: 2 * LABEL_RADIUS,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: LABEL_RADIUS,
    backgroundColor: '#FFF',
  },
  share: { fontSize: 15, color: '#000' },
  legend: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 16,
    rowGap: 8,
    paddingHorizontal: 16,
  },
  department: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
