import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import type { Navigation } from '../../../shell/NavigationService';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

export const ExploreClubsBanner = ({
  navigation,
}: {
  navigation: Pick<Navigation, 'navigate'>;
}) => (
  <Pressable
    accessibilityRole="button"
    onPress={() => navigation.navigate('Clubs')}
    style={({ pressed }) => [styles.banner, pressed && styles.pressed]}
  >
    <Image source={require('../../../imagesv2/club/explore-clubs.svg')} style={styles.picture} />
    <View style={styles.texts}>
      <TextView extraSmall truncate style={styles.dark}>
        Hey, there are more clubs like this
      </TextView>
      <TextView h3 truncate style={styles.dark}>
        Explore other clubs to join
      </TextView>
    </View>
    <Icon name={icons.rightArrow} width={12} height={20} fillColor={palette.darkforeground} />
  </Pressable>
);

const styles = StyleSheet.create({
  banner: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 8,
    paddingRight: 16,
    backgroundColor: palette.yellow,
  },
  pressed: { opacity: 0.8 },
  picture: { alignSelf: 'flex-end', width: 65, height: 60 },
  texts: { flex: 1 },
  dark: { color: palette.darkforeground },
});
