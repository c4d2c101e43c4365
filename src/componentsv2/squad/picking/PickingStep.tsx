import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import { groupBy } from '../../../core/lists';
import type { Player } from '../../../core/records/squad';
import type { PlayerStatsHistory } from '../../../core/records/statistics';
import { Offscreen } from '../../../ui/layout/Offscreen';
import { TalkBubbleTooltip } from '../../../ui/tour/TalkBubbleTooltip';
import { useSquad } from '../selection/SquadContext';
import { PickingStatsSheet } from './PickingStatsSheet';
import { PlayerRoleList } from './PlayerRoleList';
import { Proceed } from './Proceed';
import { RoleHints } from './RoleHints';
import { RoleTabs } from './RoleTabs';
import { applySortOrder } from './sortPlayers';
import { SquadInfoBar } from './SquadInfoBar';
import { SquadOnGround } from './SquadOnGround';
import { TwelvePlayersHint } from './TwelvePlayersHint';
import type { useFirstVisitHints } from './useFirstVisitHints';
import type { usePicking } from './usePicking';
import type { SquadMatch } from './useSquadMatch';

interface PickingStepProps {
  squadMatch: SquadMatch;
  squadName: string;
  isTour: boolean;
  playerStats?: PlayerStatsHistory;
  isStatsOpen: boolean;
  actions: Actions;
  visitHints: ReturnType<typeof useFirstVisitHints>;
  picking: ReturnType<typeof usePicking>;
}

export function PickingStep(props: PickingStepProps) {
  const { squadMatch, squadName, isTour, playerStats, actions, visitHints, picking } = props;
  const { matchId, match, players, teamA, teamB, mySquads } = squadMatch;
  const { index, indexChanged, sorted, handleSort, lineupAnim } = picking;
  const { hint, endHint } = visitHints;
  const isPreview = useSquad((squad) => squad.isPreview);
  const isIntroHintShown = hint === 'twelveFirst';

  const [statsPlayer, setStatsPlayer] = useState<Player>();
  const handlePlayerBreakup = useCallback(
    (player: Player) => {
      actions.playerStatsBreakup(true);
      setStatsPlayer(player);
    },
    [actions],
  );

  const playersByRole = useMemo(
    () =>
      players && (sorted ? applySortOrder(players, sorted) : groupBy(players, ({ role }) => role)),
    [players, sorted],
  );

  const handleTabChange = (next: number) => {
    if (isIntroHintShown) return;
    endHint();
    picking.handleTabChange(next);
  };

  return (
    <>
      <View style={styles.lists}>
        {isPreview && <SquadOnGround {...{ matchId, squadName }} onRole={handleTabChange} />}
        {/* Hidden instead of unmounted, so that the lists keep their scroll positions. */}
        <Offscreen when={isPreview}>
          <RoleTabs
            index={index}
            onChange={handleTabChange}
            swipeEnabled={!isIntroHintShown}
            renderRole={(squadRole) => (
              <PlayerRoleList
                {...{ squadRole, handleSort, handlePlayerBreakup, mySquads, playerStats }}
                {...{ isTour, indexChanged }}
                initialPlayerId={picking.initialPlayerId}
                players={playersByRole && (playersByRole[squadRole.role] ?? noPlayers)}
                sortType={sorted?.sortType}
                lineupcount={players?.filter((player) => player.is_playing).length ?? 0}
                previousPlayedCount={
                  players?.filter((player) => player.previous_played).length ?? 0
                }
                isPoorBroadcastMatch={!!match?.is_unconfirmed_xi}
                showAnim={lineupAnim && ['batsman', 'def'].includes(squadRole.playerRole)}
                playerStatTooltip={hint === 'playerStats'}
              />
            )}
          />
        </Offscreen>
        {!isPreview && !isTour && <RoleHints />}
        <Proceed {...{ squadMatch, isTour }} loadPlayers={picking.loadPlayers} />
        {hint === 'playerStats' && !isPreview && (
          <TalkBubbleTooltip
            text="Long press here to see player stats & Press here to add player"
            placement="bottom"
            width={200}
            style={styles.statsHint}
          />
        )}
        {hint?.startsWith('twelve') && (
          <TwelvePlayersHint
            onClose={isIntroHintShown ? () => void visitHints.closeTwelve() : undefined}
          />
        )}
      </View>
      <SquadInfoBar
        {...{ teamA, teamB }}
        tooltipCoachMarkStatus={isTour && !indexChanged}
        show12PlayerTooltipOneTime={isIntroHintShown}
        set12PlayerTooltip={visitHints.toggleTwelve}
      />
      <PickingStatsSheet
        player={statsPlayer}
        isOpen={props.isStatsOpen && !!statsPlayer}
        sportId={match?.sportId ?? 1}
        playerStats={playerStats}
        onClose={() => actions.playerStatsBreakup(false)}
      />
    </>
  );
}

const noPlayers: Player[] = [];

const styles = StyleSheet.create({
  lists: { flex: 1 },
  statsHint: { position: 'absolute', top: 70, alignSelf: 'center' },
});
