import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { useInsets } from '../hooks/useInsets';
import { useSlideUp } from '../hooks/useSlideUp';
import { palette } from '../theme/palette';

interface SlideUpCardProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * A card that slides up to the middle of the screen, in front of a backdrop that covers its parent.
 * Scrolls if it is higher than the screen.
 */
export function SlideUpCard({ style, children }: SlideUpCardProps) {
  const slidingStyle = useSlideUp(palette.screenHeight, 600);
  const { top, bottom } = useInsets();
  return (
    <ScrollView
      aria-modal
      bounces={false}
      showsVerticalScrollIndicator={false}
      style={styles.veil}
      contentContainerStyle={[styles.middle, { paddingTop: 8 + top, paddingBottom: 8 + bottom }]}
    >
      <Animated.View style={[styles.card, slidingStyle, style]}>{children}</Animated.View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  veil: { position: 'absolute', inset: 0, zIndex: 100, backgroundColor: 'rgba(0,0,0,0.6)' },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  card: { width: '90%' },
});
