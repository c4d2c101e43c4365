import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import type { MatchData } from '../../../../core/records/match';
import type { MatchDetails } from '../../../../core/records/score';
import { useIntervalCount } from '../../../../ui/hooks/useIntervalCount';
import { TextView } from '../../../../ui/TextView';
import { tabular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';
import { formatInnings, formatRunRate, getInningsByTeam, type TeamInnings } from './liveScore';

interface LiveCricketScoreProps {
  matchData: MatchData;
  details: MatchDetails;
}

const SWITCH_INTERVAL = 5000;

/** Shows both teams' innings. The line below alternates between run rate and match situation. */
export function LiveCricketScore({ matchData, details }: LiveCricketScoreProps) {
  const { team1, team2 } = getInningsByTeam(matchData);
  const isTest = matchData.matchType === 'TEST';
  return (
    <>
      <View style={styles.scores}>
        <TeamScore innings={team1} isTest={isTest} style={styles.left} />
        {team1.first && team2.first && <TextView opacity={0.4}>–</TextView>}
        <TeamScore innings={team2} isTest={isTest} />
      </View>
      <Situation details={details} isTest={isTest} />
    </>
  );
}

interface TeamScoreProps {
  innings: TeamInnings;
  isTest: boolean;
  style?: object;
}

/** The scores of four innings must fit side by side. */
const twoInningsSize = palette.windowWidth < 360 ? 12 : 14;

function TeamScore({ innings, isTest, style }: TeamScoreProps) {
  const texts = formatInnings(innings, isTest);
  const size = isTest && innings.second ? twoInningsSize : 16;
  return (
    <View style={[styles.side, style]}>
      {texts && (
        <TextView h3 fontSize={size} truncate style={tabular}>
          {texts.score}
          {!!texts.overs && (
            <TextView extraSmall style={[tabular, styles.overs]}>{` ${texts.overs}`}</TextView>
          )}
        </TextView>
      )}
    </View>
  );
}

function Situation({ details, isTest }: { details: MatchDetails; isTest: boolean }) {
  const isOver = details.status === 'Completed';
  const isRateTurn = useIntervalCount(SWITCH_INTERVAL, isOver) % 2 === 0;
  const isReducedMotion = useReducedMotion();

  const showsRate = isRateTurn && !isOver;
  const animation = !isOver && !isReducedMotion && (showsRate ? slideUp : slideDown);
  const color = isOver ? palette.secondary : palette.yellow;
  return (
    <View style={styles.line}>
      <Animated.View key={String(showsRate)} style={animation}>
        {showsRate ? (
          <TextView extraSmall truncate style={tabular}>
            {isTest ? '' : formatRunRate(details)}
          </TextView>
        ) : (
          <TextView extraSmall truncate style={{ color }}>
            {details.description}
          </TextView>
        )}
      </Animated.View>
    </View>
  );
}

const slideInFrom = (translateY: number) =>
  ({
    animationName: { from: { transform: [{ translateY }] } },
    animationDuration: 500,
    animationDelay: 100,
    animationFillMode: 'backwards',
    animationTimingFunction: 'ease-out',
  }) as const;
const slideUp = slideInFrom(16);
const slideDown = slideInFrom(-16);

const styles = StyleSheet.create({
  scores: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  side: { flex: 1 },
  left: { alignItems: 'flex-end' },
  overs: { color: palette.quiet },
  line: { height: 16, overflow: 'hidden' },
});
