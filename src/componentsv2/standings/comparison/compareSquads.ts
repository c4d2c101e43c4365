import { type Id, sameId } from '../../../core/records/id';
import type { ComparedSquad, Player } from '../../../core/records/squad';
import { orZero } from '../../../core/lists';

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
  const worth = (id: Id | undefined, factor = 1): ComparedPlayer => {
    const player = players.get(String(id));
    return { player, points: factor * orZero(player?.total_points) };
  };
  const rest = ({ squad = [], captain, vice_captain: vice }: ComparedSquad) =>
    squad
      .map(idOf)
      .filter((id): id is Id => id !== undefined && !sameId(id, captain) && !sameId(id, vice));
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
      superSub: superSub === undefined ? undefined : worth(superSub),
    };
  };
  return {
    rival: sideOf(rival, without(rivals, owns)),
    own: sideOf(own, without(owns, rivals)),
    common: known(rivals.filter((id) => owns.some((other) => sameId(id, other)))),
  };
}
