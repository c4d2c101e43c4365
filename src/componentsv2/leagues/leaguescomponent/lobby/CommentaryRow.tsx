/*
 * Draws one ball of the commentary as a strip of logo and text. `parseBall` supplies the over and
 * whether a wicket fell, which changes the text's weight and background. A hook returns extra
 * styles for the two halves, driven by three values that run from 0 to 1. The ids of shown balls
 * are kept for the whole module, so a row that is mounted again appears at rest.
 */
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';

import type { ChatMessage } from '../../../../api/chat/messages';
import { prefersReducedMotion } from '../../../../ui/animations/prefersReducedMotion';
import { TextView } from '../../../../ui/TextView';
import { palette } from '../../../../ui/theme/palette';
import { parseBall } from './feed';

interface CommentaryRowProps {
  message: ChatMessage;
  /** Animates the row when it is first shown. */
  isNewest: boolean;
}

/** The ids of messages that have been animated. */
const animatedBalls = new Set<string>();

/** Describes one ball, beside the logo of the batting team. */
export function CommentaryRow({ message, isNewest }: CommentaryRowProps) {
  const { over, isWicket } = parseBall(message);
  const animation = useEntranceAnimation(message.id, isNewest);
  return (
    <View style={styles.row}>
      <Animated.View style={[styles.side, animation.picture]}>
        <Image source={message.replyTo} contentFit="contain" style={styles.picture} />
      </Animated.View>
      <Animated.View style={[styles.ball, isWicket && styles.wicket, animation.ball]}>
        <TextView fontSize={10} opacity={0.6}>
          {over} Overs
        </TextView>
        <TextView small={!isWicket} smallBold={isWicket} fontSize={12}>
          {message.content}
        </TextView>
      </Animated.View>
    </View>
  );
}

/** The logo rises, waits, and moves to the left. Then the text slides out from behind it. */
function useEntranceAnimation(id: string, isNewest: boolean) {
  // Decided once, on mount, before the effect below adds the id. When a newer ball arrives and
  // `isNewest` turns false, an entrance under way still runs to its end.
  const [isAnimated] = useState(
    () => isNewest && !animatedBalls.has(id) && !prefersReducedMotion(),
  );
  // State keeps the same three values across renders. Without an entrance they start at 1, the
  // position of rest.
  const [[rise, slide, text]] = useState(() =>
    [0, 1, 2].map(() => new Animated.Value(isAnimated ? 0 : 1)),
  );
  useEffect(() => {
    // Also records balls that were shown without an entrance, so they do not play one on a later
    // mount.
    animatedBalls.add(id);
    // The array holds three values in any case; the checks on them only narrow their types.
    if (!isAnimated || !rise || !slide || !text) return;
    const easing = Easing.out(Easing.cubic);
    // The native driver can run these animations because only opacity and transforms change. The
    // web has no native driver.
    const animate = (value: Animated.Value, delay: number, duration: number) =>
      Animated.timing(value, {
        toValue: 1,
        delay,
        duration,
        easing,
        useNativeDriver: Platform.OS !== 'web',
      });
    // The logo rises from 0 to 400 ms, rests until 1000 and slides until 1400. The text starts 100
    // ms after the slide and ends at 1600.
    const entrance = Animated.parallel([
      animate(rise, 0, 400),
      animate(slide, 1000, 400),
      animate(text, 1100, 500),
    ]);
    entrance.start();
    // Stops the values when the row unmounts in the middle of its entrance.
    return () => entrance.stop();
  }, [id, isAnimated, rise, slide, text]);

  // No extra styles are needed at rest, so the row keeps its plain layout.
  if (!isAnimated || !rise || !slide || !text) return {};
  // Turns progress into a remaining distance: with -40, a value of 0 gives -40, 0.5 gives -20 and
  // 1 gives 0.
  const offsetFrom = (value: Animated.Value, distance: number) =>
    value.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  // In a window 400 points wide, the logo starts 400 / 2 - 60 = 140 points to the right of its
  // place and 50 below it. The text starts transparent and 40 points to the left.
  return {
    picture: {
      transform: [
        { translateX: offsetFrom(slide, palette.windowWidth / 2 - 60) },
        { translateY: offsetFrom(rise, 50) },
      ],
    },
    ball: { opacity: text, transform: [{ translateX: offsetFrom(text, -40) }] },
  };
}

/**
 * The `zIndex` of `side` keeps the logo above the text, which comes out from under it. The text's
 * `minHeight` equals the logo's 42 points, so a single line fills the strip.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginVertical: 5, marginHorizontal: 12 },
  side: {
    zIndex: 1,
    width: 42,
    height: 42,
    padding: 5,
    borderTopLeftRadius: 6,
    borderBottomLeftRadius: 6,
    backgroundColor: palette.emptyState,
  },
  picture: { flex: 1 },
  ball: {
    flex: 1,
    minHeight: 42,
    justifyContent: 'center',
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderLeftWidth: 0,
    borderColor: palette.hairline,
    borderTopRightRadius: 6,
    borderBottomRightRadius: 6,
    backgroundColor: '#0E1730',
  },
  wicket: { backgroundColor: '#B92405' },
});
