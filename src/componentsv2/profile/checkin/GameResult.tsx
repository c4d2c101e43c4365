import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FlipInEasyY, useReducedMotion } from 'react-native-reanimated';

import type { CheckinClaimResult } from '../../../core/records/social';
import { celebrationAnimation } from '../../../ui/animations/celebrationAnimation';
import { LottieLoader } from '../../../ui/animations/LottieLoader';
import { useInsets } from '../../../ui/hooks/useInsets';
import { useLoopingAnimation } from '../../../ui/hooks/useLoopingAnimation';
import { Scroll } from '../../../ui/layout/Scroll';
import { ScreenModal } from '../../../ui/overlays/ScreenModal';
import { RoundCloseButton } from '../../../ui/RoundCloseButton';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { RewardIcon } from './RewardIcon';
import { formatEarnedReward, formatReward } from './rewards';

interface GameResultProps {
  result: CheckinClaimResult;
  onClose: () => void;
}

/** On small phones, the player would push the close button behind the navigation buttons. */
const hasRoomForPlayer = palette.windowHeight >= 660;

const turning = {
  animationName: { to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 10_000,
  animationTimingFunction: 'linear',
} as const;

export function GameResult({ result, onClose }: GameResultProps) {
  const { scores, claimed_reward: reward, nextTarget: next } = result;
  const isReducedMotion = useReducedMotion();
  const loop = useLoopingAnimation();
  const { top, bottom } = useInsets();
  const fade = FadeIn.delay(isReducedMotion ? 0 : 2000).duration(1000);
  return (
    <ScreenModal onBack={onClose}>
      <View aria-modal style={styles.veil}>
        <View style={styles.behind}>
          <Animated.View style={[styles.rays, loop(turning)]}>
            <Image
              source={require('../../../imagesv2/profile/result-rays.svg')}
              style={styles.full}
            />
          </Animated.View>
        </View>
        {reward?.reward_type !== 'duck' && !isReducedMotion && (
          <View style={styles.confetti}>
            <LottieLoader source={celebrationAnimation} />
          </View>
        )}
        <Scroll
          contentContainerStyle={[styles.page, { paddingTop: 8 + top, paddingBottom: 8 + bottom }]}
        >
          {hasRoomForPlayer && (
            <Image
              source={require('../../../imagesv2/profile/check-in-player.svg')}
              style={styles.player}
            />
          )}
          <Animated.View entering={FlipInEasyY.duration(2000)} style={styles.hexagon}>
            <Image
              source={require('../../../imagesv2/profile/result-hexagon.svg')}
              style={StyleSheet.absoluteFill}
            />
            <TextView h2 style={tabular}>{`${scores?.latest ?? 0} Points`}</TextView>
            <RewardIcon type={reward?.reward_type} size={64} />
            <TextView light>You Got</TextView>
            <TextView smallBold fontSize={24} numberOfLines={1} adjustsFontSizeToFit>
              {formatEarnedReward(result)}
            </TextView>
          </Animated.View>
          <Animated.View entering={fade} style={styles.next}>
            {next?.maximumReward ? (
              <TextView h3 align="center" style={styles.yellow}>
                Let’s play again to earn more rewards
              </TextView>
            ) : (
              <>
                <TextView smallBold fontSize={20} style={styles.yellow}>
                  Next Target
                </TextView>
                <View style={styles.target}>
                  <TextView light>{`Score ${next?.score ?? 0} Points to get`}</TextView>
                  <RewardIcon type={next?.reward_type} size={24} />
                  <TextView smallBold>
                    {formatReward(next?.reward_type, next?.reward_count)}
                  </TextView>
                </View>
              </>
            )}
          </Animated.View>
          <RoundCloseButton onPress={onClose} style={styles.close} />
        </Scroll>
      </View>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.9)' },
  full: { width: '100%', height: '100%' },
  behind: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  /** Moves the centre of the rays behind the hexagon. */
  rays: { width: 1200, height: 1200, marginBottom: 96 },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24 },
  player: { zIndex: 1, width: 118, height: 148, marginBottom: -28 },
  hexagon: { width: 250, height: 250, alignItems: 'center', justifyContent: 'center', gap: 6 },
  next: { minHeight: 100, alignItems: 'center', gap: 12, marginTop: 24 },
  target: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderColor: palette.divider,
    borderRadius: 24,
    backgroundColor: palette.card,
  },
  yellow: { color: palette.yellow },
  close: { marginTop: 16 },
  confetti: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
