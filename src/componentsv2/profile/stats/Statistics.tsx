/*
 * Lays out a user's figures as a grid of tiles, each with a picture, a caption and a value. The
 * table of tiles fixes the order and the captions; the exported component walks through it, reads
 * each figure by its key, formats money and hands the result to a tile. Nothing is loaded or
 * stored here, so the caller has to wait until the figures exist.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { shortIndianCurrency } from '../../../core/format/currency';
import type { UserStats } from '../../../core/records/user';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { tabular } from '../../../ui/theme/fonts';

type Figures = NonNullable<UserStats['stats']>;

/**
 * The grid follows the order of this list. Typing `key` by the record means that a key which is
 * not in the record fails to compile. Only entries with `isMoney` go through the currency format;
 * the others are shown as plain numbers.
 */
const tiles: readonly { key: keyof Figures; label: string; picture: number; isMoney?: true }[] = [
  {
    key: 'joined_leagues',
    label: 'Joined Leagues',
    picture: require('../../../imagesv2/wallet/joined.svg'),
  },
  {
    key: 'squad_battles_won',
    label: 'Leagues Won',
    picture: require('../../../imagesv2/wallet/won.svg'),
  },
  {
    key: 'squad_battles_created',
    label: 'Leagues Created',
    picture: require('../../../imagesv2/profile/leagues-created.svg'),
  },
  {
    key: 'money_earned',
    label: 'Total Winnings',
    picture: require('../../../imagesv2/profile/total-winnings.svg'),
    isMoney: true,
  },
  {
    key: 'matches_played',
    label: 'Matches Played',
    picture: require('../../../imagesv2/profile/matches-played.svg'),
  },
  {
    key: 'series_played',
    label: 'Series Played',
    picture: require('../../../imagesv2/profile/series-played.svg'),
  },
];

interface StatTileProps {
  label: string;
  picture: number;
  value: number | string;
}

const StatTile = ({ label, picture, value }: StatTileProps) => (
  <View accessible style={styles.tile}>
    <Image source={picture} style={styles.picture} />
    <View style={styles.texts}>
      <TextView extraSmall truncate opacity={0.6}>
        {label}
      </TextView>
      <TextView h2 numberOfLines={1} adjustsFontSizeToFit style={tabular}>
        {value}
      </TextView>
    </View>
  </View>
);

export const Statistics = ({ stats }: { stats: Figures }) => (
  <View style={styles.tiles}>
    {tiles.map(({ key, label, picture, isMoney }) => {
      // A missing figure and a real zero both show as 0, so the grid has no gaps for a user who
      // has not played yet.
      const figure = stats[key] || 0;
      const value = isMoney ? shortIndianCurrency(figure) : figure;
      return <StatTile key={key} {...{ label, picture, value }} />;
    })}
  </View>
);

/**
 * Two tiles of 47% take 94% of a row and a third does not fit, so the tiles wrap in pairs.
 * `space-evenly` spreads the remaining 6% around them.
 */
const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    rowGap: 8,
  },
  tile: {
    ...card,
    width: '47%',
    minHeight: 76,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
  },
  picture: { width: 40, height: 40 },
  texts: { flex: 1, gap: 2 },
});
