import { sameId } from './records/id';
import type { Player, Squad } from './records/squad';

/** In which of the user's squads a player is already: "S1, S3". */
export const formatPlayerSquads = (player: Player, mySquads: readonly Squad[] = []): string =>
  mySquads
    .filter(({ squad }) => squad?.some(({ id }) => sameId(id, player.id)))
    .map(({ team_name: name = '' }) => name.charAt(0) + (name.split(' ')[1] ?? ''))
    .join(', ');
