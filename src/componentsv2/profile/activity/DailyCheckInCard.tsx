import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../../core/analytics';
import type { DailyCheckinGameData, SocialProfile } from '../../../core/records/social';
import type { Navigation } from '../../../shell/NavigationService';
import { useCountUp } from '../../../ui/hooks/useCountUp';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';

interface DailyCheckInCardProps {
  game: DailyCheckinGameData;
  userData: SocialProfile;
  navigation: Pick<Navigation, 'navigate'>;
}

export function DailyCheckInCard({ game, userData, navigation }: DailyCheckInCardProps) {
  const isLoaded = game.checkins_completed !== undefined;
  const days = useCountUp(game.checkins_completed ?? 0, 300);
  const open = () => {
    callAllEvents('myprofile_daily_checkin', userData.id);
    navigation.navigate('DailyCheckIn');
  };
  return (
    <Pressable
      accessibilityRole="button"
      onPress={open}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <LinearGradient
        colors={['#3A1D9E', '#2C2FB9']}
        start={[0, 0]}
        end={[1, 0]}
        style={StyleSheet.absoluteFill}
      />
      <Image
        source={require('../../../imagesv2/profile/daily-strike-ground.svg')}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.day}>
        <Image
          source={require('../../../imagesv2/profile/daily-strike-hexagon.svg')}
          style={StyleSheet.absoluteFill}
        />
        <TextView h2 lineHeight={20} textTransform="uppercase">
          Day
        </TextView>
        <TextView smallBold fontSize={45} lineHeight={44} style={tabular}>
          {isLoaded ? Math.round(days) : '–'}
        </TextView>
      </View>
      <View style={styles.texts}>
        <TextView smallBold fontSize={24} textTransform="uppercase">
          Daily Strike
        </TextView>
        <TextView opacity={0.8}>🎮Play daily to unlock rewards.</TextView>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    height: 96,
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: 12,
  },
  pressed: { opacity: 0.8 },
  day: { width: 96, height: 96, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, paddingHorizontal: 12 },
});
