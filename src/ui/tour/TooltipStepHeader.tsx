import { StyleSheet, View } from 'react-native';

import { useHasLittleHeight } from '../hooks/useHasLittleHeight';
import { TextView } from '../TextView';
import { palette } from '../theme/palette';

const steps = [
  { text: 'Select a match', progress: '8%' },
  { text: 'Create a Squad', progress: '40%' },
  { text: 'Join a League', progress: '75%' },
] as const;

const isNarrow = palette.windowWidth < 360;

/** The progress of a new user towards the first league. `currentIndex` starts at 1. */
export function TooltipStepHeader({ currentIndex }: { currentIndex: number }) {
  if (useHasLittleHeight()) return null;
  return (
    <View style={styles.panel}>
      <View style={styles.steps}>
        {steps.map(({ text }, index) =>
          index + 1 === currentIndex ? (
            <View key={text} aria-current="step" style={styles.step}>
              <View style={styles.disc}>
                <TextView extraSmallBold style={styles.black}>
                  {currentIndex}
                </TextView>
              </View>
              <TextView smallBold fontSize={isNarrow ? 13 : 15} style={styles.black}>
                {text}
              </TextView>
            </View>
          ) : (
            <TextView key={text} fontSize={isNarrow ? 11 : 13} opacity={0.7} style={styles.black}>
              {text}
            </TextView>
          ),
        )}
      </View>
      <View style={styles.track}>
        <View style={[styles.fill, { width: steps[currentIndex - 1]?.progress ?? 0 }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    gap: 10,
    padding: 12,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: '#1BB134',
  },
  steps: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  step: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  disc: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: '#FFF',
  },
  // White text would be unreadable on this green.
  black: { color: '#000' },
  track: {
    height: 8,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: 'rgba(73, 193, 93, 1)',
  },
  fill: { height: '100%', borderRadius: 4, backgroundColor: 'rgba(255, 248, 13, 1)' },
});
