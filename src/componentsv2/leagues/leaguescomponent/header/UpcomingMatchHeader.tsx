import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MatchData } from '../../../../core/records/match';
import { ComingMatch } from '../../../../ui/ComingMatch';
import { TextView } from '../../../../ui/TextView';

interface UpcomingMatchHeaderProps {
  matchData: MatchData;
  /** At the right end of the row. */
  children?: ReactNode;
}

/** Who is going to play, and when. */
export function UpcomingMatchHeader(props: UpcomingMatchHeaderProps) {
  const { matchData, children } = props;
  const { matchId, matchDate, t1name, t2name } = matchData;
  return (
    <View>
      <ComingMatch match={matchData} showsDate {...{ matchId, matchDate }}>
        <View accessible accessibilityRole="header" style={styles.names}>
          <TextView smallBold>{t1name}</TextView>
          <TextView extraSmall fontSize={10} opacity={0.6}>
            VS
          </TextView>
          <TextView smallBold>{t2name}</TextView>
        </View>
      </ComingMatch>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  names: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
