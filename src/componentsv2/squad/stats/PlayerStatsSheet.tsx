import { View } from 'react-native';

import type { Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import type { PlayerStatsHistory } from '../../../core/records/statistics';
import { Button } from '../../../ui/Button';
import { Sheet } from '../../../ui/Sheet';
import { TextView } from '../../../ui/TextView';

export interface PlayerStatsSheetProps {
  /** Stays while the sheet closes. */
  player?: Player;
  isOpen: boolean;
  sportId: Id;
  /** The player's own recent matches: one list, or none. */
  playerStats: PlayerStatsHistory;
  isSelected: boolean;
  /** Adds or removes the player. The sheet closes after it. */
  handleSelectPlayer: (player: Player) => void;
  onClose: () => void;
}

/** One player's statistics, and a way to pick him. */
export function PlayerStatsSheet(props: PlayerStatsSheetProps) {
  const { player, isOpen, isSelected, handleSelectPlayer, onClose } = props;
  const select = () => {
    if (player) handleSelectPlayer(player);
    onClose();
  };
  return (
    <Sheet isOpen={isOpen} onClose={onClose}>
      <View style={{ gap: 12, padding: 16 }}>
        <TextView h3>{player?.short_name}</TextView>
        <Button primary borderRadius={25} onPress={select}>
          <TextView btnLight textTransform="uppercase">
            {isSelected ? 'Remove Player' : 'Add Player'}
          </TextView>
        </Button>
      </View>
    </Sheet>
  );
}
