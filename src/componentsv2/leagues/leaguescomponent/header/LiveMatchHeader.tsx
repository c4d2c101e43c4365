import { StyleSheet, View } from 'react-native';

import { CRICKET, FOOTBALL, KABADDI } from '../../../../core/matches/sports';
import type { Id } from '../../../../core/records/id';
import type { MatchData } from '../../../../core/records/match';
import { TeamLogo } from '../../../../ui/game/TeamLogo';
import { TossMark } from '../../../../ui/game/TossMark';
import { TextView } from '../../../../ui/TextView';
import { palette } from '../../../../ui/theme/palette';
import { LiveCricketScore } from './LiveCricketScore';
import { formatAddedTime, getInningsByTeam, getKabaddiMinute } from './liveScore';
import { LiveScoreRing } from './LiveScoreRing';

interface LiveMatchHeaderProps {
  matchData: MatchData;
}

export function LiveMatchHeader({ matchData }: LiveMatchHeaderProps) {
  const { t1name, t2name, t1image, t2image, team1Id, team2Id } = matchData;
  const { matchStatus, matchDetails } = matchData;
  const toss = matchDetails?.tossDetails;
  return (
    <View style={styles.column}>
      <View accessible accessibilityRole="header" style={styles.row}>
        <LiveHeaderTeam name={t1name} uri={t1image} team={team1Id} toss={toss} />
        <TextView extraSmall fontSize={10} opacity={0.6}>
          VS
        </TextView>
        <LiveHeaderTeam name={t2name} uri={t2image} team={team2Id} toss={toss} isMirrored />
      </View>
      {matchStatus === 'cancelled' && !!matchDetails?.description && (
        <TextView extraSmall truncate2 align="center" textTransform="uppercase" style={styles.off}>
          {matchDetails.description}
        </TextView>
      )}
      <Score matchData={matchData} />
    </View>
  );
}

interface LiveHeaderTeamProps {
  name?: string;
  uri?: string;
  team?: Id;
  toss?: MatchData['toss_details'];
  /** Puts the name on the left of the logo. */
  isMirrored?: boolean;
}

const LiveHeaderTeam = ({ name, uri, team, toss, isMirrored }: LiveHeaderTeamProps) => (
  <View style={[styles.team, isMirrored && styles.mirrored]}>
    <TeamLogo uri={uri} size={20} />
    <TossMark toss={toss} team={team} />
    <TextView smallBold>{name}</TextView>
  </View>
);

const areScoresKnown = (...scores: unknown[]): boolean =>
  scores.every((score) => Number(score) >= 0);

function Score({ matchData }: LiveMatchHeaderProps) {
  const { sportId, matchDetails } = matchData;
  if (!matchDetails) return null;

  if (Number(sportId) === CRICKET) {
    const { team1, team2 } = getInningsByTeam(matchData);
    return team1.first || team2.first ? (
      <LiveCricketScore matchData={matchData} details={matchDetails} />
    ) : null;
  }
  const addedTime = formatAddedTime(matchData);
  if (Number(sportId) === FOOTBALL) {
    const { team1_goals: team1Score, team2_goals: team2Score, minute } = matchDetails;
    if (!areScoresKnown(team1Score, team2Score)) return null;
    return <LiveScoreRing {...{ team1Score, team2Score, minute, addedTime }} total={90} />;
  }
  const team1Score = matchDetails.team1_scores?.totalpoint;
  const team2Score = matchDetails.team2_scores?.totalpoint;
  if (Number(sportId) !== KABADDI || !areScoresKnown(team1Score, team2Score)) return null;
  return (
    <LiveScoreRing
      {...{ team1Score, team2Score, addedTime }}
      minute={getKabaddiMinute(matchDetails)}
      total={40}
    />
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 2, paddingVertical: 3 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  team: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  mirrored: { flexDirection: 'row-reverse' },
  off: { color: palette.red },
});
