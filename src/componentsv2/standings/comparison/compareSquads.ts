import { type Id, sameId } from '../../../core/records/id';
import type { ComparedSquad, Player } from '../../../core/records/squad';
import { orZero } from '../../../core/lists';
import { findReplacedPlayer } from '../../squad/ground/squadPoints';

/** A player with what he brings this squad. */
export interface ComparedPlayer {
  player?: Player;
  points: number;
}

interface SquadSide {
  captain: ComparedPlayer;
  viceCaptain: ComparedPlayer;
  /** Whom only this side has. */
  unique: ComparedPlayer[];
  superSub?: ComparedPlayer;
}

interface SquadComparison {
  rival: SquadSide;
  own: SquadSide;
  common: ComparedPlayer[];
}

const idOf = (entry: Id | Player | null | undefined): Id | undefined =>
  typeof entry === 'object' ? entry?.id : entry;

export const sumOf = (players: readonly ComparedPlayer[]): number =>
  players.reduce((sum, { points }) => sum + points, 0);

/** Where the points of two squads come from. Their captains stand apart from the others. */
export function compareSquads(
  rival: ComparedSquad,
  own: ComparedSquad,
  players: ReadonlyMap<string, Player>,
): SquadComparison {
  const recordOf = (id?: Id) => players.get(String(id));
  const worth = (id: Id | undefined, factor = 1): ComparedPlayer => {
    const player = recordOf(id);
    return { player, points: factor * orZero(player?.total_points) };
  };
  const idsOf = (side: ComparedSquad): Id[] =>
    side.squad?.flatMap((entry) => idOf(entry) ?? []) ?? [];
  const replacedIn = (side: ComparedSquad): Player | undefined =>
    findReplacedPlayer({
      players: idsOf(side).flatMap((id) => recordOf(id) ?? []),
      superSub: recordOf(idOf(side.super_sub_player)),
      captainId: side.captain,
      viceCaptainId: side.vice_captain,
    });
  /** All but the captains, and without the one for whom the supersub came in. */
  const rest = (side: ComparedSquad): Id[] => {
    const apart = [side.captain, side.vice_captain, replacedIn(side)?.id];
    return idsOf(side).filter((id) => !apart.some((one) => sameId(id, one)));
  };
  const known = (ids: readonly Id[]) => ids.map((id) => worth(id)).filter(({ player }) => player);
  const rivals = rest(rival);
  const owns = rest(own);
  const without = (ids: readonly Id[], others: readonly Id[]) =>
    ids.filter((id) => !others.some((other) => sameId(id, other)));

  const sideOf = (squad: ComparedSquad, unique: readonly Id[]): SquadSide => {
    const superSub = idOf(squad.super_sub_player);
    return {
      captain: worth(squad.captain, 2),
      viceCaptain: worth(squad.vice_captain, 1.5),
      unique: known(unique),
      // His points count only if he has replaced a player.
      superSub: superSub === undefined ? undefined : worth(superSub, replacedIn(squad) ? 1 : 0),
    };
  };
  return {
    rival: sideOf(rival, without(rivals, owns)),
    own: sideOf(own, without(owns, rivals)),
    common: known(rivals.filter((id) => owns.some((other) => sameId(id, other)))),
  };
}
