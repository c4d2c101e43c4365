import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import type { ProfileStats } from '../../../core/records/profileStats';
import type { Navigation } from '../../../shell/NavigationService';
import { TextView } from '../../../ui/TextView';

interface SeasonBannerProps {
  navigation: Pick<Navigation, 'navigate'>;
  profileStats: ProfileStats;
  /** For analytics. */
  userId?: Id;
}

/** Shows the user's progress in the season, and opens its missions. */
export const SeasonBanner = memo(function SeasonBanner(props: SeasonBannerProps) {
  const { navigation, profileStats, userId } = props;
  const press = () => {
    navigation.navigate('Streaks');
    callAllEvents('dashboard_zvt_banner', userId);
  };
  return (
    <Pressable accessibilityRole="button" onPress={press} style={styles.touch}>
      <LinearGradient
        colors={['#4B23A8', '#2C2FB9']}
        start={[0, 0]}
        end={[1, 0]}
        style={styles.card}
      >
        <Image source={require('../../../imagesv2/dashboard/zvt_banner.svg')} style={styles.cup} />
        <View style={styles.texts}>
          <TextView smallBold>ZVT - Season 1 is LIVE</TextView>
          <TextView extraSmallLight>
            Complete missions to earn ZVT(Zorvani Titles) and win XP, Cash Bonus, TShirts & more.🎁
          </TextView>
        </View>
        {profileStats.seasonProgress !== undefined && (
          <View style={styles.chip}>
            <TextView fontSize={10} extraSmallBold>
              {profileStats.seasonProgress}% Completed
            </TextView>
          </View>
        )}
      </LinearGradient>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  touch: { marginTop: 16, marginHorizontal: 16 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    // Keeps the title below the chip.
    paddingTop: 16,
    paddingBottom: 12,
    paddingLeft: 12,
    paddingRight: 16,
    borderRadius: 12,
    overflow: 'hidden',
  },
  cup: { width: 56, height: 56 },
  texts: { flex: 1, gap: 4 },
  chip: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderBottomLeftRadius: 8,
    backgroundColor: 'rgba(0,0,0,0.36)',
  },
});
