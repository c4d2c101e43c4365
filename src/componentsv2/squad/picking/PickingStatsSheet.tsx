import { sameId, type Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import type { PlayerStatsHistory } from '../../../core/records/statistics';
import { useSquad, useSquadDispatch } from '../selection/SquadContext';
import { isPicked } from '../selection/squadReducer';
import { PlayerStatsSheet } from '../stats/PlayerStatsSheet';

interface PickingStatsSheetProps {
  player?: Player;
  isOpen: boolean;
  sportId: Id;
  /** Statistics of all players in the match. */
  playerStats?: PlayerStatsHistory;
  onClose: () => void;
}

export function PickingStatsSheet({ player, playerStats, ...sheet }: PickingStatsSheetProps) {
  const isSelected = useSquad((squad) => !!player && isPicked(squad, player));
  const dispatch = useSquadDispatch();
  return (
    <PlayerStatsSheet
      {...{ ...sheet, player, isSelected }}
      playerStats={playerStats?.filter(([first]) => sameId(first?.player_id, player?.id))}
      handleSelectPlayer={(chosen) => dispatch({ type: 'tapPlayer', player: chosen })}
    />
  );
}
