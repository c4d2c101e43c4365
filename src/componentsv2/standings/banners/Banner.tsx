import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { palette } from '../../../ui/palette';

interface BannerProps {
  /** The picture under it, whose right end stays in sight. */
  ground: number;
  height: number;
  onPress?: () => void;
  /** It holds buttons of its own, which screen readers find instead. */
  hasButtons?: boolean;
  /** The side from which it slides in when it is first shown, one screen away. */
  from?: 'left' | 'right';
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const slidesIn = (translateX: number) =>
  ({ animationName: { from: { transform: [{ translateX }] } }, animationDuration: 600 }) as const;

const slides = { left: slidesIn(-palette.windowWidth), right: slidesIn(palette.windowWidth) };

/** What a match or a league has come to. As wide as its place. */
export function Banner({
  ground,
  height,
  onPress,
  hasButtons,
  from,
  style,
  children,
}: BannerProps) {
  const isStill = useReducedMotion();
  const look = [styles.banner, { minHeight: height }];
  const content = (
    <>
      <Image
        source={ground}
        contentFit="cover"
        contentPosition="right center"
        style={StyleSheet.absoluteFill}
      />
      {children}
    </>
  );
  return (
    <Animated.View style={[style, !!from && !isStill && slides[from]]}>
      {onPress ? (
        <Pressable
          accessible={!hasButtons}
          accessibilityRole={hasButtons ? undefined : 'button'}
          onPress={onPress}
          style={({ pressed }) => [look, pressed && styles.pressed]}
        >
          {content}
        </Pressable>
      ) : (
        <View style={look}>{content}</View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden', borderRadius: 12 },
  pressed: { opacity: 0.8 },
});
