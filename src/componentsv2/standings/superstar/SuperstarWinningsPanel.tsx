import { Image } from 'expo-image';
import { Animated, StyleSheet, View } from 'react-native';
import Reanimated from 'react-native-reanimated';

import { formatIndianCurrency } from '../../../core/format/currency';
import type { SuperStarLeagueComparison } from '../../../core/records/league';
import { useLoopingAnimation } from '../../../ui/hooks/useLoopingAnimation';
import { TextView } from '../../../ui/TextView';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { SuperstarLeagueRow, type SuperstarLeague } from './SuperstarLeagueRow';
import { useExpandAnimation } from './useExpandAnimation';

interface SuperstarWinningsPanelProps {
  leagues: readonly SuperstarLeague[];
  /** The user's best squad of the match. */
  squad: SuperStarLeagueComparison['my_top_squad'];
  total: number;
  isOpen: boolean;
  /** Called when the list of leagues has appeared. */
  onDetails: () => void;
}

const wobble = {
  animationName: { '50%': { transform: [{ translateY: 4 }, { rotate: '-4deg' }] } },
  animationDuration: 1600,
} as const;

export function SuperstarWinningsPanel(props: SuperstarWinningsPanelProps) {
  const { leagues, squad = {}, total, isOpen, onDetails } = props;
  const loop = useLoopingAnimation();
  const open = 150 + 70 * leagues.length;
  const { height, hasDetails } = useExpandAnimation({ isOpen, closed: 100, open, onDetails });
  return (
    <Animated.View style={[styles.panel, { minHeight: height }]}>
      <View style={styles.summary}>
        <Reanimated.View style={loop(wobble)}>
          <Image
            source={require('../../../imagesv2/standings/missed_winnings.svg')}
            style={styles.face}
          />
        </Reanimated.View>
        <View style={styles.texts}>
          <View style={styles.line}>
            <TextView style={styles.total}>{formatIndianCurrency(total, true)}</TextView>
            <TextView extraSmall style={styles.caption}>
              Amount you could have won
            </TextView>
          </View>
          <TextView extraSmallLight mt={4}>
            If you had joined with your Best squad in all Superstar leagues.
          </TextView>
        </View>
      </View>
      {hasDetails && (
        <View style={styles.details}>
          <TextView extraSmall style={styles.squad}>
            {'With your '}
            <TextView extraSmallBold>{squad.team_name}</TextView>
            {'- '}
            <TextView extraSmallBold style={tabular}>
              {squad.total_points}
            </TextView>
            {' pts'}
          </TextView>
          {leagues.map((league, index) => (
            <SuperstarLeagueRow key={index} league={league} isFirst={index === 0} />
          ))}
        </View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingVertical: 4, paddingLeft: 4, paddingRight: 12, backgroundColor: '#5955d7' },
  summary: { minHeight: 92, flexDirection: 'row', alignItems: 'center', gap: 4 },
  face: { width: 90, height: 90 },
  texts: { flex: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  total: { ...tabular, fontFamily: bold, fontSize: 30, lineHeight: 36, color: palette.yellow },
  caption: { flexShrink: 1, maxWidth: 104 },
  details: {
    marginTop: 4,
    marginLeft: 8,
    borderTopWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.24)',
  },
  squad: { paddingTop: 12, paddingBottom: 4 },
});
