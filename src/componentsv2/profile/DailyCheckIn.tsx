import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { callAllEvents } from '../../core/analytics';
import { screen } from '../../platform/screen';
import { FocusEvents, useIsFocused } from '../../shell/NavigationService';
import type { SocialScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { CountDown } from '../../ui/game/CountDown';
import { useEnsureLoaded } from '../../ui/hooks/useEnsureLoaded';
import { useLoopingAnimation } from '../../ui/hooks/useLoopingAnimation';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { Loader } from '../../ui/Loader';
import { TextView } from '../../ui/TextView';
import { palette } from '../../ui/theme/palette';
import { TryAgain } from '../../ui/TryAgain';
import { Arena } from './checkin/Arena';
import { CheckinRewardsSheet } from './checkin/CheckinRewardsSheet';
import { PlayButton } from './checkin/PlayButton';
import { Scores } from './checkin/Scores';
import { StreakRing } from './checkin/StreakRing';
import { SwipeToReplay } from './checkin/SwipeToReplay';
import { useShareScreen } from './checkin/useShareScreen';

const pulse = {
  animationName: { '50%': { transform: [{ scale: 1.06 }] } },
  animationDuration: 1000,
} as const;

export function DailyCheckIn(props: SocialScreenProps) {
  const { navigation, actions, userReducer, socialReducer } = props;
  const { userData: user, walletBalance } = userReducer;
  const { dailycheckin: game } = socialReducer;
  const [step, setStep] = useState<'loading' | 'shown' | 'failed'>('loading');
  const [sheet, setSheet] = useState<'first' | 'replay'>();
  const [isSharing, share] = useShareScreen(user.team_name);
  const loop = useLoopingAnimation();

  const load = async () => {
    void actions.getPerqsCoins();
    setStep((await actions.dailyCheckinClaim()) ? 'shown' : 'failed');
  };
  const reload = () => {
    setStep('loading');
    setSheet(undefined);
    void load();
  };

  useEnsureLoaded(step !== 'failed', load, true);
  const { perq } = walletBalance;
  useEnsureLoaded(perq !== undefined, () => actions.getPerqsCoins(), true);

  const isFocused = useIsFocused();
  useEffect(() => (isFocused ? screen.keepAwake() : undefined), [isFocused]);

  const skip = () => {
    callAllEvents('skip_daily_checkin', user.id);
    navigation.goBack();
  };
  const isOpen = game.enable_checkin === true;
  const currentSheet = isOpen ? 'first' : 'replay';

  return (
    <Screen header={null} background={<Arena />}>
      <FocusEvents onWillFocus={reload} />
      {step === 'loading' && <Loader />}
      {step === 'failed' && (
        <View style={styles.failed}>
          <TextView align="center">The game could not be loaded.</TextView>
          <TryAgain onPress={reload} />
        </View>
      )}
      {step === 'shown' && (
        <>
          <Scroll onRefresh={reload} contentContainerStyle={styles.page}>
            <TextView
              smallBold
              fontSize={40}
              numberOfLines={1}
              adjustsFontSizeToFit
              accessibilityRole="header"
              style={styles.title}
            >
              DAILY STRIKE
            </TextView>
            <StreakRing days={game.checkins_completed ?? 0} />
            <Animated.View style={[styles.timer, loop(pulse)]}>
              <TextView light>{isOpen ? 'Resets in' : 'Unlocks in'}</TextView>
              <CountDown
                callFromComponent="DailyCheckin"
                matchDate={game.unlocks_at}
                handleTimerUpdate={reload}
                style={styles.time}
              />
            </Animated.View>
            <Scores game={game} />
          </Scroll>
          <View style={styles.foot}>
            {isOpen ? (
              <>
                <PlayButton onPress={() => setSheet(currentSheet)} />
                <Button hyperlink onPress={skip}>
                  <TextView btnLight opacity={0.8}>
                    SKIP
                  </TextView>
                </Button>
              </>
            ) : (
              <>
                <View style={styles.row}>
                  <Button quaternary width="48%" label="CLOSE" onPress={navigation.goBack} />
                  <Button
                    quaternary
                    width="48%"
                    loading={isSharing}
                    label="SHARE"
                    onPress={share}
                  />
                </View>
                {!!perq && <SwipeToReplay onArrive={() => setSheet(currentSheet)} />}
                {perq === 0 && (
                  <Button
                    primary
                    shimmerAnimation
                    shimmerValue={350}
                    style={styles.earn}
                    onPress={() => navigation.navigate('ShareEarnPerqs')}
                  >
                    <TextView btnDark>EARN GLIMMO</TextView>
                  </Button>
                )}
              </>
            )}
          </View>
          <CheckinRewardsSheet
            // Closes the sheet if the score of the last game arrives late, since a replay costs
            // Glimmo.
            isOpen={sheet === currentSheet}
            onClose={() => setSheet(undefined)}
            gameData={game}
            repeat={!isOpen}
            userId={user.id}
            onPlay={() => navigation.navigate('BalanceBall', { repeat: !isOpen })}
          />
        </>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  failed: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  page: { flexGrow: 1, alignItems: 'center', gap: 12, paddingTop: 16, paddingHorizontal: 16 },
  title: {
    color: palette.yellow,
    textShadowColor: palette.background,
    textShadowOffset: { width: 2, height: 4 },
    textShadowRadius: 1,
    transform: [{ skewX: '-8deg' }],
  },
  timer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: palette.divider,
    borderRadius: 18,
    backgroundColor: palette.background,
  },
  time: { fontSize: 14 },
  foot: { alignItems: 'center', gap: 4, paddingVertical: 12, paddingHorizontal: 16 },
  row: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between' },
  earn: { marginTop: 12, backgroundColor: palette.yellow },
});
