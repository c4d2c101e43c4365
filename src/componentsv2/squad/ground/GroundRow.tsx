import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { KABADDI } from '../../../core/matches/sports';
import type { Id } from '../../../core/records/id';
import { TextView } from '../../../ui/TextView';
import type { Ground } from './grounds';
import { tileSize } from './tileStyles';

interface GroundRowProps extends Pick<Ground, 'sportId'> {
  title: string;
  /** Counted from the top. The rows fade in one after the other. */
  index: number;
  /** Players and open slots. */
  count: number;
  /** Lineups only. The players fade in again when the team changes. */
  team?: Id;
  children: ReactNode;
}

const getFadeIn = (index: number) =>
  ({
    animationName: { from: { opacity: 0 } },
    animationDuration: 200,
    animationDelay: 40 * index,
    animationFillMode: 'backwards',
  }) as const;

export function GroundRow(props: GroundRowProps) {
  const { title, index, count, sportId, team, children } = props;
  const isReducedMotion = useReducedMotion();
  return (
    <View style={styles.line}>
      {sportId === KABADDI && <View style={[styles.onCourt, courtLines[index]]} />}
      <View style={styles.title}>
        <TextView fontSize={tileSize.title} lineHeight={24} smallBold>
          {title}
        </TextView>
      </View>
      <Animated.View
        key={team}
        style={[
          styles.players,
          (count === 5 || count === 6) && styles.inThrees,
          !isReducedMotion && getFadeIn(index),
        ]}
      >
        {children}
      </Animated.View>
    </View>
  );
}

/** Bonus line, baulk line and middle line. Each is wider than the one before. */
const courtLines = [
  { left: '19.4%', right: '19.4%' },
  { left: '14.9%', right: '14.9%' },
  { left: '1.4%', right: '1.4%', height: 3, opacity: 0.9 },
] as const;

const styles = StyleSheet.create({
  line: { alignItems: 'center', gap: 8 },
  title: {
    height: 24,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: 'rgba(10, 16, 32, 0.6)',
  },
  players: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: tileSize.gap,
    rowGap: 8,
  },
  // Too narrow for four tiles, so that five or six wrap after three.
  inThrees: { maxWidth: 4 * tileSize.width + 3 * tileSize.gap - 1 },
  onCourt: {
    position: 'absolute',
    bottom: 18,
    height: 2,
    backgroundColor: '#FFF',
    opacity: 0.5,
  },
});
