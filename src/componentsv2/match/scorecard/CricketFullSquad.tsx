/*
 * Lists the playing players of the selected team with their points and the user's squads, and
 * opens the breakdown of a player on a press. `TeamLineup` owns the choice of team and supplies
 * the players; this component sorts them and renders a `FullSquadRow` for each. The sort order is
 * kept here, outside the list, so it survives a switch of teams.
 */
import { useCallback, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { inSquads } from '../../../core/format/inSquads';
import { orderBy } from '../../../core/lists';
import { disambiguateNames } from '../../../core/matches/players';
import type { Player } from '../../../core/records/squad';
import { type RootState, store } from '../../../core/store';
import { Icon } from '../../../ui/Icon';
import { Scroll } from '../../../ui/layout/Scroll';
import { TextView } from '../../../ui/TextView';
import { sortArrowIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import type { SceneProps } from '../../leagues/leaguescomponent/scenes/sceneProps';
import { type LineupProps, TeamLineup } from '../lineups/TeamLineup';
import { FullSquadRow } from './FullSquadRow';

/**
 * `navigation` is taken out of the props below, and the rest goes to `TeamLineup` unchanged.
 */
interface CricketFullSquadProps extends LineupProps, Pick<SceneProps, 'navigation'> {}

/** Shows the players' points, and the user's squads that contain them. */
export function CricketFullSquad({ navigation, ...lineup }: CricketFullSquadProps) {
  const { matchId, actions } = lineup;
  // Can be undefined until the squads are loaded, and is passed to `inSquads` as it is.
  const mySquads = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.squadsByMatchId[matchId]?.squads,
  );
  // Undefined until the first press, which selects best first. Later presses alternate between the
  // two orders, and the arrow appears once one has been chosen.
  const [sortType, setSortType] = useState<'total_points' | '!total_points'>();
  const isBestFirst = sortType === 'total_points';
  const handleSort = () =>
    setSortType((current) => (current === 'total_points' ? '!total_points' : 'total_points'));

  // Runs after the team filter, so names are told apart within the listed players rather than
  // across the match.
  const sortPlayers = (players: readonly Player[]) => {
    const lowestFirst = orderBy(disambiguateNames(players), ({ total_points: points }) => points);
    // Reversing also turns around players with equal points: A 10, B 20, C 20 becomes C, B, A.
    return isBestFirst ? lowestFirst.reverse() : lowestFirst;
  };
  // Stays the same function across renders, because a new one would make each memoized row render
  // again.
  const showPoints = useCallback(
    (player: Player) => {
      // Read on the press instead of through a selector, so a change of status neither renders the
      // list nor replaces the callback.
      const match = store.getState().leaguesReducer.matchData[matchId];
      // Before the start there is no breakdown to request, but the screen opens all the same.
      if (match?.match_status !== 'upcoming') actions.showPlayerBreakDown(true, player);
      const { is_playing } = player;
      navigation.navigate('CricketPlayerBreakDown', { player, is_playing, matchId });
    },
    [matchId, navigation, actions],
  );

  return (
    <TeamLineup {...lineup} switchEvent="ckt_team_switch">
      {(players) => (
        <>
          <View style={styles.titles}>
            <TextView extraSmall opacity={0.6}>
              Player
            </TextView>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="Sort by Points"
              hitSlop={{ top: 6, bottom: 6, left: 16, right: 16 }}
              onPress={handleSort}
              style={styles.points}
            >
              {sortType && (
                <Icon
                  name={isBestFirst ? sortArrowIcons.upArrow : sortArrowIcons.downArrow}
                  width={6.6}
                  height={10}
                />
              )}
              <TextView extraSmallBold>Points</TextView>
            </Pressable>
          </View>
          <Scroll>
            {sortPlayers(players).map((player, index) => (
              <FullSquadRow
                key={player.id}
                player={player}
                squads={inSquads(player, mySquads)}
                isShaded={index % 2 === 0}
                onPress={showPoints}
              />
            ))}
          </Scroll>
        </>
      )}
    </TeamLineup>
  );
}

const styles = StyleSheet.create({
  titles: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: palette.hairline,
  },
  points: { height: 32, flexDirection: 'row', alignItems: 'center', gap: 4 },
});
