/*
 * Draws one battle between the user and a rival: the rival's points on the left, the user's on the
 * right, and the event with its two teams in between. `RivalBattleCard` reads the scores once and
 * passes them to the `Points` on both sides and to the bars below.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import type { RivalBattle } from '../../../core/records/social';
import { DuelBars } from '../../../ui/game/DuelBars';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { tabular } from '../../../ui/theme/fonts';

export function RivalBattleCard({ battle }: { battle: RivalBattle }) {
  // A score that is left out counts as 0. The bars need two scores other than 0, so 40 against 0
  // shows only the numbers.
  const { event_name: event, friend_points: theirs = 0, user_points: mine = 0 } = battle;
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Points points={theirs} />
        <View style={styles.match}>
          <TextView extraSmall truncate opacity={0.6}>
            {event}
          </TextView>
          <View style={styles.teams}>
            <Team name={battle.team1_name} logo={battle.team1_image} />
            <TextView extraSmall opacity={0.6}>
              VS
            </TextView>
            <Team name={battle.team2_name} logo={battle.team2_image} isRight />
          </View>
        </View>
        <Points points={mine} />
      </View>
      {theirs !== 0 && mine !== 0 && <DuelBars left={theirs} right={mine} />}
    </View>
  );
}

/**
 * The fixed width keeps the middle column centered whatever the scores are. A long number gets a
 * smaller font instead of a second line.
 */
const Points = ({ points }: { points: number }) => (
  <TextView
    smallBold
    align="center"
    width={76}
    numberOfLines={1}
    adjustsFontSizeToFit
    style={tabular}
  >
    {points}
    <TextView extraSmall>{'\u00A0pts'}</TextView>
  </TextView>
);

interface TeamProps {
  name?: string;
  logo?: string;
  isRight?: boolean;
}

/**
 * `isRight` reverses the row, so that the logos are on the outside and both names are next to
 * "VS". Without a logo, the name takes its place.
 */
const Team = ({ name, logo, isRight }: TeamProps) => (
  <View style={[styles.team, isRight && styles.mirrored]}>
    {!!logo && <Image source={logo} style={styles.logo} />}
    <TextView extraSmallBold truncate>
      {name}
    </TextView>
  </View>
);

const styles = StyleSheet.create({
  card: { ...card, alignItems: 'center', gap: 10, paddingVertical: 12, paddingHorizontal: 8 },
  row: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 4 },
  match: { flex: 1, alignItems: 'center', gap: 4 },
  teams: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  team: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  mirrored: { flexDirection: 'row-reverse' },
  logo: { width: 20, height: 20, borderRadius: 10 },
});
