/*
 * Draws the slots of an expandable league: the bars first, then a wrapping row below them. The
 * left side of the row counts against "unlimited" instead of max_limit, since reaching that limit
 * does not close such a league. The right side shows the present max_limit, followed by an icon
 * and "Unlimited" once hasGrown holds for the league.
 */
import { StyleSheet, View } from 'react-native';

import type { League } from '../../../core/records/league';
import { cardIcons } from '../../../imagesv2/leagues/cardIcons';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { ElasticBars } from '../../leagues/leaguescomponent/card/ElasticBars';
import { hasGrown } from '../../leagues/leaguescomponent/card/leagueLabels';
import { Slots, SlotsLeft } from '../../leagues/leaguescomponent/card/Slots';

/** The slots of a league that grows when it is full. */
export const ElasticSlots = ({ league }: { league: League }) => (
  <>
    <ElasticBars isStatic league={league} />
    <View style={styles.row}>
      <SlotsLeft maxLimit="unlimited" totalCount={league.total_count} />
      <View style={styles.limits}>
        <Slots maxLimit={league.max_limit} />
        {hasGrown(league) && (
          <>
            <SvgDrawing svg={cardIcons.upTo} width={12} height={12} style={styles.faint} />
            <Slots maxLimit="Unlimited" />
          </>
        )}
      </View>
    </View>
  </>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 8,
    marginTop: 6,
  },
  limits: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  faint: { opacity: 0.5 },
});
