import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import type { Club } from '../../../core/records/social';
import { useInsets } from '../../../ui/hooks/useInsets';
import { useLoopingAnimation } from '../../../ui/hooks/useLoopingAnimation';
import { palette } from '../../../ui/theme/palette';
import { ClubWallTile } from './ClubWallTile';
import { splitIntoRows } from './splitIntoRows';

interface ClubWallProps {
  clubs: readonly Club[];
  onPress: (club: Club) => void;
}

/** In ms per point of width, so that all walls move at the same speed. */
const DURATION_PER_POINT = 24;

const createSlideAnimation = (width: number) =>
  ({
    animationName: {
      from: { transform: [{ translateX: 0 }] },
      to: { transform: [{ translateX: palette.windowWidth - width }] },
    },
    animationDelay: 200,
    animationDuration: DURATION_PER_POINT * width,
    animationTimingFunction: 'ease',
    animationDirection: 'alternate',
  }) as const;

/** All clubs in a honeycomb. If it is wider than the screen, it scrolls by itself, not by hand. */
export function ClubWall({ clubs, onPress }: ClubWallProps) {
  const [width, setWidth] = useState(0);
  const isReducedMotion = useReducedMotion();
  const loop = useLoopingAnimation();
  const { top, bottom } = useInsets();
  const windowHeight = useWindowDimensions().height;
  const isWide = width > palette.windowWidth;
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      // Without the animation, the user scrolls by hand.
      scrollEnabled={isReducedMotion}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.page}
    >
      <Animated.View
        onLayout={({ nativeEvent: { layout } }) => setWidth(Math.round(layout.width))}
        style={[styles.wall, isWide && loop(createSlideAnimation(width))]}
      >
        {splitIntoRows(clubs, windowHeight - top - bottom).map((row, index) => (
          <View key={index} style={[styles.row, index % 2 === 0 && styles.indented]}>
            {row.map((club) => (
              <ClubWallTile key={club.id} club={club} onPress={onPress} />
            ))}
          </View>
        ))}
      </Animated.View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { minWidth: '100%', justifyContent: 'center' },
  wall: { minHeight: 122, paddingRight: 50 },
  row: { flexDirection: 'row', minHeight: 122 },
  indented: { paddingLeft: 40 },
});
