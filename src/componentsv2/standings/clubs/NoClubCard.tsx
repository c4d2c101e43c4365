/*
 * Invites the user to create or join a club, and opens `Clubs` when pressed anywhere on the card.
 * It holds no state and doesn't check membership, so the caller must decide when to render it.
 */
import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import type { Navigation } from '../../../shell/NavigationService';
import { TextView } from '../../../ui/TextView';
import { bold } from '../../../ui/theme/fonts';

export const NoClubCard = ({ navigation }: { navigation: Pick<Navigation, 'navigate'> }) => (
  <Pressable
    accessibilityRole="button"
    onPress={() => navigation.navigate('Clubs')}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
  >
    <Image
      source={require('../../../imagesv2/standings/not_in_a_club.svg')}
      style={styles.friends}
    />
    <View style={styles.texts}>
      <TextView smallBold>Not part of a club?</TextView>
      <TextView style={styles.large}>{'CREATE/JOIN CLUB &'}</TextView>
      <TextView extraSmallBold>JOIN LEAGUE TO WIN REWARDS</TextView>
    </View>
  </Pressable>
);

/**
 * The picture has a fixed size, and `texts` takes the remaining width so that long lines wrap
 * inside the card.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingLeft: 4,
    paddingRight: 12,
    borderRadius: 12,
    backgroundColor: '#4F82E6',
  },
  pressed: { opacity: 0.8 },
  friends: { width: 84, height: 84 },
  texts: { flex: 1 },
  // The palette's yellow is unreadable on this blue.
  large: { fontFamily: bold, fontSize: 20, lineHeight: 28, color: '#FFF27A' },
});
