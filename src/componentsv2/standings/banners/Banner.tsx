import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { palette } from '../../../ui/theme/palette';

interface BannerProps {
  /** The background image. Its right end is never cropped. */
  background: number;
  height: number;
  onPress?: () => void;
  /** True if the banner contains buttons, which screen readers then find instead of the banner. */
  hasButtons?: boolean;
  /** The side from which the banner slides in when it is first shown. */
  from?: 'left' | 'right';
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const slidesIn = (translateX: number) =>
  ({ animationName: { from: { transform: [{ translateX }] } }, animationDuration: 600 }) as const;

const slides = { left: slidesIn(-palette.windowWidth), right: slidesIn(palette.windowWidth) };

export function Banner({
  background,
  height,
  onPress,
  hasButtons,
  from,
  style,
  children,
}: BannerProps) {
  const isReducedMotion = useReducedMotion();
  const bannerStyle = [styles.banner, { minHeight: height }];
  const content = (
    <>
      <Image
        source={background}
        contentFit="cover"
        contentPosition="right center"
        style={StyleSheet.absoluteFill}
      />
      {children}
    </>
  );
  return (
    <Animated.View style={[style, !!from && !isReducedMotion && slides[from]]}>
      {onPress ? (
        <Pressable
          accessible={!hasButtons}
          accessibilityRole={hasButtons ? undefined : 'button'}
          onPress={onPress}
          style={({ pressed }) => [bannerStyle, pressed && styles.pressed]}
        >
          {content}
        </Pressable>
      ) : (
        <View style={bannerStyle}>{content}</View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden', borderRadius: 12 },
  pressed: { opacity: 0.8 },
});
