/*
 * Draws up to three clubs side by side as columns, with the winner in the middle and raised above
 * the others. The caller passes the clubs already ranked, and a club's index decides its digit,
 * its place and its height. The user's club is recognised by identity, so `own` must be the same
 * object as the one in `clubs`. Presses go to the caller, who decides what opens.
 */
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, View } from 'react-native';

import type { ClubStanding } from '../../../api/clubs';
import { ClubPicture } from '../../../ui/game/ClubPicture';
import { TextView } from '../../../ui/TextView';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface ClubPodiumProps {
  clubs: readonly ClubStanding[];
  /**
   * May be a club outside the top three, in which case no column is marked.
   */
  own?: ClubStanding;
  onPress: (club: ClubStanding) => void;
}

/**
 * Keyed by the `type` of the reward. A type without an entry shows its amount without a coin.
 */
const coins: Record<string, number | undefined> = {
  bonus: require('../../../imagesv2/standings/coin_cash.svg'),
  xp: require('../../../imagesv2/standings/coin_xp.svg'),
  glimmo: require('../../../imagesv2/standings/coin_glimmo.svg'),
};
const backgrounds = { own: ['#2b3f8a', '#1b2c63'], other: ['#25355f', '#161f37'] } as const;

/**
 * The index order 1, 0, 2 places the second club on the left, the first in the middle and the
 * third on the right. A missing club is skipped, so two clubs give just the left and middle
 * columns. If one of the three is the user's, every column renders the owner line, though only one
 * fills it, which keeps the contents level.
 */
export const ClubPodium = ({ clubs, own, onPress }: ClubPodiumProps) => (
  <View style={styles.row}>
    {[1, 0, 2].map((index) => {
      const club = clubs[index];
      if (!club) return null;
      const isOwn = club === own;
      const { amount, type = '' } = club.winning_details ?? {};
      return (
        <Pressable
          key={index}
          accessibilityRole={club.club_name ? 'button' : undefined}
          onPress={() => onPress(club)}
          style={({ pressed }) => [styles.place, pressed && !!club.club_name && styles.pressed]}
        >
          <LinearGradient
            colors={backgrounds[isOwn ? 'own' : 'other']}
            style={[styles.column, index === 0 && styles.first]}
          >
            <TextView style={styles.digit}>{index + 1}</TextView>
            <ClubPicture club={club} size={60} />
            <TextView smallBold truncate mt={8} opacity={club.club_name ? 1 : 0.4}>
              {club.club_name || '[Retired]'}
            </TextView>
            {clubs.slice(0, 3).some((one) => one === own) && (
              <TextView style={styles.owner}>{isOwn && '(Your club)'}</TextView>
            )}
            <TextView style={styles.points}>
              {club.total_points}
              <TextView extraSmall style={styles.unit}>
                {' pts'}
              </TextView>
            </TextView>
            <View style={styles.reward}>
              {amount !== undefined && (
                <>
                  {coins[type] !== undefined && <Image source={coins[type]} style={styles.coin} />}
                  <TextView style={styles.amount}>{`${amount}/each`}</TextView>
                </>
              )}
            </View>
          </LinearGradient>
        </Pressable>
      );
    })}
  </View>
);

/**
 * `flex-end` aligns the columns at the bottom, so the extra padding of `first` (52 instead of 12)
 * lifts the winner by 40. The fixed height of `reward` keeps its space when a club has no reward.
 * `digit` is absolute and takes no room, and `overflow` clips it at the edges of the column.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: 4 },
  place: { flex: 1, maxWidth: '33%' },
  pressed: { opacity: 0.8 },
  column: {
    alignItems: 'center',
    overflow: 'hidden',
    paddingTop: 20,
    paddingBottom: 12,
    paddingHorizontal: 4,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
  },
  first: { paddingBottom: 52 },
  digit: {
    ...tabular,
    position: 'absolute',
    top: -5,
    left: 4,
    fontFamily: bold,
    fontSize: 92,
    lineHeight: 92,
    color: 'rgba(255, 255, 255, 0.2)',
  },
  owner: { height: 16, fontSize: 12, lineHeight: 16, color: 'rgba(255, 255, 255, 0.8)' },
  points: { ...tabular, fontFamily: bold, fontSize: 16, lineHeight: 20 },
  unit: { color: palette.quiet },
  reward: { height: 20, flexDirection: 'row', alignItems: 'center', gap: 4 },
  coin: { width: 13, height: 13 },
  amount: { ...tabular, fontFamily: bold, fontSize: 12, color: palette.buttonGreen },
});
