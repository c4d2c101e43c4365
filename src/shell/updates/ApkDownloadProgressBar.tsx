import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { TextView } from '../../ui/TextView';
import { tabular } from '../../ui/theme/fonts';
import { palette } from '../../ui/theme/palette';

interface Props {
  started?: boolean;
  downloadComplete?: boolean;
}

/** The progress is an estimate based on time, since Android reports none. */
export function ApkDownloadProgressBar({ started = false, downloadComplete = false }: Props) {
  const [value] = useState(() => new Animated.Value(1));
  const [percent, setPercent] = useState(0);

  useEffect(() => {
    const listener = value.addListener((progress) => setPercent(Math.round(progress.value)));
    return () => value.removeListener(listener);
  }, [value]);

  useEffect(() => {
    if (!started && !downloadComplete) return;
    const animateTo = (toValue: number, duration: number) =>
      Animated.timing(value, {
        toValue,
        duration,
        easing: Easing.ease,
        useNativeDriver: false,
      });
    const animation = downloadComplete
      ? animateTo(100, 200)
      : Animated.sequence([animateTo(50, 40_000), animateTo(95, 30_000)]);
    animation.start();
    return () => animation.stop();
  }, [value, started, downloadComplete]);

  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={styles.row}
    >
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${percent}%` }]} />
      </View>
      <TextView smallBold align="right" style={styles.label}>
        {percent}%
      </TextView>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  track: {
    flex: 1,
    height: 10,
    overflow: 'hidden',
    borderRadius: 5,
    backgroundColor: palette.emptyState,
  },
  fill: { height: 10, borderRadius: 5, backgroundColor: palette.secondary },
  label: { width: 44, ...tabular },
});
