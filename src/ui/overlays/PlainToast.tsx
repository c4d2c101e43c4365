import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { useModalInsets } from '../hooks/useModalInsets';
import { Icon } from '../Icon';
import { TextView } from '../TextView';
import { icons, miscIcons } from '../theme/icons';

interface PlainToastProps {
  title?: string;
  description?: string;
  isSuccess?: boolean;
  hideErrorMessage: () => void;
  getAge?: () => number;
  isAtBottom?: boolean;
}

export function PlainToast(props: PlainToastProps) {
  const { title, description, isSuccess, hideErrorMessage, getAge = () => 0, isAtBottom } = props;
  const { top, bottom } = useModalInsets();
  const [age] = useState(getAge);
  const offset = useSharedValue(age > 0 ? 0 : isAtBottom ? 150 : -150);
  const slidingStyle = useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hide = useEffectEvent(() => hideErrorMessage());
  const startTimer = useEffectEvent(() =>
    setTimeout(() => hide(), (isSuccess ? 3600 : 4000) - age),
  );

  useEffect(() => {
    offset.set(withTiming(0, { duration: 400, easing: Easing.out(Easing.cubic) }));
    timer.current = startTimer();
    return () => clearTimeout(timer.current);
  }, [offset]);

  const dismiss = () => {
    clearTimeout(timer.current);
    hideErrorMessage();
  };

  // Above a button at the bottom of the screen.
  const position = isAtBottom ? { bottom: 72 + bottom } : { top };
  const toastStyle = isSuccess ? styles.success : styles.failure;
  const squareStyle = isSuccess ? styles.successSquare : styles.failureSquare;
  return (
    <Animated.View role="alert" style={[styles.band, position, slidingStyle]}>
      <Pressable accessibilityRole="button" onPress={dismiss} style={[styles.toast, toastStyle]}>
        <View style={[styles.square, squareStyle]}>
          <Icon
            name={isSuccess ? miscIcons.tickWhite : miscIcons.exclamation}
            width={40}
            height={40}
          />
        </View>
        <View style={styles.texts}>
          <TextView smallBold>{title}</TextView>
          {!!description && <TextView extraSmall>{description}</TextView>}
        </View>
        <Icon name={icons.close} width={18} height={18} style={styles.close} />
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    // Tooltips have 1600.
    zIndex: 1700,
    left: 0,
    right: 0,
    padding: 15,
    pointerEvents: 'box-none',
  },
  toast: { minHeight: 80, flexDirection: 'row', borderRadius: 4, overflow: 'hidden' },
  square: { width: 70, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, justifyContent: 'center', gap: 2, padding: 12 },
  close: { margin: 8 },
  success: { backgroundColor: '#02951A' },
  successSquare: { backgroundColor: '#017614' },
  failure: { backgroundColor: '#CB3D0E' },
  failureSquare: { backgroundColor: '#A1300B' },
});
