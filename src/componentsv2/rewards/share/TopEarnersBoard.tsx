import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, View } from 'react-native';

import { formatIndianCurrency } from '../../../core/format/currency';
import type { PerqLeaderboardEntry } from '../../../core/records/social';
import { Avatar } from '../../../ui/Avatar';
import { Coin } from '../../../ui/game/Coin';
import { CoinAmount } from '../../../ui/game/CoinAmount';
import { UserPhoto } from '../../../ui/game/UserPhoto';
import { Table, Td, Tr } from '../../../ui/Table';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface TopEarnersBoardProps {
  /** Up to three. */
  winners: readonly PerqLeaderboardEntry[];
  /** From rank 4. */
  influencers: readonly PerqLeaderboardEntry[];
  onProfileClick: (entry: PerqLeaderboardEntry) => void;
}

/** From left to right. */
const podium = [
  { rank: 2, height: 48, size: 28 },
  { rank: 1, height: 68, size: 44 },
  { rank: 3, height: 32, size: 28 },
];
const shades = ['#121A3096', '#0F162996'];

export const TopEarnersBoard = (props: TopEarnersBoardProps) => (
  <View style={styles.board}>
    {props.winners.length > 0 && (
      <>
        <TextView h3 align="center" mt={12} mb={12}>
          Top earners of week
        </TextView>
        <View style={styles.podium}>
          {podium.map((place) => (
            <Place
              key={place.rank}
              {...place}
              entry={props.winners[place.rank - 1]}
              onProfileClick={props.onProfileClick}
            />
          ))}
        </View>
      </>
    )}
    <Table style={styles.table}>
      {props.influencers.map((entry, index) => (
        <Tr
          key={entry.id ?? entry.user_id ?? index}
          height={44}
          alignItems="center"
          paddingHorizontal={8}
          backgroundColor={shades[index % 2]}
        >
          <Td width={40} justifyContent="center">
            <TextView smallBold opacity={0.6} style={tabular}>
              {index + 4}
            </TextView>
          </Td>
          <Td flex={1} flexWrap="nowrap">
            <Pressable
              accessibilityRole="button"
              onPress={() => props.onProfileClick(entry)}
              style={styles.person}
            >
              <Avatar sm src={entry.profile_photo} />
              <TextView truncate>{entry.name}</TextView>
            </Pressable>
          </Td>
          <Coin />
          <TextView smallBold align="right" ml={4} mr={8} style={styles.amount}>
            {formatIndianCurrency(entry.perq)}
          </TextView>
        </Tr>
      ))}
    </Table>
  </View>
);

interface PlaceProps extends Pick<TopEarnersBoardProps, 'onProfileClick'> {
  rank: number;
  height: number;
  size: number;
  entry?: PerqLeaderboardEntry;
}

function Place({ rank, height, size, entry, onProfileClick }: PlaceProps) {
  if (!entry) return <View style={styles.place} />;
  return (
    <View style={styles.place}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Profile of ${entry.name}`}
        onPress={() => onProfileClick(entry)}
      >
        <View style={styles.face}>
          <UserPhoto src={entry.profile_photo} style={StyleSheet.absoluteFill} />
        </View>
      </Pressable>
      <TextView smallBold truncate mt={8}>
        {entry.name}
      </TextView>
      <CoinAmount amount={entry.perq} coinSize={14} isGreen style={styles.earned} />
      <LinearGradient
        colors={['rgba(138, 168, 255, 0.24)', 'rgba(138, 168, 255, 0.06)']}
        style={[styles.step, { height }]}
      >
        <TextView style={[styles.rank, { fontSize: size }]}>{rank}</TextView>
      </LinearGradient>
    </View>
  );
}

const styles = StyleSheet.create({
  board: { ...card, overflow: 'hidden' },
  podium: { flexDirection: 'row', alignItems: 'flex-end', gap: 4, paddingHorizontal: 12 },
  place: { flex: 1, alignItems: 'center' },
  face: { width: 60, height: 60, borderRadius: 30, overflow: 'hidden' },
  earned: { marginTop: 2, marginBottom: 8 },
  step: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  rank: { fontFamily: bold, color: 'rgba(255, 255, 255, 0.28)' },
  table: { flex: 0 },
  // As high as the row, so that all of it can be pressed.
  person: {
    flex: 1,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginVertical: -6,
  },
  amount: { ...tabular, minWidth: 52, color: palette.buttonGreen },
});
