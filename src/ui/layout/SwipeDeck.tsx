import { useEffect, useState, type ReactNode } from 'react';
import {
  Animated,
  Easing,
  PanResponder,
  Platform,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { prefersReducedMotion } from '../animations/prefersReducedMotion';
import { palette } from '../theme/palette';
import { claimResponder } from './responders';

interface SwipeDeckProps<Card> {
  cards: readonly Card[];
  renderCard: (card: Card, index: number) => ReactNode;
  onSwiped?: (index: number) => void;
  radius: number;
}

const VISIBLE_CARDS = 3;
const angles = ['0deg', '5deg', '-5deg'];

/** In browsers, the deck handles horizontal swipes and the page scrolls vertically. */
const webTouchStyle = Platform.select({ web: { touchAction: 'pan-y' } as ViewStyle });

const animate = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, {
    toValue,
    duration: prefersReducedMotion() ? 0 : duration,
    easing: Easing.out(Easing.cubic),
    useNativeDriver: Platform.OS !== 'web',
  });

/**
 * A stack of cards. The top card can be swiped away to either side. After the last card, the first
 * one follows.
 */
export function SwipeDeck<Card>({ cards, renderCard, onSwiped, radius }: SwipeDeckProps<Card>) {
  const [swipeCount, setSwipeCount] = useState(0);
  const top = cards.length === 0 ? 0 : swipeCount % cards.length;

  const leave = () => {
    setSwipeCount(swipeCount + 1);
    onSwiped?.(top);
  };
  const pile = cards.length === 0 ? [] : Array.from({ length: VISIBLE_CARDS }, (_, depth) => depth);

  return (
    <View style={webTouchStyle}>
      {pile
        .map((depth) => {
          const index = (top + depth) % cards.length;
          return (
            // The key stays the same while a card moves up, so that its image is not loaded again.
            <PileCard key={swipeCount + depth} depth={depth} onLeft={leave} radius={radius}>
              {renderCard(cards[index]!, index)}
            </PileCard>
          );
        })
        .reverse()}
    </View>
  );
}

interface PileCardProps {
  depth: number;
  onLeft: () => void;
  radius: number;
  children: ReactNode;
}

function PileCard({ depth, onLeft, radius, children }: PileCardProps) {
  const [offset] = useState(() => new Animated.Value(0));
  const [animatedDepth] = useState(() => new Animated.Value(depth));
  useEffect(() => animate(animatedDepth, depth, 250).start(), [animatedDepth, depth]);
  const width = palette.windowWidth;

  const leave = (side: number) =>
    animate(offset, side * width * 1.3, 200).start(({ finished }) => finished && onLeft());
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 8 && Math.abs(dx) > Math.abs(dy),
    onPanResponderTerminationRequest: () => false,
    onPanResponderMove: (_, { dx }) => offset.setValue(dx),
    onPanResponderRelease: (_, { dx, vx }) => {
      const isFar = Math.abs(dx) > width / 4 || Math.abs(vx) > 0.5;
      if (isFar) leave(Math.sign(dx));
      else animate(offset, 0, 200).start();
    },
    onPanResponderTerminate: () => animate(offset, 0, 200).start(),
  });

  const tilt = offset.interpolate({
    inputRange: [-width, width],
    outputRange: ['-15deg', '15deg'],
  });
  const restingAngle = animatedDepth.interpolate({ inputRange: [0, 1, 2], outputRange: angles });
  const shadeOpacity = animatedDepth.interpolate({
    inputRange: [0, 1],
    outputRange: [0, 0.3],
    extrapolate: 'clamp',
  });

  return (
    <Animated.View
      {...(depth === 0 && panHandlers)}
      // Only the top card is accessible.
      aria-hidden={depth > 0}
      style={[
        depth > 0 && styles.under,
        { transform: [{ translateX: offset }, { rotate: tilt }, { rotate: restingAngle }] },
      ]}
    >
      <View {...claimResponder}>{children}</View>
      <Animated.View style={[styles.shade, { opacity: shadeOpacity, borderRadius: radius }]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  shade: { ...StyleSheet.absoluteFill, backgroundColor: palette.background, pointerEvents: 'none' },
  under: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
