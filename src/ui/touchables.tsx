import type { ReactNode } from 'react';
import {
  Pressable,
  StyleSheet,
  TouchableHighlight,
  TouchableOpacity,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { device } from '../platform/device';

interface TouchProps {
  onPress: () => void;
  /** The element looks the same, but its callbacks are not called. */
  disabled?: boolean;
  flex?: number;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  'aria-selected'?: boolean;
  children?: ReactNode;
}

const shared = (props: TouchProps) => ({
  accessibilityRole: 'button' as const,
  accessibilityLabel: props.accessibilityLabel,
  'aria-selected': props['aria-selected'],
  onPress: () => {
    if (!props.disabled) props.onPress();
  },
  style: [styles.row, !!props.flex && { flex: props.flex }, props.style],
});

export function TouchOpacity(props: TouchProps) {
  return (
    <TouchableOpacity {...shared({ ...props, style: [styles.centred, props.style] })}>
      {props.children}
    </TouchableOpacity>
  );
}

export function TouchWithoutFeedback(props: TouchProps) {
  return <Pressable {...shared(props)}>{props.children}</Pressable>;
}

const longPressAction = [{ name: 'longpress' }];

export function TouchableOpacityLongPress(props: TouchProps & { onLongPress: () => void }) {
  const longPress = () => {
    device.vibrate(50);
    if (!props.disabled) props.onLongPress();
  };
  return (
    <TouchableOpacity
      {...shared({ ...props, style: [styles.centred, props.style] })}
      delayLongPress={150}
      onLongPress={longPress}
      // With a screen reader, Android sends this action instead of a long touch.
      accessibilityActions={longPressAction}
      onAccessibilityAction={longPress}
    >
      {props.children}
    </TouchableOpacity>
  );
}

export function TouchHighlight(props: TouchProps) {
  return (
    <TouchableHighlight {...shared(props)}>
      <View style={styles.row}>{props.children}</View>
    </TouchableHighlight>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row' },
  centred: { alignItems: 'center' },
});
