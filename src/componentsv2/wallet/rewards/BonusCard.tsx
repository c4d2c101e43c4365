import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Platform, Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { prefersReducedMotion } from '../../../ui/animations/prefersReducedMotion';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

export const cardGradients = [
  ['#5B2FD0', '#2C1573'],
  ['#128A74', '#0B4A3E'],
  ['#C2531F', '#6E2510'],
  ['#2F5BE0', '#16307F'],
] as const;

interface BonusCardProps {
  gradient: (typeof cardGradients)[number];
  /** Turns the card over as soon as it is set. */
  amount?: number;
  /** True for the card that the user has picked. */
  isOwn?: boolean;
  /** True if the user has picked another card. */
  isSmall?: boolean;
  label?: string;
  onPress?: () => void;
}

const isNative = Platform.OS !== 'web';

/** Returns a value that is animated to `target`. */
function useAnimatedValue(target: number, isSpring: boolean): Animated.Value {
  const [value] = useState(() => new Animated.Value(target));
  useEffect(() => {
    if (prefersReducedMotion()) {
      value.setValue(target);
      return;
    }
    const animation = isSpring
      ? Animated.spring(value, {
          toValue: target,
          friction: 8,
          tension: 10,
          useNativeDriver: isNative,
        })
      : Animated.timing(value, { toValue: target, duration: 500, useNativeDriver: isNative });
    animation.start();
    return () => animation.stop();
  }, [value, target, isSpring]);
  return value;
}

export function BonusCard(props: BonusCardProps) {
  const { gradient, amount, isOwn = false, isSmall = false, label, onPress } = props;
  const isTurned = amount !== undefined;
  const rotation = useAnimatedValue(isTurned ? 180 : 0, true);
  const scale = useAnimatedValue(isSmall ? 0.7 : 1, false);
  const side = (from: number) => ({
    transform: [
      { perspective: 800 },
      {
        rotateY: rotation.interpolate({
          inputRange: [0, 180],
          outputRange: [`${from}deg`, `${from + 180}deg`],
        }),
      },
    ],
  });
  const edge = isOwn ? '#FFF964' : '#FFF';

  return (
    <Animated.View style={{ transform: [{ scale }] }}>
      <Pressable
        accessibilityRole={onPress && 'button'}
        accessibilityLabel={onPress && label}
        disabled={!onPress}
        onPress={onPress}
        style={styles.place}
      >
        <Animated.View aria-hidden={isTurned} style={[styles.side, side(0)]}>
          <GradientCard colours={gradient} edge="#FFF">
            <Star size={56} colour={palette.yellow} />
          </GradientCard>
        </Animated.View>
        {isTurned && (
          <Animated.View style={[styles.side, side(180)]}>
            <GradientCard colours={gradient} edge={edge}>
              <View style={styles.bonus}>
                {amount > 0 ? (
                  <>
                    {isOwn && <TextView style={{ color: edge }}>You got</TextView>}
                    <TextView
                      smallBold
                      fontSize={isOwn ? 32 : 28}
                      numberOfLines={1}
                      adjustsFontSizeToFit
                      style={{ color: edge }}
                    >
                      {`₹${amount}`}
                    </TextView>
                  </>
                ) : (
                  <Image
                    accessibilityLabel="Nothing"
                    source={require('../../../imagesv2/profile/nothing-won.svg')}
                    style={styles.duck}
                  />
                )}
              </View>
              <View style={[styles.bar, { backgroundColor: edge }]}>
                <View style={[styles.seal, { backgroundColor: edge }]}>
                  <Star size={24} colour={gradient[0]} />
                </View>
              </View>
            </GradientCard>
          </Animated.View>
        )}
      </Pressable>
    </Animated.View>
  );
}

interface GradientCardProps {
  colours: BonusCardProps['gradient'];
  edge: string;
  children: ReactNode;
}

const GradientCard = ({ colours, edge, children }: GradientCardProps) => (
  <LinearGradient colors={colours} style={[styles.gradient, { borderColor: edge }]}>
    {children}
  </LinearGradient>
);

const Star = ({ size, colour }: { size: number; colour: string }) => (
  <Svg width={size} height={size} viewBox="-10 -10 20 20">
    <Path d="M0-10l3.1 6.3 6.9 1-5 4.9 1.2 6.9L0 5.8l-6.2 3.3 1.2-6.9-5-4.9 6.9-1z" fill={colour} />
  </Svg>
);

const styles = StyleSheet.create({
  place: { width: palette.windowWidth / 3 - 30, height: palette.windowHeight / 4 },
  side: { ...StyleSheet.absoluteFill, backfaceVisibility: 'hidden' },
  gradient: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 3,
    borderRadius: 14,
  },
  bonus: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4 },
  duck: { width: 72, height: 72 },
  bar: {
    alignSelf: 'stretch',
    height: 14,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 34,
  },
  seal: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
  },
});
