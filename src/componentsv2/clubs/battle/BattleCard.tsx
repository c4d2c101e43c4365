import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import type { ClubBattle } from '../../../api/clubBattle';
import type { ClubStanding } from '../../../api/clubs';
import { formatIndianCurrency } from '../../../core/currency';
import { card } from '../../../ui/card';
import { bold, tabular } from '../../../ui/fonts';
import { palette } from '../../../ui/palette';
import { TextView } from '../../../ui/TextView';
import { ClubPicture } from '../../standings/clubs/ClubPicture';

interface BattleCardProps {
  own: ClubStanding;
  rival: ClubStanding;
  battle: ClubBattle;
  onPress: (club: ClubStanding) => void;
}

/** Both clubs and what they have won in the match. */
export const BattleCard = ({ own, rival, battle, onPress }: BattleCardProps) => (
  <View style={styles.card}>
    <Fighter club={own} note="Your Club" onPress={onPress} />
    <View style={styles.middle}>
      <Image source={require('../../../imagesv2/club/battle.svg')} style={styles.backdrop} />
      <View style={styles.tag}>
        <TextView style={styles.tagText}>Club Battle</TextView>
      </View>
      <View style={styles.score}>
        <Total {...battle.clubRank} />
        <TextView style={styles.colon}>:</TextView>
        <Total {...battle.rivalClubRank} />
      </View>
    </View>
    <Fighter club={rival} onPress={onPress} />
  </View>
);

interface FighterProps {
  club: ClubStanding;
  note?: string;
  onPress: (club: ClubStanding) => void;
}

const Fighter = ({ club, note, onPress }: FighterProps) => (
  <Pressable
    accessibilityRole={club.club_name ? 'button' : undefined}
    disabled={!club.club_name}
    onPress={() => onPress(club)}
    style={({ pressed }) => [styles.fighter, pressed && styles.pressed]}
  >
    <ClubPicture club={club} size={50} />
    <TextView extraSmallBold truncate2 align="center">
      {club.club_name || '[Retired]'}
    </TextView>
    <TextView extraSmall opacity={0.4}>
      {note}
    </TextView>
  </Pressable>
);

/** Of six digits and more, a larger figure would not fit. */
const WIDE = 7;

function Total({ total_points: points = 0, rank = 0 }: NonNullable<ClubBattle['clubRank']>) {
  const text = formatIndianCurrency(points);
  return (
    <View style={styles.total}>
      <TextView style={[styles.figure, text.length > WIDE && styles.smaller]}>{text}</TextView>
      <TextView extraSmall opacity={0.6} style={tabular}>{`Rank ${rank}`}</TextView>
    </View>
  );
}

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
  figure: { ...tabular, fontFamily: bold, fontSize: 20, lineHeight: 28 },
  smaller: { fontSize: 16 },
});
