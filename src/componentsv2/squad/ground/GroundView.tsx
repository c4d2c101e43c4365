import { useContext, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { disambiguateNames } from '../../../core/matches/players';
import { CRICKET } from '../../../core/matches/sports';
import { type Id, sameId } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import type { RootState } from '../../../core/store';
import { NavigationContext } from '../../../shell/NavigationService';
import { useStableCallback } from '../../../ui/hooks/useStableCallback';
import { Tooltip } from '../../../ui/tour/Tooltip';
import { getSportRules } from '../rules/sportRules';
import { AddPlayerSlot } from './AddPlayerSlot';
import { GroundBackground } from './GroundBackground';
import { GroundHeader } from './GroundHeader';
import { GroundPlayerTile, type GroundPlayerTileProps } from './GroundPlayerTile';
import { GroundRow } from './GroundRow';
import type { Ground } from './grounds';
import type { GroundViewProps } from './groundViewProps';
import {
  calculateSquadPoints,
  findReplacedPlayer,
  findSuperSub,
  formatPlayerPoints,
} from './squadPoints';
import { SupersubPanel } from './SupersubPanel';
import { useGroundMatch } from './useGroundMatch';

/** Returns the first value that is not undefined, even if the value changes later. */
function useFirstDefinedValue<Value>(value: Value | undefined): Value | undefined {
  const [first, setFirst] = useState(value);
  if (first === undefined && value !== undefined) setFirst(value);
  return first;
}

/** Shows a squad, or the lineup of one team, on the ground of its sport. */
export function GroundView({ ground, ...props }: GroundViewProps & { ground: Ground }) {
  const { screen, captainId, viceCaptainId, superSubId, openRole } = props;
  const { sportId, rows } = ground;
  const players = disambiguateNames(props.players);
  const isPicking = screen === 'PickSquad';
  const isPreview = !isPicking && screen !== 'lineups';
  const navigation = useContext(NavigationContext);
  const groundMatch = useGroundMatch(ground, props.matchId);
  const { isUpcoming, getPoints, isNotInLineups } = groundMatch;
  const newCriteria = useSelector(
    ({ matchReducer }: RootState) => matchReducer.newCricketSelectionCriteria,
  );
  const { size, roles } = getSportRules(sportId, { isImpact: props.isCricketSuperSub });

  // The supersub and the replaced player stay the same while the ground is open. With a slow
  // connection, they are found later.
  const { players: matchPlayers, match, squads: mySquads } = groundMatch;
  const superSub = useFirstDefinedValue(
    isPreview ? findSuperSub(props.squadName ?? '', mySquads, props.rsuperSub) : undefined,
  );
  const squad = { players, superSub, captainId, viceCaptainId, matchPlayers };
  const findReplaced = () =>
    (sportId === CRICKET && isUpcoming ? undefined : findReplacedPlayer(squad)) ?? null;
  const replacedPlayer =
    useFirstDefinedValue(superSub && matchPlayers && findReplaced()) ?? undefined;
  // The sum of the points on the tiles, since the standings may be older.
  const isLive = match?.match_status === 'ongoing' && !!matchPlayers;
  const total = isLive ? calculateSquadPoints(squad) : props.userData?.total_points;

  const showPoints = useStableCallback((player: Player) => {
    const { is_playing } = player;
    navigation?.navigate(ground.breakdownRoute, { player, is_playing, matchId: props.matchId });
  });
  const getMark = (id?: Id): GroundPlayerTileProps['mark'] => {
    if (sameId(id, captainId)) return 'captain';
    if (sameId(id, viceCaptainId)) return 'viceCaptain';
    if (sameId(id, replacedPlayer?.id)) return 'replaced';
    return sameId(id, superSubId) ? 'superSub' : undefined;
  };
  const scoring = { sportId, screen, isUpcoming, captainId, viceCaptainId, getPoints };
  const getTileProps = (player: Player): GroundPlayerTileProps => ({
    sportId,
    player,
    points: isUpcoming || matchPlayers ? formatPlayerPoints(player, scoring) : '–',
    mark: getMark(player.id),
    isNotInLineups: isNotInLineups(player),
    showsPrice: isPicking && isUpcoming,
    onPress: isUpcoming || isPicking ? undefined : showPoints,
  });
  const addPlayer = (role: string) => {
    if (isPicking) return () => openRole?.(roles.findIndex((one) => one.role === role));
    return isPreview ? navigation?.goBack : undefined;
  };

  const teamShown = screen === 'lineups' ? players[0]?.team_id : undefined;

  return (
    <View style={styles.full}>
      {isPreview && <GroundHeader {...props} {...{ ground, groundMatch, total }} />}
      {props.showTooltip && (
        <Tooltip
          text="Tap here to compare squad."
          placement="top"
          right={10}
          arrow={styles.arrow}
        />
      )}
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.page}
        style={styles.full}
      >
        <View
          style={[
            styles.ground,
            styles[sportId],
            isPicking && players.length >= size && styles.underProceed,
          ]}
        >
          <GroundBackground sportId={sportId} />
          {rows.map(({ title, role, maximum, isAlwaysShown }, index) => {
            const rowPlayers = players.filter((player) => player.role === role).slice(0, maximum);
            const openSlots = ground.countOpenSlots(role, {
              players,
              isPicking,
              size,
              newCriteria,
            });
            const count = rowPlayers.length + openSlots;
            if (!isAlwaysShown && count === 0) return null;
            return (
              <GroundRow key={role} {...{ title, index, count, sportId }} team={teamShown}>
                {rowPlayers.map((player) => (
                  <GroundPlayerTile key={player.id} {...getTileProps(player)} />
                ))}
                {Array.from({ length: openSlots }, (_, index) => (
                  <AddPlayerSlot key={`open${index}`} title={title} onPress={addPlayer(role)} />
                ))}
              </GroundRow>
            );
          })}
        </View>
        {superSub?.id !== undefined && (
          <SupersubPanel {...{ superSub, replacedPlayer, sportId, getTileProps }} />
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  page: { flexGrow: 1 },
  ground: { flexGrow: 1, justifyContent: 'space-evenly', gap: 16 },
  // Leaves room for cricket's stand and the far end of the kabaddi court.
  1: { paddingTop: 52, paddingBottom: 16 },
  2: { paddingVertical: 24 },
  3: { paddingTop: 24, paddingBottom: 16, backgroundColor: '#181A82' },
  underProceed: { paddingBottom: 88 },
  arrow: { right: 6 },
});
