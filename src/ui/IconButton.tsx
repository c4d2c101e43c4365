import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';

import { useAfterRender } from './hooks/useAfterRender';

interface IconAreaProps {
  width?: number;
  height?: number;
  bgColor?: string;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  children?: ReactNode;
}

/** Buttons need an accessibility label, since an icon has no text. */
type IconButtonProps = IconAreaProps &
  (
    | { onPress?: undefined; accessibilityLabel?: undefined }
    | { onPress: (() => void) | undefined; accessibilityLabel: string }
  );

/** In points. Smaller buttons get a larger touch area. */
const touchSize = 44;
const hitSlopFor = (size = touchSize) => Math.max(0, (touchSize - size) / 2);

export function IconButton(props: IconButtonProps) {
  const { width, height, bgColor = 'transparent', children } = props;
  const press = useAfterRender(() => !props.disabled && props.onPress?.());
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
      onPress={press}
      style={style}
    >
      {children}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
});
