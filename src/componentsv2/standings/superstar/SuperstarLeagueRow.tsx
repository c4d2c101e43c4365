import { StyleSheet, View } from 'react-native';

import type { SuperStarLeagueComparison } from '../../../core/records/league';
import { Coin } from '../../../ui/game/Coin';
import { TextView } from '../../../ui/TextView';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

export type SuperstarLeague = NonNullable<
  SuperStarLeagueComparison['super_star_league_comparisons']
>[number];

interface SuperstarLeagueRowProps {
  league: SuperstarLeague;
  isFirst: boolean;
}

/** The result that the user would have had in a league. */
export const SuperstarLeagueRow = ({ league, isFirst }: SuperstarLeagueRowProps) => (
  <View style={[styles.row, !isFirst && styles.divided]}>
    <View style={styles.league}>
      <TextView smallBold style={tabular}>{`Win ₹ ${league.winning_amount}`}</TextView>
      <View style={styles.facts}>
        <TextView extraSmallLight style={tabular}>{`${league.total_count} Squads`}</TextView>
        <View style={styles.fee}>
          <Coin kind="cash" size={13} />
          <TextView extraSmallLight style={tabular}>{`${league.entry_fee} Entry Fee`}</TextView>
        </View>
      </View>
    </View>
    <View style={styles.result}>
      <TextView extraSmallLight style={tabular}>{`Your Rank ${league.rank}`}</TextView>
      <TextView style={styles.won}>{`₹ ${league.won_amount}`}</TextView>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 8 },
  divided: { borderTopWidth: 1, borderColor: palette.divider },
  league: { flex: 1 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  fee: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  result: { minWidth: 92, alignItems: 'flex-end' },
  won: { ...tabular, fontFamily: bold, fontSize: 16, lineHeight: 20, color: palette.yellow },
});
