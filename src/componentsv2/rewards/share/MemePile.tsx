import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';

import type { InfluencerPost } from '../../../core/records/social';
import { prefersReducedMotion } from '../../../ui/animations/prefersReducedMotion';
import { SwipeDeck } from '../../../ui/layout/SwipeDeck';
import { TextView } from '../../../ui/TextView';
import { MEME_RADIUS, MemeCard } from './MemeCard';

interface MemePileProps {
  deck: readonly InfluencerPost[];
  /** Called with the index of the new top card, and with -1 while the cards move. */
  onMove: (position: number) => void;
}

const SETTLE_DELAY = 200;

export function MemePile({ deck, onMove }: MemePileProps) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isMoving, setMoving] = useState(false);
  const [heading] = useState(() => new Animated.Value(1));
  useEffect(() => () => clearTimeout(timer.current), []);

  const move = (index: number) => {
    clearTimeout(timer.current);
    setMoving(true);
    heading.setValue(0);
    onMove(-1);
    timer.current = setTimeout(() => {
      setMoving(false);
      onMove((index + 1) % deck.length);
      Animated.timing(heading, {
        toValue: 1,
        duration: prefersReducedMotion() ? 0 : 250,
        easing: Easing.out(Easing.cubic),
        useNativeDriver: Platform.OS !== 'web',
      }).start();
    }, SETTLE_DELAY);
  };
  const translateY = heading.interpolate({ inputRange: [0, 1], outputRange: [-8, 0] });

  return (
    <>
      <View style={styles.pile}>
        <SwipeDeck
          cards={deck}
          renderCard={(card, index) => <MemeCard {...{ card, index }} />}
          onSwiped={move}
          radius={MEME_RADIUS}
        />
      </View>
      <Animated.View
        aria-hidden={isMoving}
        style={{ opacity: heading, transform: [{ translateY }] }}
      >
        <TextView h3 align="center" mt={24} mb={8}>
          Share your referral code 👇
        </TextView>
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({ pile: { alignItems: 'center', marginTop: 24 } });
