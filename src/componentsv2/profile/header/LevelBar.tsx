import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

import { levelProgress } from '../../../core/levelProgress';
import type { SocialProfile } from '../../../core/records/social';
import { TextView } from '../../../ui/TextView';
import { levelColor } from '../../../ui/theme/levelColors';

const size = { width: 169.102, height: 32 };
/** Slanted stripes. */
const pattern = Array.from(
  { length: 9 },
  (_, index) => `M${index * 24 - 20} 32L${index * 24} 0h20l-20 32z`,
);

export function LevelBar({ profile }: { profile: SocialProfile }) {
  const level = profile.level || undefined;
  const progress = levelProgress(profile);
  const width = useSharedValue(0);
  const filled = useAnimatedStyle(() => ({ width: `${width.value}%` }));
  useEffect(() => {
    width.set(withTiming(progress, { duration: 300 }));
  }, [width, progress]);

  return (
    <View style={styles.bar}>
      <Animated.View style={[styles.fill, { backgroundColor: levelColor(level) }, filled]}>
        <Svg {...size} opacity={0.2}>
          <Path d={pattern.join('')} fill="#000" />
        </Svg>
      </Animated.View>
      <TextView smallBold>{`Level ${level ?? 1}`}</TextView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...size,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1.5,
    borderColor: 'rgba(255, 255, 255, 0.6)',
    borderRadius: 16,
    backgroundColor: '#000',
  },
  fill: { position: 'absolute', left: 0, top: 0, bottom: 0, overflow: 'hidden' },
});
