/*
 * Draws a player's points per match as a filled curve and shows a tooltip for the match nearest to
 * a touch. The points are turned into pixel positions once per render, and the curve, the circles
 * and the tooltip all use those same positions. The touched index is the only state, and a touch
 * or a drag replaces it. On mount, a cover in the background colour slides off to the right and
 * reveals the curve, unless the user prefers reduced motion.
 */
import { area, curveNatural, line } from 'd3-shape';
import { useId, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import Svg, { Circle, LinearGradient, Path, Stop } from 'react-native-svg';

import type { PlayerForm } from '../../../core/records/statistics';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import {
  CHART_HEIGHT,
  CHART_MARGIN,
  type ChartPosition,
  getChartPositions,
  getNearestMatchIndex,
  getTooltipPosition,
  TOOLTIP_SIZE,
} from './chartLayout';

interface PointsChartProps {
  /** The oldest first. */
  matches: NonNullable<PlayerForm['total_points']>;
  /**
   * Chooses green or red for the curve, the circles and the tooltip.
   */
  isInForm: boolean;
}

/**
 * Used for the positions, for the size of the view and for finding the touched match. These must
 * agree, or a touch would select the wrong point.
 */
const width = palette.windowWidth - 50;

/**
 * Both generators hold only settings and no data, so one of each serves all charts. A natural
 * curve passes through every point, so the circles lie on the line.
 */
const createLine = line<ChartPosition>()
  .x(({ x }) => x)
  .y(({ y }) => y)
  .curve(curveNatural);
/**
 * Fills down to the bottom margin rather than to the edge of the chart. It needs the same curve as
 * the line, or its upper edge would drift away from the stroke.
 */
const createArea = area<ChartPosition>()
  .x(({ x }) => x)
  .y1(({ y }) => y)
  .y0(CHART_HEIGHT - CHART_MARGIN)
  .curve(curveNatural);

/**
 * Only the start is given. The animation ends at the transform of `cover` itself, which is one
 * chart width to the right.
 */
const slideAway = {
  animationName: { from: { transform: [{ translateX: 0 }] } },
  animationDuration: 1000,
  animationTimingFunction: 'ease-out',
} as const;

/** A touch shows the points of one match. */
export function PointsChart({ matches, isInForm }: PointsChartProps) {
  // Undefined until the first touch. Nothing resets it on release, so the tooltip stays after the
  // finger is lifted.
  const [touchedIndex, setTouchedIndex] = useState<number>();
  // Gives each chart its own gradient id, so that charts on one screen do not share a fill.
  const gradientId = useId();
  const isReducedMotion = useReducedMotion();
  // A match without points is drawn as 0.
  const points = matches.map(({ total_points = 0 }) => total_points);
  const positions = getChartPositions(points, width);
  const colour = isInForm ? palette.buttonGreen : palette.red;
  // Compared with undefined because index 0 is a valid match. An index beyond the current matches
  // gives no position, which hides the tooltip.
  const touchedPosition = touchedIndex === undefined ? undefined : positions[touchedIndex];

  const touch = ({ nativeEvent }: GestureResponderEvent) =>
    setTouchedIndex(getNearestMatchIndex(nativeEvent.locationX, width, matches.length));

  // The cover comes after the drawing but before the axis labels and the tooltip, so it hides only
  // the drawing. For an empty list, the generators return null, and the paths get an empty string
  // instead.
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
        <Svg width={width} height={CHART_HEIGHT}>
          <LinearGradient id={gradientId} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={colour} stopOpacity={0.7} />
            <Stop offset="1" stopColor="#333340" stopOpacity={0.5} />
          </LinearGradient>
          <Path d={createArea(positions) ?? ''} fill={`url(#${gradientId})`} />
          <Path d={createLine(positions) ?? ''} fill="none" stroke={colour} strokeWidth={3} />
          {positions.map(({ x, y }, index) => (
            <Circle
              key={index}
              cx={x}
              cy={y}
              r={index === touchedIndex ? 6 : 4}
              fill={isInForm ? '#8DF8B4' : '#FE8DB4'}
            />
          ))}
        </Svg>
        <Animated.View style={[styles.cover, !isReducedMotion && slideAway]} />
        <TextView extraSmall opacity={0.5} style={styles.matches}>
          Matches
        </TextView>
        <TextView extraSmall opacity={0.5} style={styles.points}>
          Points
        </TextView>
        {touchedIndex !== undefined && touchedPosition && (
          <View
            style={[styles.tooltip, getTooltipPosition(touchedPosition), { borderColor: colour }]}
          >
            <TextView extraSmallBold truncate style={{ color: colour }}>
              {matches[touchedIndex]?.matchName || `Match No. ${touchedIndex + 1}`}
            </TextView>
            <TextView extraSmallBold style={tabular}>{`${points[touchedIndex]} pts`}</TextView>
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * The chart clips its content, so the cover disappears once it has moved by the full width.
 */
const styles = StyleSheet.create({
  chart: { width, height: CHART_HEIGHT, alignSelf: 'center', overflow: 'hidden' },
  // Otherwise, `locationX` would be relative to the touched child instead of the chart.
  untouched: { pointerEvents: 'none' },
  // Slides to the right and uncovers the line. Without the animation, it starts outside the chart.
  cover: {
    ...StyleSheet.absoluteFill,
    backgroundColor: palette.background,
    transform: [{ translateX: width }],
  },
  matches: { position: 'absolute', bottom: 4, alignSelf: 'center' },
  points: {
    position: 'absolute',
    top: CHART_HEIGHT / 2 - 8,
    left: -10,
    width: 48,
    textAlign: 'center',
    transform: [{ rotate: '-90deg' }],
  },
  tooltip: {
    ...TOOLTIP_SIZE,
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 6,
    backgroundColor: palette.darkforeground,
  },
});
