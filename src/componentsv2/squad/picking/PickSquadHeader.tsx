import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { sameId, type Id } from '../../../core/records/id';
import type { RootState } from '../../../core/store';
import { CountDown } from '../../../ui/CountDown';
import { palette } from '../../../ui/palette';
import { TeamLogo } from '../../../ui/TeamLogo';
import { TextView } from '../../../ui/TextView';
import { isAboutToStart } from './isAboutToStart';

export interface PickSquadHeaderProps {
  squadName: string;
  matchDate?: string;
  matchId: Id;
  serverTimeDiff?: number;
}

/** What is being built, for which match, and how much time is left. */
export function PickSquadHeader(props: PickSquadHeaderProps) {
  const { squadName, matchDate, matchId, serverTimeDiff } = props;
  const match = useSelector((state: RootState) => state.leaguesReducer.matchData[matchId]);
  const { team: winner, decision } = match?.matchDetails?.tossDetails ?? {};
  const isStill = useReducedMotion();
  const isSoon = isAboutToStart(matchDate);
  const tossOf = (team?: Id) => (sameId(team, winner) ? decision : undefined);

  return (
    <View style={styles.match}>
      <Toss decision={tossOf(match?.team1Id)} />
      <TeamLogo uri={match?.t1image} size={28} />
      <View style={styles.middle}>
        <TextView smallBold truncate accessibilityRole="header">
          Pick {squadName}
        </TextView>
        {!!matchDate && (
          <Animated.View style={[styles.time, isSoon && styles.soon, isSoon && !isStill && pulse]}>
            <CountDown
              callFromComponent="Matchheader"
              {...{ matchDate, matchId, serverTimeDiff, actions }}
              style={[styles.left, isSoon && styles.white]}
            />
          </Animated.View>
        )}
      </View>
      <TeamLogo uri={match?.t2image} size={28} />
      <Toss decision={tossOf(match?.team2Id)} />
    </View>
  );
}

const marks: Record<string, number> = {
  Batting: require('../../../imagesv2/squad/toss-bat.svg'),
  Fielding: require('../../../imagesv2/squad/toss-ball.svg'),
};

/** What the winner of the toss chose. It keeps its place, so that the names stay in the middle. */
const Toss = ({ decision = '' }: { decision?: string }) => (
  <View style={styles.toss}>
    {decision in marks && (
      <Image source={marks[decision]} accessibilityLabel={decision} style={styles.toss} />
    )}
  </View>
);

const pulse = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.5 } },
  animationDuration: 1000,
  animationTimingFunction: 'ease-in-out',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const;

const styles = StyleSheet.create({
  match: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  middle: { flexShrink: 1, minWidth: 88, alignItems: 'center', gap: 2 },
  time: {
    height: 20,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: palette.secondary,
  },
  soon: { backgroundColor: '#D93636' },
  left: { fontSize: 12, color: '#000' },
  white: { color: '#FFF' },
  toss: { width: 16, height: 16 },
});
