import { Image } from 'expo-image';
import { StyleSheet, View, type ImageStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { sameId, type Id } from '../../../core/records/id';
import type { RootState } from '../../../core/store';
import { CountDown } from '../../../ui/CountDown';
import { bold } from '../../../ui/fonts';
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
      <Side uri={match?.t1image} toss={tossOf(match?.team1Id)} markStyle={styles.left} />
      <View style={styles.middle}>
        <TextView smallBold truncate accessibilityRole="header">
          Pick {squadName}
        </TextView>
        {!!matchDate && (
          <Animated.View style={[styles.time, isSoon && styles.soon, isSoon && !isStill && pulse]}>
            <CountDown
              callFromComponent="Matchheader"
              {...{ matchDate, matchId, serverTimeDiff, actions }}
              style={[styles.minutes, isSoon && styles.white]}
            />
          </Animated.View>
        )}
      </View>
      <Side uri={match?.t2image} toss={tossOf(match?.team2Id)} markStyle={styles.right} />
    </View>
  );
}

const marks: Record<string, number> = {
  Batting: require('../../../imagesv2/squad/toss-bat.svg'),
  Fielding: require('../../../imagesv2/squad/toss-ball.svg'),
};

interface SideProps {
  uri?: string;
  /** What the winner of the toss chose. */
  toss?: string;
  markStyle: ImageStyle;
}

const Side = ({ uri, toss = '', markStyle }: SideProps) => (
  <View>
    <TeamLogo uri={uri} size={28} />
    {toss in marks && (
      <Image source={marks[toss]} accessibilityLabel={toss} style={[styles.mark, markStyle]} />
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
  minutes: { fontFamily: bold, fontSize: 12, color: '#000' },
  white: { color: '#FFF' },
  // Beside the crests, so that the names stay in the middle.
  mark: { position: 'absolute', top: 6, width: 16, height: 16 },
  left: { left: -18 },
  right: { right: -18 },
});
