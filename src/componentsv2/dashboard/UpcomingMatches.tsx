import { Image } from 'expo-image';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';

import { leaguesParams } from '../../core/leagues/leaguesParams';
import type { Match } from '../../core/records/match';
import type { Routes } from '../../shell/NavigationService';
import type { MatchListScreenProps } from '../../shell/wrappers';
import { BackButton } from '../../ui/layout/BackButton';
import { Header, Left } from '../../ui/layout/Header';
import { Screen } from '../../ui/layout/Screen';
import { opensSoonToast } from './matches/opensSoonToast';
import { MatchList } from './mymatches/MatchList';
import { getUpcomingMatchesOfSport } from './mymatches/myMatches';
import { useLoadListOnFocus } from './mymatches/useLoadListOnFocus';

const backgrounds: Record<string, number> = {
  cricket: require('../../imagesv2/dashboard/cricket_upcoming.svg'),
  football: require('../../imagesv2/dashboard/football_coming.svg'),
  kabaddi: require('../../imagesv2/dashboard/fantasy_kabaddi.svg'),
};

export function UpcomingMatches(props: MatchListScreenProps<Routes['UpcomingMatches']>) {
  const { commonReducer, matchReducer, actions, navigation } = props;
  const { sport_type: sport = '', is_ipl: isPopular } = navigation.state.params ?? {};
  const { upcomingMatches } = matchReducer;
  const isLoaded = useLoadListOnFocus(() => actions.getUpcomingMatches());
  const { matches } = upcomingMatches;

  const open = useCallback(
    (match: Match) => {
      if (match.match_result === 'disabled') actions.showErrorMessage(opensSoonToast);
      else navigation.navigate('Leagues', { ...leaguesParams(match), activeTab: 'leagues' });
    },
    [actions, navigation],
  );

  return (
    <Screen
      background={<Image source={backgrounds[sport]} contentFit="cover" style={styles.ground} />}
      header={
        <Header height={100} bgColor="transparent" style={styles.header}>
          <Left>
            <BackButton onPress={navigation.goBack} />
          </Left>
        </Header>
      }
      maintenanceStatus={commonReducer.serverMaintenances}
      retry={() => void actions.onServiceMaintanenceCheck(() => void actions.getUpcomingMatches())}
    >
      <MatchList
        matches={matches && getUpcomingMatchesOfSport(matches, sport, isPopular)}
        isLoaded={isLoaded}
        actions={actions}
        onMatchCardPress={open}
        onRefresh={() => actions.getUpcomingMatches()}
        description="No upcoming matches"
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: 164 },
  header: { alignContent: 'flex-start' },
});
