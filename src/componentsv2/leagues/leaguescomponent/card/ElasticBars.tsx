import { StyleSheet, View } from 'react-native';

import { toNumber } from '../../../../core/lists';
import type { League } from '../../../../core/records/league';
import { palette } from '../../../../ui/theme/palette';
import { hasGrown } from './leagueLabels';
import { ProgressBar } from './ProgressBar';

interface ElasticBarsProps {
  league: League;
  isStatic?: boolean;
}

/** Two progress bars: one up to `max_limit`, and one for the squads beyond it. */
export function ElasticBars({ league, isStatic = false }: ElasticBarsProps) {
  const { max_limit: maxLimit, total_count: count = 0 } = league;
  const isGrown = hasGrown(league);
  const color = isGrown ? palette.secondary : '#FFC154';
  return (
    <View style={styles.bars}>
      <View style={styles.beyond}>
        <ProgressBar
          maxLimit={isGrown ? 'unlimited' : maxLimit}
          height={6}
          fillAnimation={!isStatic}
        />
      </View>
      <View style={styles.upTo}>
        <ProgressBar
          maxLimit={maxLimit}
          progressBarWidth={isGrown ? 100 : Math.floor((count / toNumber(maxLimit)) * 100)}
          height={6}
          fillColor={color}
          shimmerAnimation={isGrown}
          progressFillAnimation={!isStatic}
        />
      </View>
      <View style={[styles.ring, { borderColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bars: { height: 6, marginTop: 12 },
  beyond: { position: 'absolute', right: 0, width: '60%' },
  upTo: { position: 'absolute', left: 0, width: '68%' },
  ring: {
    position: 'absolute',
    left: '68%',
    top: -2,
    width: 10,
    height: 10,
    marginLeft: -8,
    borderWidth: 2,
    borderRadius: 5,
    backgroundColor: palette.card,
  },
});
