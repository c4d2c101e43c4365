import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { isHighestLevel, levelProgress } from '../../../core/levelProgress';
import type { ProfileStats } from '../../../core/records/profileStats';
import { useIntervalCount } from '../../../ui/hooks/useIntervalCount';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { icons } from '../../../ui/theme/icons';
import { levelColor } from '../../../ui/theme/levelColors';
import { palette } from '../../../ui/theme/palette';

type Mode = 'xp-text' | 'xp' | 'level';
const modes: readonly Mode[] = ['xp-text', 'xp', 'level'];
const MODE_DURATION = 5000;

const fade = { animationName: { from: { opacity: 0 } }, animationDuration: 500 } as const;

/**
 * Shows the progress to the next level in three ways, one after the other. At the highest level,
 * the missing XP are left out.
 */
export function XpLine({ stats }: { stats: ProfileStats }) {
  const turn = useIntervalCount(MODE_DURATION);
  const isReducedMotion = useReducedMotion();
  const shownModes = isHighestLevel(stats) ? modes.slice(1) : modes;

  return (
    <Animated.View key={turn} style={[styles.line, !isReducedMotion && fade]}>
      <XpContent mode={shownModes[turn % shownModes.length]} stats={stats} />
    </Animated.View>
  );
}

const Badge = () => <SvgDrawing svg={icons.xpBadge} width={16} height={16} />;

function XpContent({ mode, stats }: { mode?: Mode; stats: ProfileStats }) {
  const { level, xp_earned: xp = 0, xp_for_next_level: nextLevelXp = 0 } = stats;
  if (mode === 'xp') {
    return (
      <>
        <TextView extraSmallBold style={tabular}>
          {xp}
        </TextView>
        <Badge />
      </>
    );
  }
  if (mode === 'level') {
    return (
      <View style={styles.track}>
        <View
          style={[
            styles.fill,
            { width: `${levelProgress(stats)}%`, backgroundColor: levelColor(level) },
          ]}
        />
        <Image
          source={require('../../../imagesv2/dashboard/level_pattern.svg')}
          style={StyleSheet.absoluteFill}
        />
        <TextView extraSmallBold fontSize={10} style={styles.level}>
          Level {level ?? 1}
        </TextView>
      </View>
    );
  }
  return (
    <>
      <TextView extraSmallLight>you need</TextView>
      <TextView extraSmallBold style={tabular}>
        {nextLevelXp - xp}
      </TextView>
      <Badge />
      {stats.reward_for_this_level ? (
        <>
          <TextView extraSmallLight>to Get</TextView>
          <TextView extraSmallBold style={[tabular, styles.reward]}>
            ₹{stats.reward_for_this_level}
          </TextView>
        </>
      ) : (
        <TextView extraSmallLight truncate>
          to reach next level
        </TextView>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  line: { height: 20, flexDirection: 'row', alignItems: 'center', gap: 4 },
  track: {
    width: 132,
    height: 16,
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  fill: { position: 'absolute', left: 0, top: 0, bottom: 0, borderRadius: 8 },
  level: { marginLeft: 8 },
  reward: { color: palette.yellow },
});
