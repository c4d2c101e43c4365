/*
 * Compares a rival with the signed-in user, the rival on the left and the user on the right, and
 * lists their recent battles below. Each entry of `rows` becomes a card, with figures from the
 * server's comparison, or else from the two profiles, or else the row's least value. Everything is
 * derived from the props in each render.
 */
import { StyleSheet, View } from 'react-native';

import { shortIndianCurrency } from '../../../core/format/currency';
import type { RivalProfile, RivalStats } from '../../../core/records/social';
import type { UserData } from '../../../core/records/user';
import { Avatar } from '../../../ui/Avatar';
import { DuelBars } from '../../../ui/game/DuelBars';
import { Scroll } from '../../../ui/layout/Scroll';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { tabular } from '../../../ui/theme/fonts';
import { icons } from '../../../ui/theme/icons';
import { RivalBattleCard } from './RivalBattleCard';

interface StatsComparisonProps {
  profile: RivalProfile;
  me: UserData;
}

/**
 * The order here is the order on the screen. Each `key` is read from the comparison as well as
 * from the profiles, so a new row needs only an entry here, provided that `RivalStats` has the
 * field.
 */
const rows: readonly {
  key: keyof RivalStats;
  /** Without a label, the XP icon is shown. */
  label?: string;
  /** Shown if the value is unknown. */
  least: number;
}[] = [
  { key: 'level', label: 'Level', least: 1 },
  { key: 'xp_earned', least: 0 },
  { key: 'battles_joined', label: 'Leagues Played', least: 0 },
  { key: 'total_winnings', label: 'Total Winnings', least: 0 },
  { key: 'matches_played', label: 'Matches Played', least: 0 },
];

export function StatsComparison({ profile, me }: StatsComparisonProps) {
  const { stats = {}, matches = [], id } = profile;
  // The comparison is keyed by user id, as a string. Either side can be undefined, which the rows
  // below allow for.
  const theirs = stats[String(id)];
  const mine = stats[String(me.id)];
  // Used if the server sends no comparison.
  const theirProfile: RivalStats = { level: profile.level, xp_earned: profile.xp_earned };
  // The user's own record calls the figure `xp`, so it is renamed to the key that the rows look
  // up.
  const myProfile: RivalStats = { level: me.level, xp_earned: me.xp };

  return (
    <Scroll contentContainerStyle={styles.page}>
      <TextView h3 accessibilityRole="header">
        Stats in comparision
      </TextView>
      <View style={[styles.row, styles.people]}>
        <Person photo={profile.profile_photo_small} name={profile.team_name} />
        <TextView smallBold opacity={0.6}>
          VS
        </TextView>
        <Person photo={me.profile_photo_small} name="You" />
      </View>
      {rows.map(({ key, label, least }) => {
        // `||` skips 0 as well as missing values. A level of 0 in the comparison gives way to the
        // profile's level, say 3, and to 1 if the profile has none. The profiles have no winnings,
        // leagues or matches, so those go straight to the least value.
        const left = theirs?.[key] || theirProfile[key] || least;
        const right = mine?.[key] || myProfile[key] || least;
        // The bars need both sides of the comparison. Otherwise the numbers may be mere fallbacks,
        // and only they are shown.
        return (
          <View key={key} style={styles.figure}>
            <View style={styles.row}>
              <TextView h3 numberOfLines={1} adjustsFontSizeToFit style={styles.side}>
                {shortIndianCurrency(left)}
              </TextView>
              {label ? (
                <TextView small opacity={0.8}>
                  {label}
                </TextView>
              ) : (
                <SvgDrawing svg={icons.xpBadge} width={20} height={20} />
              )}
              <TextView h3 align="right" numberOfLines={1} adjustsFontSizeToFit style={styles.side}>
                {shortIndianCurrency(right)}
              </TextView>
            </View>
            {theirs && mine && <DuelBars left={left} right={right} emptyPercentage={5} />}
          </View>
        );
      })}
      {matches.length > 0 && (
        <TextView h3 mt={8} accessibilityRole="header">
          Recent Battles
        </TextView>
      )}
      {matches.map((battle, index) => (
        <RivalBattleCard key={index} battle={battle} />
      ))}
    </Scroll>
  );
}

/**
 * Two of these take 80% of the row's width and leave the rest for "VS", so a long name is cut off
 * instead of pushing it aside.
 */
const Person = ({ photo, name }: { photo?: string; name?: string }) => (
  <View style={styles.person}>
    <Avatar md src={photo} />
    <TextView extraSmallBold truncate textTransform="uppercase">
      {name}
    </TextView>
  </View>
);

const styles = StyleSheet.create({
  page: { gap: 12, padding: 16 },
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  people: { paddingVertical: 4 },
  person: { width: '40%', alignItems: 'center', gap: 6 },
  // Keeps the label centered.
  side: { ...tabular, flex: 1 },
  figure: { ...card, alignItems: 'center', gap: 8, paddingVertical: 12, paddingHorizontal: 16 },
});
