import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MatchData } from '../../../../core/records/match';
import { UpcomingMatchHeading } from '../../../../ui/game/UpcomingMatchHeading';
import { TextView } from '../../../../ui/TextView';

interface UpcomingMatchHeaderProps {
  matchData: MatchData;
  children?: ReactNode;
}

export function UpcomingMatchHeader(props: UpcomingMatchHeaderProps) {
  const { matchData, children } = props;
  const { matchId, matchDate, t1name, t2name } = matchData;
  return (
    <View>
      <UpcomingMatchHeading match={matchData} showsDate {...{ matchId, matchDate }}>
        <View accessible accessibilityRole="header" style={styles.names}>
          <TextView smallBold>{t1name}</TextView>
          <TextView extraSmall fontSize={10} opacity={0.6}>
            VS
          </TextView>
          <TextView smallBold>{t2name}</TextView>
        </View>
      </UpcomingMatchHeading>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  names: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
