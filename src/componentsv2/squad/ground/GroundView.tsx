import { useContext, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { disambiguateNames } from '../../../core/players';
import { type Id, sameId } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import type { RootState } from '../../../core/store';
import { NavigationContext } from '../../../shell/NavigationService';
import { Tooltip } from '../../../ui/Tooltip';
import { useStableCallback } from '../../../ui/useStableCallback';
import { sportRules } from '../rules/sportRules';
import { AddPlayerSlot } from './AddPlayerSlot';
import { GroundHeader } from './GroundHeader';
import { GroundLine } from './GroundLine';
import { GroundPicture } from './GroundPicture';
import { GroundPlayerTile, type GroundPlayerTileProps } from './GroundPlayerTile';
import type { Ground } from './grounds';
import type { GroundViewProps } from './groundViewProps';
import { pointsText, squadTotal, superSubOf, swapCandidate } from './squadPoints';
import { SupersubPanel } from './SupersubPanel';
import { useGroundMatch } from './useGroundMatch';

/** A value as it was when it was first known. */
function useFirst<Value>(value: Value | undefined): Value | undefined {
  const [first, setFirst] = useState(value);
  if (first === undefined && value !== undefined) setFirst(value);
  return first;
}

/** A squad, or one team's lineup, where the players stand. */
export function GroundView({ ground, ...props }: GroundViewProps & { ground: Ground }) {
  const { screen, captainId, viceCaptainId, superSubId, pickRole } = props;
  const { sportId, rows } = ground;
  const players = disambiguateNames(props.players);
  const isPicking = screen === 'PickSquad';
  const isPreview = !isPicking && screen !== 'lineups';
  const navigation = useContext(NavigationContext);
  const groundMatch = useGroundMatch(ground, props.matchId);
  const { isUpcoming, pointsOf, isOut } = groundMatch;
  const newCriteria = useSelector(
    ({ matchReducer }: RootState) => matchReducer.newCricketSelectionCriteria,
  );
  const { size, roles } = sportRules(sportId, { isImpact: props.isCricketSuperSub });

  // Both stay as they were when the ground was opened. On a slow line, what tells them may come later.
  const { players: matchPlayers, match, squads: mySquads } = groundMatch;
  const superSub = useFirst(
    isPreview ? superSubOf(props.squadName ?? '', mySquads, props.rsuperSub) : undefined,
  );
  const squad = { players, superSub, captainId, viceCaptainId, matchPlayers };
  const findCandidate = () =>
    (sportId === 1 && isUpcoming ? undefined : swapCandidate(squad)) ?? null;
  const candidate = useFirst(superSub && matchPlayers && findCandidate()) ?? undefined;
  // The sum of what stands under the players: the standings may not be as far yet.
  const isLive = match?.match_status === 'ongoing' && !!matchPlayers;
  const total = isLive ? squadTotal(squad) : props.userData?.total_points;

  const showPoints = useStableCallback((player: Player) => {
    const { is_playing } = player;
    navigation?.navigate(ground.breakdown, { player, is_playing, matchId: props.matchId });
  });
  const markOf = (id?: Id): GroundPlayerTileProps['mark'] => {
    if (sameId(id, captainId)) return 'captain';
    if (sameId(id, viceCaptainId)) return 'viceCaptain';
    if (sameId(id, candidate?.id)) return 'replaced';
    return sameId(id, superSubId) ? 'superSub' : undefined;
  };
  const scoring = { sportId, screen, isUpcoming, captainId, viceCaptainId, pointsOf };
  const tileOf = (player: Player): GroundPlayerTileProps => ({
    sportId,
    player,
    points: isUpcoming || matchPlayers ? pointsText(player, scoring) : '–',
    mark: markOf(player.id),
    isOut: isOut(player.id),
    isPriced: isPicking && isUpcoming,
    onPress: isUpcoming || isPicking ? undefined : showPoints,
  });
  const addPlayer = (role: string) => {
    if (isPicking) return () => pickRole?.(roles.findIndex((one) => one.role === role));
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
          <GroundPicture sportId={sportId} />
          {rows.map(({ title, role, most, isFixed }, index) => {
            const inRow = players.filter((player) => player.role === role).slice(0, most);
            const open = ground.openPlaces(role, { players, isPicking, size, newCriteria });
            const count = inRow.length + open;
            if (!isFixed && count === 0) return null;
            return (
              <GroundLine key={role} {...{ title, index, count, sportId }} team={teamShown}>
                {inRow.map((player) => (
                  <GroundPlayerTile key={player.id} {...tileOf(player)} />
                ))}
                {Array.from({ length: open }, (_, place) => (
                  <AddPlayerSlot key={`open${place}`} title={title} onPress={addPlayer(role)} />
                ))}
              </GroundLine>
            );
          })}
        </View>
        {superSub?.id !== undefined && (
          <SupersubPanel {...{ superSub, candidate, sportId, tileOf }} />
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  page: { flexGrow: 1 },
  ground: { flexGrow: 1, justifyContent: 'space-evenly', gap: 16 },
  // Cricket's stand and kabaddi's far end stay free.
  1: { paddingTop: 52, paddingBottom: 16 },
  2: { paddingVertical: 24 },
  3: { paddingTop: 24, paddingBottom: 16, backgroundColor: '#181A82' },
  underProceed: { paddingBottom: 88 },
  arrow: { right: 6 },
});
