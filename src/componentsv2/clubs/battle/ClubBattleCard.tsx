import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import type { ClubBattle, ClubStanding } from '../../../api/clubs';
import { formatIndianCurrency } from '../../../core/format/currency';
import { ClubPicture } from '../../../ui/game/ClubPicture';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface ClubBattleCardProps {
  own: ClubStanding;
  rival: ClubStanding;
  battle: ClubBattle;
  onPress: (club: ClubStanding) => void;
}

export const ClubBattleCard = ({ own, rival, battle, onPress }: ClubBattleCardProps) => (
  <View style={styles.card}>
    <ClubButton club={own} note="Your Club" onPress={onPress} />
    <View style={styles.middle}>
      <Image source={require('../../../imagesv2/club/battle.svg')} style={styles.backdrop} />
      <View style={styles.tag}>
        <TextView style={styles.tagText}>Club Battle</TextView>
      </View>
      <View style={styles.score}>
        <Total side={battle.clubRank} size={getTotalFontSize(battle)} />
        <TextView style={styles.colon}>:</TextView>
        <Total side={battle.rivalClubRank} size={getTotalFontSize(battle)} />
      </View>
    </View>
    <ClubButton club={rival} onPress={onPress} />
  </View>
);

interface ClubButtonProps {
  club: ClubStanding;
  note?: string;
  onPress: (club: ClubStanding) => void;
}

const ClubButton = ({ club, note, onPress }: ClubButtonProps) => (
  <Pressable
    accessibilityRole={club.club_name ? 'button' : undefined}
    disabled={!club.club_name}
    onPress={() => onPress(club)}
    style={({ pressed }) => [styles.fighter, pressed && styles.pressed]}
  >
    <ClubPicture club={club} size={50} />
    <TextView
      extraSmallBold
      // Names are single words, which would break in the middle.
      truncate
      align="center"
      fontSize={(club.club_name ?? '').length > 11 ? 10 : 12}
    >
      {club.club_name || '[Retired]'}
    </TextView>
    <TextView extraSmall opacity={0.4}>
      {note}
    </TextView>
  </Pressable>
);

type Side = NonNullable<ClubBattle['clubRank']>;

const formatPoints = ({ total_points: points = 0 }: Side = {}): string =>
  formatIndianCurrency(points);

/** Both totals must fit between the clubs. */
function getTotalFontSize({ clubRank, rivalClubRank }: ClubBattle): number {
  const longest = Math.max(formatPoints(clubRank).length, formatPoints(rivalClubRank).length);
  if (longest > 9) return 13;
  return longest > 7 ? 16 : 20;
}

const Total = ({ side = {}, size }: { side?: Side; size: number }) => (
  <View style={styles.total}>
    <TextView style={[styles.figure, { fontSize: size }]}>{formatPoints(side)}</TextView>
    <TextView extraSmall opacity={0.6} style={tabular}>{`Rank ${side.rank ?? 0}`}</TextView>
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...card,
    flexDirection: 'row',
    marginHorizontal: 16,
    paddingVertical: 16,
    paddingHorizontal: 4,
  },
  fighter: { width: 84, alignItems: 'center', gap: 4 },
  pressed: { opacity: 0.7 },
  middle: { flex: 1, alignItems: 'center', gap: 12 },
  backdrop: { position: 'absolute', top: 0, width: 100, height: 100, opacity: 0.2 },
  tag: {
    height: 22,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: palette.secondary,
  },
  tagText: { fontFamily: bold, fontSize: 12, lineHeight: 16, color: palette.ink },
  score: { flexDirection: 'row', gap: 6 },
  colon: { fontFamily: bold, fontSize: 28, lineHeight: 28 },
  total: { alignItems: 'center' },
  figure: { ...tabular, fontFamily: bold, lineHeight: 28 },
});
