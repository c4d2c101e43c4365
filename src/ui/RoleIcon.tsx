import { Image } from 'expo-image';

import type { Player } from '../core/records/squad';

interface RoleIconProps {
  player: Pick<Player, 'role' | 'bowling_type'>;
  size?: number;
}

const bowlers: Record<string, number> = {
  fast: require('../imagesv2/playertype/fast_bowler.svg'),
  spin: require('../imagesv2/playertype/spin_bowler.svg'),
};
const bowler: number = require('../imagesv2/playertype/bowler.svg');

/** Whoever bowls is told by how they bowl, an all-rounder too. */
function getPicture({
  role,
  bowling_type: type = '',
}: RoleIconProps['player']): number | undefined {
  if (role === 'Batsman') return require('../imagesv2/playertype/batsman.svg');
  if (role === 'Wicket-Keeper') return require('../imagesv2/playertype/wicket_keeper.svg');
  return role === 'Bowler' || role === 'All-Rounder' ? (bowlers[type] ?? bowler) : undefined;
}

/** What a cricket player does. Other sports have no such marks. */
export function RoleIcon({ player, size = 18 }: RoleIconProps) {
  const source = getPicture(player);
  return source === undefined ? null : (
    <Image source={source} accessibilityLabel={player.role} style={{ width: size, height: size }} />
  );
}
