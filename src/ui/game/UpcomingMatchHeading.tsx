import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Id } from '../../core/records/id';
import type { MatchData } from '../../core/records/match';
import { StartTime, type StartTimeProps } from './StartTime';
import { TeamLogo } from './TeamLogo';
import { TossMark } from './TossMark';

interface UpcomingMatchHeadingProps extends StartTimeProps {
  match?: MatchData;
  children: ReactNode;
}

/** The middle of a screen's header until the match begins. */
export function UpcomingMatchHeading({ match, children, ...time }: UpcomingMatchHeadingProps) {
  const { t1image, t2image, team1Id, team2Id, matchDetails } = match ?? {};
  const toss = matchDetails?.tossDetails;
  const renderTeam = (uri: string | undefined, team: Id | undefined, markPosition: object) => (
    <View>
      <TeamLogo uri={uri} size={28} />
      <TossMark {...{ toss, team }} style={[styles.mark, markPosition]} />
    </View>
  );
  return (
    <View style={styles.match}>
      {renderTeam(t1image, team1Id, styles.left)}
      <View style={styles.middle}>
        {children}
        <StartTime {...time} />
      </View>
      {renderTeam(t2image, team2Id, styles.right)}
    </View>
  );
}

const styles = StyleSheet.create({
  match: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  middle: { flexShrink: 1, minWidth: 88, alignItems: 'center', gap: 2 },
  // Absolute, so that the names stay centred.
  mark: { position: 'absolute', top: 6 },
  left: { left: -18 },
  right: { right: -18 },
});
