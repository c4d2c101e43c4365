import { Pressable, StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { palette } from '../theme/palette';

interface Toggle {
  tabChange: (event: GestureResponderEvent) => void;
  accessibilityLabel?: string;
}

/** With `from`, `selectedTab` is a boolean, and true is on the left. */
type ToggleButtonProps = Toggle &
  ({ from?: undefined; selectedTab?: 1 | 2 } | { from: string; selectedTab?: boolean });

export function ToggleButton(props: ToggleButtonProps) {
  const isRight = props.from ? !props.selectedTab : props.selectedTab === 2;
  const isOn = props.from ? !!props.selectedTab : isRight;
  const colour = props.from || isRight ? palette.secondary : palette.primary;

  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={props.accessibilityLabel}
      aria-checked={isOn}
      hitSlop={6}
      onPress={props.tabChange}
      style={({ pressed }) => [styles.track, { borderColor: colour }, pressed && styles.pressed]}
    >
      <View style={[styles.knob, { backgroundColor: colour }, isRight && styles.right]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  track: {
    width: 64,
    height: 32,
    padding: 4,
    borderRadius: 32,
    borderWidth: 0.8,
    backgroundColor: '#11182B',
  },
  pressed: { opacity: 0.5 },
  knob: { width: 22, height: 22, borderRadius: 11 },
  right: { transform: [{ translateX: 32 }] },
});
