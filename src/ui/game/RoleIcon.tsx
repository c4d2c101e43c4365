import { Image } from 'expo-image';

import type { Player } from '../../core/records/squad';

interface RoleIconProps {
  player: Pick<Player, 'role' | 'bowling_type'>;
  size?: number;
}

const bowlers: Record<string, number> = {
  fast: require('../../imagesv2/playertype/fast_bowler.svg'),
  spin: require('../../imagesv2/playertype/spin_bowler.svg'),
};
const bowler: number = require('../../imagesv2/playertype/bowler.svg');

/** Bowlers and all-rounders have the icon of their bowling style. */
function getPicture({
  role,
  bowling_type: type = '',
}: RoleIconProps['player']): number | undefined {
  if (role === 'Batsman') return require('../../imagesv2/playertype/batsman.svg');
  if (role === 'Wicket-Keeper') return require('../../imagesv2/playertype/wicket_keeper.svg');
  return role === 'Bowler' || role === 'All-Rounder' ? (bowlers[type] ?? bowler) : undefined;
}

/** The icon of a cricket player's role. Players of other sports have none. */
export function RoleIcon({ player, size = 18 }: RoleIconProps) {
  const source = getPicture(player);
  return source === undefined ? null : (
    <Image source={source} accessibilityLabel={player.role} style={{ width: size, height: size }} />
  );
}
