import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import type { LeaderboardStanding } from '../../../core/records/user';
import { UserPhoto } from '../../../ui/game/UserPhoto';
import { TextView } from '../../../ui/TextView';
import { bold, tabular } from '../../../ui/theme/fonts';
import type { Podium } from './podium';

interface LeaderboardPodiumProps extends Pick<Podium, 'steps'> {
  /** True if the prizes have been paid. */
  isPaid?: boolean;
  onPress: (standing: LeaderboardStanding) => void;
}

const sideBar = ['#34498A', '#1A2547'] as const;
/** From left to right. The third place rises first. */
const places = [
  { rank: 2, height: 70, delay: 100, colors: sideBar },
  { rank: 1, height: 90, delay: 200, colors: ['#3F63D9', '#1B2C63'] },
  { rank: 3, height: 60, delay: 0, colors: sideBar },
] as const;

const rise = (height: number, animationDelay: number) =>
  ({
    animationName: { from: { transform: [{ translateY: height }] } },
    animationDuration: 300,
    animationDelay,
    animationTimingFunction: 'ease-out',
    animationFillMode: 'backwards',
  }) as const;

export function LeaderboardPodium({ steps, isPaid, onPress }: LeaderboardPodiumProps) {
  const isReducedMotion = useReducedMotion();
  return (
    <View style={styles.row}>
      {places.map(({ rank, height, delay, colors }) => {
        const standing = steps[rank - 1];
        return (
          <View key={rank} style={styles.place}>
            {standing && <Winner {...{ standing, isPaid, onPress }} />}
            <View style={[styles.hole, { height }]}>
              <Animated.View style={!isReducedMotion && rise(height, delay)}>
                <LinearGradient colors={colors} style={[styles.bar, { height }]}>
                  <TextView smallBold lineHeight={18} style={tabular}>
                    {`${standing?.points ?? ''} pts`}
                  </TextView>
                  {standing && <TextView style={styles.rank}>{rank}</TextView>}
                </LinearGradient>
              </Animated.View>
            </View>
          </View>
        );
      })}
    </View>
  );
}

interface WinnerProps extends Omit<LeaderboardPodiumProps, 'steps'> {
  standing: LeaderboardStanding;
}

function Winner({ standing, isPaid, onPress }: WinnerProps) {
  const { user_profile_name: name, profile_photo_small: photo, amount } = standing;
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Profile of ${name}`}
        onPress={() => onPress(standing)}
        style={({ pressed }) => [styles.face, pressed && styles.pressed]}
      >
        <UserPhoto src={photo} style={StyleSheet.absoluteFill} />
      </Pressable>
      <TextView smallBold truncate mt={4} mh={4}>
        {name}
      </TextView>
      {isPaid && !!amount && (
        <TextView smallBold style={styles.amount}>
          {`₹${amount}`}
        </TextView>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 4,
    paddingTop: 12,
    paddingHorizontal: 16,
  },
  place: { flex: 1, alignItems: 'center' },
  face: {
    width: 69,
    height: 69,
    borderWidth: 2,
    borderRadius: 34.5,
    borderColor: '#fff',
    overflow: 'hidden',
  },
  pressed: { opacity: 0.6 },
  amount: { ...tabular, color: '#fced33' },
  /** Clips the bar, which rises out of the table below. */
  hole: { width: '100%', marginTop: 4, overflow: 'hidden' },
  bar: {
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  rank: { ...tabular, fontFamily: bold, fontSize: 36, lineHeight: 36, opacity: 0.4 },
});
