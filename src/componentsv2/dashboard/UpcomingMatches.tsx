import { Image } from 'expo-image';
import { useCallback, useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';

import { leaguesParams } from '../../core/leaguesParams';
import type { Match } from '../../core/records/match';
import type { Routes } from '../../shell/NavigationService';
import type { MatchListScreenProps } from '../../shell/wrappers';
import { EmptyState } from '../../ui/EmptyState';
import { Header, Left } from '../../ui/Header';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { icons } from '../../ui/icons';
import { List } from '../../ui/List';
import { Screen } from '../../ui/Screen';
import { opensSoon } from './matches/opensSoon';
import { JoinedMatchCard } from './mymatches/JoinedMatchCard';
import { listStyle, matchKey } from './mymatches/matchList';
import { upcomingOfSport } from './mymatches/myMatches';

const grounds: Record<string, number> = {
  cricket: require('../../imagesv2/dashboard/cricket_upcoming.svg'),
  football: require('../../imagesv2/dashboard/football_coming.svg'),
  kabaddi: require('../../imagesv2/dashboard/fantasy_kabaddi.svg'),
};

/** Every match of a sport that is still to come. */
export function UpcomingMatches(props: MatchListScreenProps<Routes['UpcomingMatches']>) {
  const { commonReducer, matchReducer, actions, navigation } = props;
  const { sport_type: sport, is_ipl: isPopular } = navigation.state.params ?? {};
  const { upcomingMatches, serverTimeDiff } = matchReducer;
  const matches = upcomingOfSport(upcomingMatches, sport, isPopular);

  const load = useEffectEvent(() => actions.getUpcomingMatches());
  useEffect(() => void load(), []);

  const open = useCallback(
    (match: Match) => {
      if (match.match_result === 'disabled') actions.showErrorMessage(opensSoon);
      else navigation.navigate('Leagues', { ...leaguesParams(match), activeTab: 'leagues' });
    },
    [actions, navigation],
  );

  return (
    <Screen
      header={
        <>
          <Image source={sport && grounds[sport]} contentFit="cover" style={styles.ground} />
          <Header height={100} bgColor="transparent">
            <Left>
              <IconButton
                width={50}
                height={50}
                accessibilityLabel="Back"
                onPress={navigation.goBack}
              >
                <Icon name={icons.back} width={22} height={22} />
              </IconButton>
            </Left>
          </Header>
        </>
      }
      maintenanceStatus={commonReducer.serverMaintenances}
      retry={() => void actions.onServiceMaintanenceCheck(() => void actions.getUpcomingMatches())}
    >
      <List
        data={matches}
        keyExtractor={matchKey}
        renderItem={({ item }) => (
          <JoinedMatchCard
            match={item}
            actions={actions}
            serverTimeDiff={serverTimeDiff}
            onMatchCardPress={open}
          />
        )}
        onRefresh={actions.getUpcomingMatches}
        contentContainerStyle={listStyle}
        empty={
          <EmptyState
            imageUrl={require('../../imagesv2/dashboard/no_matches.svg')}
            description="No upcoming matches"
          />
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: 164 },
});
