import { area, curveNatural, line } from 'd3-shape';
import { useId, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import Svg, { Circle, LinearGradient, Path, Stop } from 'react-native-svg';

import type { PlayerForm } from '../../../core/records/statistics';
import { tabular } from '../../../ui/fonts';
import { palette } from '../../../ui/palette';
import { TextView } from '../../../ui/TextView';
import {
  chartPlaces,
  HEIGHT,
  MARGIN,
  nearestPlace,
  type Place,
  TOOLTIP,
  tooltipPlace,
} from './chartPlaces';

interface PointsChartProps {
  /** The oldest first. */
  matches: NonNullable<PlayerForm['total_points']>;
  isInForm: boolean;
}

const width = palette.windowWidth - 50;

const edge = line<Place>()
  .x(({ x }) => x)
  .y(({ y }) => y)
  .curve(curveNatural);
const ground = area<Place>()
  .x(({ x }) => x)
  .y1(({ y }) => y)
  .y0(HEIGHT - MARGIN)
  .curve(curveNatural);

const uncovers = {
  animationName: { from: { transform: [{ translateX: 0 }] } },
  animationDuration: 1000,
  animationTimingFunction: 'ease-out',
} as const;

/** A player's points from match to match. A touch tells those of one match. */
export function PointsChart({ matches, isInForm }: PointsChartProps) {
  const [touched, setTouched] = useState<number>();
  const gradient = useId();
  const isStill = useReducedMotion();
  const points = matches.map(({ total_points = 0 }) => total_points);
  const places = chartPlaces(points, width);
  const colour = isInForm ? palette.buttonGreen : palette.red;
  const place = touched === undefined ? undefined : places[touched];

  const touch = ({ nativeEvent }: GestureResponderEvent) =>
    setTouched(nearestPlace(nativeEvent.locationX, width, matches.length));

  return (
    <View
      accessibilityRole="image"
      accessibilityLabel={`Recent match Points: ${points.join(', ')}`}
      onStartShouldSetResponder={() => true}
      onResponderGrant={touch}
      onResponderMove={touch}
      style={styles.chart}
    >
      <View style={styles.untouched}>
        <Svg width={width} height={HEIGHT}>
          <LinearGradient id={gradient} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={colour} stopOpacity={0.7} />
            <Stop offset="1" stopColor="#333340" stopOpacity={0.5} />
          </LinearGradient>
          <Path d={ground(places) ?? ''} fill={`url(#${gradient})`} />
          <Path d={edge(places) ?? ''} fill="none" stroke={colour} strokeWidth={3} />
          {places.map(({ x, y }, at) => (
            <Circle
              key={at}
              cx={x}
              cy={y}
              r={at === touched ? 6 : 4}
              fill={isInForm ? '#8DF8B4' : '#FE8DB4'}
            />
          ))}
        </Svg>
        <Animated.View style={[styles.cover, !isStill && uncovers]} />
        <TextView extraSmall opacity={0.5} style={styles.matches}>
          Matches
        </TextView>
        <TextView extraSmall opacity={0.5} style={styles.points}>
          Points
        </TextView>
        {touched !== undefined && place && (
          <View style={[styles.tooltip, tooltipPlace(place), { borderColor: colour }]}>
            <TextView extraSmallBold truncate style={{ color: colour }}>
              {matches[touched]?.matchName || `Match No. ${touched + 1}`}
            </TextView>
            <TextView extraSmallBold style={tabular}>{`${points[touched]} pts`}</TextView>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { width, height: HEIGHT, alignSelf: 'center', overflow: 'hidden' },
  // So that a touch is told by its place in the whole chart.
  untouched: { pointerEvents: 'none' },
  // Moves aside to the right, and has left once it rests.
  cover: {
    ...StyleSheet.absoluteFill,
    backgroundColor: palette.background,
    transform: [{ translateX: width }],
  },
  matches: { position: 'absolute', bottom: 4, alignSelf: 'center' },
  points: {
    position: 'absolute',
    top: HEIGHT / 2 - 8,
    left: -10,
    width: 48,
    textAlign: 'center',
    transform: [{ rotate: '-90deg' }],
  },
  tooltip: {
    ...TOOLTIP,
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 6,
    backgroundColor: palette.darkforeground,
  },
});
