/*
 * Shows a player's total in the header and, below it, the rows that make it up, a loader, or a
 * note that the player didn't play. The total comes from the match's squads and the rows from
 * separately loaded statistics, so the two can be out of step. Most of the logic compares the
 * match asked for with the match the statistics belong to, requests them if they are missing, and
 * holds back the rows meanwhile.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { teamPicture } from '../../../core/matches/players';
import { type Id, sameId } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import type { RootState } from '../../../core/store';
import { EmptyState } from '../../../ui/EmptyState';
import { PlayerName } from '../../../ui/game/PlayerName';
import { TeamLogo } from '../../../ui/game/TeamLogo';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';
import { BackButton } from '../../../ui/layout/BackButton';
import { Body, Header, Left, Right } from '../../../ui/layout/Header';
import { Screen } from '../../../ui/layout/Screen';
import { Scroll } from '../../../ui/layout/Scroll';
import { Loader } from '../../../ui/Loader';
import { TextView } from '../../../ui/TextView';
import { cricketRolePictures } from '../../../ui/theme/cricketRolePictures';
import { tabular } from '../../../ui/theme/fonts';
import { PointsBreakupTable } from '../../squad/stats/PointsBreakupTable';
import { refreshPoints } from '../fullscore/useLoadPlayerPoints';
import { breakdownsBySport } from './matchBreakdown';

interface PlayerPointsProps {
  /**
   * Taken from the keys of breakdownsBySport, so a sport can be passed only if it has a function
   * that builds its sections.
   */
  sport: keyof typeof breakdownsBySport;
  /** The player with the points from the previous screen. */
  player?: Player;
  /** Defaults to the match that was loaded last. */
  matchId?: Id;
  /**
   * Leaving this out has the same effect as false: the note appears instead of the points.
   */
  isPlaying?: boolean;
  goBack: () => void;
}

/** Shows how a player has earned the points in a match. */
export function PlayerPoints(props: PlayerPointsProps) {
  const { sport, player = {}, matchId, isPlaying, goBack } = props;
  const statistics = useSelector((state: RootState) => state.leaguesReducer);
  const { players } = statistics.squadsByMatchId[matchId ?? statistics.matchId ?? ''] ?? {};
  // Prefers the total in the loaded squads, then the one from the previous screen, then 0. The
  // player is found by id here, whereas the statistics further down are keyed by player_id.
  const { total_points: points = 0 } = players?.find(({ id }) => sameId(id, player.id)) ?? player;
  // The store may still contain the player's statistics from another match.
  const { breakDownMatchId: loadedMatchId = matchId } = statistics;
  // While no match is recorded as loaded, the default above makes this true. With statistics of
  // match 6 and a request for match 7 it is false.
  const isPlayersMatch = matchId === undefined || sameId(loadedMatchId, matchId);
  // Compares without that default, because statistics that were never loaded have to be fetched
  // too.
  const isMissing = matchId !== undefined && !sameId(statistics.breakDownMatchId, matchId);
  // The URL of the statistics depends on the match.
  const isMatchLoaded = matchId !== undefined && !!statistics.matchData[matchId]?.sportId;
  // The first argument is true when there is nothing to fetch, or when the match record needed for
  // the URL isn't there yet. Without a matchId nothing counts as missing, so the empty fallback
  // only satisfies the type.
  useEnsureLoaded(!isMissing || !isMatchLoaded, () => refreshPoints(matchId ?? '', actions));
  // The player's key is passed on only if the statistics are of this match. Otherwise his rows
  // from another match would appear under this match's total.
  const sections = breakdownsBySport[sport](statistics, (isPlayersMatch && player.player_id) || '');
  // A player with 0 points isn't made to wait, since there is no total that the rows would have to
  // add up to.
  const isLoading = isMissing && points !== 0;
  return (
    <Screen
      onBack={goBack}
      header={
        <Header style={styles.header}>
          <Left>
            <BackButton onPress={goBack} />
          </Left>
          <Body customStyle={styles.middle}>
            {sport === 'cricket' && (
              <Image
                source={cricketRolePictures[player.role ?? ''] ?? keeper}
                accessibilityLabel={player.role}
                style={styles.role}
              />
            )}
            <View style={styles.names}>
              <PlayerName
                name={player.name}
                smallBold
                fontSize={sport === 'cricket' ? 14 : 16}
                accessibilityRole="header"
              />
              {sport !== 'cricket' && (
                <TextView extraSmall opacity={0.8}>
                  {player.role}
                </TextView>
              )}
            </View>
            {sport === 'kabaddi' && (
              <TeamLogo
                uri={teamPicture(player.team_logo)}
                team={player.team_short_name}
                size={25}
              />
            )}
          </Body>
          <Right customStyle={styles.points}>
            <TextView h2 style={tabular}>{`${points} pts`}</TextView>
          </Right>
        </Header>
      }
    >
      {isPlaying && isLoading && <Loader contentName="The points" />}
      {isPlaying && !isLoading && (
        <Scroll contentContainerStyle={styles.table}>
          <PointsBreakupTable hasCards sections={sections} isCricket={sport === 'cricket'} />
        </Scroll>
      )}
      {!isPlaying && (
        <EmptyState
          imageUrl={require('../../../imagesv2/ui/player_rested.svg')}
          description="This player hasn't played this match"
        />
      )}
    </Screen>
  );
}

/**
 * Stands in for a role without a picture of its own. It is declared below the component but is set
 * by the time anything renders, as the module has then run to its end.
 */
const keeper = cricketRolePictures['Wicket-Keeper'];

const styles = StyleSheet.create({
  header: { flexWrap: 'nowrap', minHeight: 56 },
  middle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', gap: 8 },
  role: { width: 20, height: 20 },
  names: { flex: 1 },
  points: { width: 'auto', paddingHorizontal: 16 },
  table: { gap: 12, padding: 16 },
});
