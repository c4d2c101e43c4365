import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ContainerProps } from '../../../ui/Container';
import { palette } from '../../../ui/palette';
import { Screen } from '../../../ui/Screen';

interface PrivateLeagueScreenProps extends Omit<ContainerProps, 'style'> {
  /** Name, kind, squad, form; the league itself is the fifth. */
  step: 1 | 2 | 3 | 4;
  children: ReactNode;
}

/** The frame of every step on the way to a private league. */
export const PrivateLeagueScreen = ({ step, children, ...rest }: PrivateLeagueScreenProps) => (
  <Screen title="Private League" {...rest}>
    <View
      accessibilityRole="progressbar"
      accessibilityLabel="Step"
      aria-valuemin={0}
      aria-valuemax={5}
      aria-valuenow={step}
      style={styles.steps}
    >
      {[1, 2, 3, 4, 5].map((number) => (
        <View key={number} style={[styles.step, number <= step && styles.done]} />
      ))}
    </View>
    {children}
  </Screen>
);

const styles = StyleSheet.create({
  steps: {
    height: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 16,
    backgroundColor: palette.darkforeground,
  },
  step: { flex: 1, height: 4, borderRadius: 2, backgroundColor: 'rgba(255, 255, 255, 0.16)' },
  done: { backgroundColor: palette.secondary },
});
