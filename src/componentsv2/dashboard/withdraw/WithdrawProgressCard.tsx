import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { UserData } from '../../../core/records/user';
import { store } from '../../../core/store';
import { NavigationService } from '../../../shell/NavigationService';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { getOpeningParams } from '../matches/getOpeningParams';
import {
  getButtonText,
  getNextScreen,
  hasReachedGoal,
  shouldShowWithdrawProgress,
} from './withdrawSteps';

function openNextScreen(user: UserData): void {
  const screen = getNextScreen(user);
  if (screen !== 'Leagues') return NavigationService.navigate(screen);
  const [match] = store.getState().matchReducer.upcomingMatches.matches?.cricket ?? [];
  if (!match) return NavigationService.navigate('UpcomingMatches', { sport_type: 'cricket' });
  NavigationService.navigate('Leagues', getOpeningParams(match));
}

/** Shows new users their progress to the first withdrawal. */
export const WithdrawProgressCard = memo(function WithdrawProgressCard(props: {
  userData: UserData;
}) {
  const progress = props.userData.withdrawal_progress;
  if (!progress || !shouldShowWithdrawProgress(props.userData)) return null;
  const { amount = 0 } = progress;
  const hasReached = hasReachedGoal(progress);
  const text = getButtonText(progress);

  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => openNextScreen(props.userData)}
      style={styles.card}
    >
      <LinearGradient colors={['#17305F', palette.card]} style={styles.top}>
        <TextView extraSmallLight align="center">
          {hasReached ? '🎉 You did it! Now' : '🎉 You’re 1 step away to'}
        </TextView>
        <TextView h1 fontSize={24} align="center" style={styles.title}>
          WITHDRAW ₹10
        </TextView>
        <View style={styles.way}>
          <View style={styles.track}>
            <View style={[styles.fill, { width: `${9.2 * amount}%` }]} />
          </View>
          <SvgDrawing svg={icons.withdraw10} width={27} height={32} style={styles.goal} />
        </View>
        <View style={styles.scale}>
          <TextView extraSmallLight>0</TextView>
          <TextView extraSmallBold style={[styles.amount, { left: `${9 * amount - 5}%` }]}>
            {!hasReached && `₹${amount}`}
          </TextView>
        </View>
      </LinearGradient>
      {!!text && (
        <View style={styles.button}>
          <TextView smallBold>{text}</TextView>
        </View>
      )}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  card: {
    marginTop: 16,
    marginHorizontal: 16,
    borderWidth: 1,
    borderRadius: 12,
    overflow: 'hidden',
    borderColor: palette.hairline,
  },
  top: { paddingTop: 12, paddingBottom: 8, paddingHorizontal: 8 },
  title: { color: palette.secondary },
  way: { height: 32, marginTop: 4, justifyContent: 'center' },
  track: {
    width: palette.windowWidth - 50,
    maxWidth: '100%',
    height: 7,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: '#fff',
  },
  fill: { height: 7, borderRadius: 4, backgroundColor: palette.buttonGreen },
  goal: { position: 'absolute', right: -4 },
  scale: { height: 16 },
  amount: { position: 'absolute' },
  button: {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.primary,
  },
});
