import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import type { MatchData } from '../../../../core/records/match';
import type { MatchDetails } from '../../../../core/records/score';
import { tabular } from '../../../../ui/fonts';
import { palette } from '../../../../ui/palette';
import { TextView } from '../../../../ui/TextView';
import { useIntervalCount } from '../../../../ui/useIntervalCount';
import { inningsOfTeams, inningsTexts, runRateText, type TeamInnings } from './liveScore';

interface LiveCricketScoreProps {
  matchData: MatchData;
  details: MatchDetails;
}

const TURN = 5000;

/** Both teams' innings over a line in which the run rate and the situation take turns. */
export function LiveCricketScore({ matchData, details }: LiveCricketScoreProps) {
  const { team1, team2 } = inningsOfTeams(matchData);
  const isTest = matchData.matchType === 'TEST';
  return (
    <>
      <View style={styles.scores}>
        <Side innings={team1} isTest={isTest} style={styles.left} />
        {team1.first && team2.first && <TextView opacity={0.4}>–</TextView>}
        <Side innings={team2} isTest={isTest} />
      </View>
      <Situation details={details} isTest={isTest} />
    </>
  );
}

interface SideProps {
  innings: TeamInnings;
  isTest: boolean;
  style?: object;
}

function Side({ innings, isTest, style }: SideProps) {
  const texts = inningsTexts(innings, isTest);
  // Four innings need their room.
  const size = isTest && innings.second ? 14 : 16;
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
  const isRate = useIntervalCount(TURN, isOver) % 2 === 0;
  const isStill = useReducedMotion();

  const showsRate = isRate && !isOver;
  const motion = !isOver && !isStill && (showsRate ? rises : sinks);
  const color = isOver ? palette.secondary : palette.yellow;
  return (
    <View style={styles.line}>
      <Animated.View key={String(showsRate)} style={motion}>
        {showsRate ? (
          <TextView extraSmall truncate style={tabular}>
            {isTest ? '' : runRateText(details)}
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

const from = (translateY: number) =>
  ({
    animationName: { from: { transform: [{ translateY }] } },
    animationDuration: 500,
    animationDelay: 100,
    animationFillMode: 'backwards',
    animationTimingFunction: 'ease-out',
  }) as const;
const rises = from(16);
const sinks = from(-16);

const styles = StyleSheet.create({
  scores: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  side: { flex: 1 },
  left: { alignItems: 'flex-end' },
  overs: { color: palette.quiet },
  line: { height: 16, overflow: 'hidden' },
});
