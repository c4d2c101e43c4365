import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import { groupBy } from '../../../core/lists';
import type { Player } from '../../../core/records/squad';
import type { PlayerStatsHistory } from '../../../core/records/statistics';
import { Offscreen } from '../../../ui/Offscreen';
import { TalkBubbleTooltip } from '../../../ui/TalkBubbleTooltip';
import { useSquad } from '../selection/SquadContext';
import { RoleHints } from './RoleHints';
import { PlayerRoleList } from './PlayerRoleList';
import { Proceed } from './Proceed';
import { RoleTabs } from './RoleTabs';
import { asSorted } from './sortPlayers';
import type { SquadMatch } from './squadMatch';
import { SquadInfoBar } from './SquadInfoBar';
import { SquadOnGround } from './SquadOnGround';
import { StatsOfPlayer } from './StatsOfPlayer';
import { TwelveHint } from './TwelveHint';
import type { useFirstVisit } from './useFirstVisit';
import type { usePicking } from './usePicking';

interface PickingStepProps {
  squadMatch: SquadMatch;
  squadName: string;
  isTour: boolean;
  playerStats?: PlayerStatsHistory;
  isStatsOpen: boolean;
  actions: Actions;
  visit: ReturnType<typeof useFirstVisit>;
  picking: ReturnType<typeof usePicking>;
}

/** The players role by role or on the ground, and what there is to know before the captain is chosen. */
export function PickingStep(props: PickingStepProps) {
  const { squadMatch, squadName, isTour, playerStats, actions, visit, picking } = props;
  const { matchId, match, players, teamA, teamB, mySquads } = squadMatch;
  const { index, indexChanged, sorted, handleSort, lineupAnim } = picking;
  const { hint, endHint } = visit;
  const isPreview = useSquad((squad) => squad.isPreview);
  const isVeiled = hint === 'twelveFirst';

  const [statsPlayer, setStatsPlayer] = useState<Player>();
  const handlePlayerBreakup = useCallback(
    (player: Player) => {
      actions.playerStatsBreakup(true);
      setStatsPlayer(player);
    },
    [actions],
  );

  const shownByRole = useMemo(
    () => players && (sorted ? asSorted(players, sorted) : groupBy(players, ({ role }) => role)),
    [players, sorted],
  );

  const handleTabChange = (next: number) => {
    if (isVeiled) return;
    endHint();
    picking.handleTabChange(next);
  };

  return (
    <>
      <View style={styles.lists}>
        {isPreview && <SquadOnGround {...{ matchId, squadName }} onRole={handleTabChange} />}
        {/* The lists stay scrolled where they were left. */}
        <Offscreen when={isPreview}>
          <RoleTabs
            index={index}
            onChange={handleTabChange}
            swipeEnabled={!isVeiled}
            renderRole={(place) => (
              <PlayerRoleList
                {...{ place, handleSort, handlePlayerBreakup, mySquads, playerStats }}
                {...{ isTour, indexChanged }}
                soughtId={picking.soughtId}
                players={shownByRole && (shownByRole[place.role] ?? none)}
                sortType={sorted?.sortType}
                lineupcount={players?.filter((player) => player.is_playing).length ?? 0}
                previousPlayedCount={
                  players?.filter((player) => player.previous_played).length ?? 0
                }
                isPoorBroadcastMatch={!!match?.is_unconfirmed_xi}
                showAnim={lineupAnim && ['batsman', 'def'].includes(place.playerRole)}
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
          <TwelveHint onClose={isVeiled ? () => void visit.closeTwelve() : undefined} />
        )}
      </View>
      <SquadInfoBar
        {...{ teamA, teamB }}
        tooltipCoachMarkStatus={isTour && !indexChanged}
        show12PlayerTooltipOneTime={isVeiled}
        set12PlayerTooltip={visit.toggleTwelve}
      />
      <StatsOfPlayer
        player={statsPlayer}
        isOpen={props.isStatsOpen && !!statsPlayer}
        sportId={match?.sportId ?? 1}
        playerStats={playerStats}
        onClose={() => actions.playerStatsBreakup(false)}
      />
    </>
  );
}

const none: Player[] = [];

const styles = StyleSheet.create({
  lists: { flex: 1 },
  statsHint: { position: 'absolute', top: 70, alignSelf: 'center' },
});
