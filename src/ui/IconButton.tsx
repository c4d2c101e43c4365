import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';

interface IconAreaProps {
  width?: number;
  height?: number;
  bgColor?: string;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  children?: ReactNode;
}

/** What can be pressed says what it does: an icon alone has no name. */
type IconButtonProps = IconAreaProps &
  (
    | { onPress?: undefined; accessibilityLabel?: undefined }
    | { onPress: (() => void) | undefined; accessibilityLabel: string }
  );

/** Smaller ones can be hit as if they were this large. */
const touchSize = 44;
const hitSlopFor = (size = touchSize) => Math.max(0, (touchSize - size) / 2);

/** A touch area around an icon. Without an action it only keeps the place. */
export function IconButton(props: IconButtonProps) {
  const { width, height, bgColor = 'transparent', children } = props;
  const style = [styles.centred, props.style, { width, height, backgroundColor: bgColor }];
  if (!props.onPress) return <View style={style}>{children}</View>;

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={props.accessibilityLabel}
      disabled={props.disabled}
      hitSlop={{
        left: hitSlopFor(width),
        right: hitSlopFor(width),
        top: hitSlopFor(height),
        bottom: hitSlopFor(height),
      }}
      onPress={props.onPress}
      style={style}
    >
      {children}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
});
