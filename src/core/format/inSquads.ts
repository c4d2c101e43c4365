import { sameId } from '../records/id';
import type { Player, Squad } from '../records/squad';

/** Lists the user's squads that contain the player, such as "S1, S3". */
export const inSquads = (player: Player, mySquads: readonly Squad[] = []): string =>
  mySquads
    .filter(({ squad }) => squad?.some(({ id }) => sameId(id, player.id)))
    .map(({ team_name: name = '' }) => name.charAt(0) + (name.split(' ')[1] ?? ''))
    .join(', ');
