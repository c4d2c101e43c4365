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
  /** Keeps the callbacks from being called. */
  disabled?: boolean;
  flex?: number;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  children?: ReactNode;
}

const shared = ({ onPress, disabled = false, accessibilityLabel }: TouchProps) => ({
  accessibilityRole: 'button' as const,
  accessibilityLabel,
  onPress: () => {
    if (!disabled) onPress();
  },
});

export function TouchOpacity(props: TouchProps) {
  return (
    <TouchableOpacity
      {...shared(props)}
      style={[styles.row, styles.centred, props.flex ? { flex: props.flex } : null, props.style]}
    >
      {props.children}
    </TouchableOpacity>
  );
}

export function TouchWithoutFeedback(props: TouchProps) {
  return (
    <Pressable
      {...shared(props)}
      style={[styles.row, props.flex ? { flex: props.flex } : null, props.style]}
    >
      {props.children}
    </Pressable>
  );
}

export function TouchableOpacityLongPress(props: TouchProps & { onLongPress(): void }) {
  return (
    <TouchableOpacity
      {...shared(props)}
      delayLongPress={150}
      onLongPress={() => {
        device.vibrate(50);
        if (!props.disabled) props.onLongPress();
      }}
      style={[styles.row, styles.centred, props.flex ? { flex: props.flex } : null, props.style]}
    >
      {props.children}
    </TouchableOpacity>
  );
}

export function TouchHighlight(props: TouchProps) {
  return (
    <TouchableHighlight
      {...shared(props)}
      style={[styles.row, props.flex ? { flex: props.flex } : null, props.style]}
    >
      <View style={styles.row}>{props.children}</View>
    </TouchableHighlight>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row' },
  centred: { alignItems: 'center' },
});
