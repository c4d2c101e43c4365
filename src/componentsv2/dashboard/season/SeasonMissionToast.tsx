import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import type { MissionProgressNotice } from '../../../core/records/user';
import { MissionPicture } from '../../../ui/game/MissionPicture';
import { useCountUp } from '../../../ui/hooks/useCountUp';
import { TextView } from '../../../ui/TextView';

const DURATION = 3000;

const slideIn = {
  animationName: { from: { transform: [{ translateY: 200 }] } },
  animationDuration: 300,
  animationTimingFunction: 'ease-out',
} as const;
const slideOut = {
  animationName: { to: { transform: [{ translateY: 200 }] } },
  animationDuration: 300,
  animationTimingFunction: 'ease-in',
  animationFillMode: 'forwards',
} as const;

/** From 0 to 100. */
function getPercentage({ progress, max_limit }: MissionProgressNotice): number {
  const percentage = (Number(progress) / Number(max_limit)) * 100;
  return Number.isNaN(percentage) ? 0 : Math.min(Math.max(percentage, 0), 100);
}

interface SeasonMissionToastProps {
  mission?: MissionProgressNotice;
  /** True if another toast below already has the dark gradient. */
  isAbove?: boolean;
}

/** Shows the progress of a mission at the bottom of the screen for three seconds. */
export function SeasonMissionToast({ mission, isAbove }: SeasonMissionToastProps) {
  return mission && <Progress mission={mission} isAbove={isAbove} />;
}

function Progress(props: SeasonMissionToastProps & { mission: MissionProgressNotice }) {
  const { mission, isAbove } = props;
  const { color, wrapper_image, card_image } = mission.mission_details ?? {};
  const percentage = useCountUp(getPercentage(mission), 200);
  const isReducedMotion = useReducedMotion();
  const [isClosing, setClosing] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setClosing(true), DURATION);
    return () => clearTimeout(timer);
  }, []);
  if (isClosing && isReducedMotion) return null;

  return (
    <Animated.View
      accessibilityLiveRegion="polite"
      style={[styles.toast, !isReducedMotion && (isClosing ? slideOut : slideIn)]}
    >
      {!isAbove && (
        <LinearGradient
          colors={['transparent', 'rgba(0,0,0,0.4)', '#000']}
          locations={[0, 0.2, 1]}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={[styles.card, { backgroundColor: color || 'green' }]}>
        <View style={styles.header}>
          <MissionPicture
            percentage={percentage}
            card={card_image}
            cover={wrapper_image}
            {...size}
          />
          <View style={styles.texts}>
            <TextView h3 truncate>
              {mission.mission_name}
            </TextView>
            <TextView small>{Math.round(percentage)}% Complete</TextView>
          </View>
        </View>
        <TextView extraSmall truncate2 opacity={0.6}>
          {mission.message}
        </TextView>
      </View>
    </Animated.View>
  );
}

const size = { width: 42, height: 64 };

const styles = StyleSheet.create({
  toast: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 170,
    justifyContent: 'flex-end',
    alignItems: 'center',
    paddingBottom: 20,
    pointerEvents: 'none',
  },
  card: { width: '90%', gap: 8, padding: 12, borderRadius: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
});
