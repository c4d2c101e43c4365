import { arc, pie, type PieArcDatum } from 'd3-shape';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';

import type { PlayerForm } from '../../../core/records/statistics';
import { tabular } from '../../../ui/fonts';
import { palette } from '../../../ui/palette';
import { prefersReducedMotion } from '../../../ui/prefersReducedMotion';
import { TextView } from '../../../ui/TextView';
import { HEIGHT } from './chartPlaces';

interface DepartmentChartProps {
  departments: NonNullable<PlayerForm['department']>;
}

const width = palette.windowWidth - 50;
const colours = ['#e12cee', '#17b8be', '#5956d6'];
/** Smaller shares carry no figure. */
const SMALL = 5;
const DISC = 22;

const slicesOf = pie<number>().sort(null);
const shape = arc<PieArcDatum<number>>()
  .innerRadius(50)
  .outerRadius((HEIGHT - 2 * 30) / 2);
const middle = arc<PieArcDatum<number>>().innerRadius(100).outerRadius(100);

/** Of what a player's points are made. It opens from one full ring. */
export function DepartmentChart({ departments }: DepartmentChartProps) {
  const opened = useOpening();
  const entries = Object.entries(departments);
  const shares = entries.map(([, { percentage = 0 }], at) => {
    const start = at === 0 ? 100 : 0;
    return start + (percentage - start) * opened;
  });
  const slices = slicesOf(shares);

  return (
    <>
      <View style={styles.chart}>
        <Svg width={width} height={HEIGHT}>
          <G transform={`translate(${width / 2} ${HEIGHT / 2})`}>
            {slices.map((slice) => (
              <Path key={slice.index} d={shape(slice) ?? ''} fill={colourAt(slice.index)} />
            ))}
          </G>
        </Svg>
        {slices
          .filter(({ data }) => data > SMALL)
          .map((slice) => {
            const [x, y] = middle.centroid(slice);
            const place = { left: width / 2 + x - DISC, top: HEIGHT / 2 + y - DISC };
            return (
              <View key={slice.index} style={[styles.disc, place]}>
                <TextView style={[tabular, styles.share]}>{`${Math.floor(slice.data)}%`}</TextView>
              </View>
            );
          })}
      </View>
      <View style={styles.legend}>
        {entries.map(([name, { total_points = 0 }], at) => (
          <View key={name} style={styles.department}>
            <View style={[styles.dot, { backgroundColor: colourAt(at) }]} />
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

const colourAt = (at: number) => colours[at % colours.length];

/** From 0, when it is one ring, to 1. */
function useOpening(): number {
  const [opened, setOpened] = useState(() => (prefersReducedMotion() ? 1 : 0));
  useEffect(() => {
    if (prefersReducedMotion()) return;
    const progress = new Animated.Value(0);
    progress.addListener(({ value }) => setOpened(value));
    const motion = Animated.timing(progress, {
      toValue: 1,
      delay: 700,
      duration: 1000,
      easing: Easing.out(Easing.exp),
      useNativeDriver: false,
    });
    motion.start();
    return () => motion.stop();
  }, []);
  return opened;
}

const styles = StyleSheet.create({
  chart: { width, height: HEIGHT, alignSelf: 'center' },
  disc: {
    position: 'absolute',
    width: 2 * DISC,
    height: 2 * DISC,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DISC,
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
