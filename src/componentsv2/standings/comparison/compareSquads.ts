/*
 * Splits two squads into captains, players unique to one side, common players and supersubs, each
 * with the points they bring. Ids are first reduced to the ordinary players of each squad; the two
 * lists are then compared with each other, and only the results are looked up in the player map.
 */
import { orZero } from '../../../core/lists';
import { type Id, sameId } from '../../../core/records/id';
import type { ComparedSquad, Player } from '../../../core/records/squad';
import { findReplacedPlayer } from '../../squad/ground/squadPoints';

/** A player with the points for this squad. */
export interface ComparedPlayer {
  /**
   * Undefined if the id is missing or not in the map; the points are then 0.
   */
  player?: Player;
  points: number;
}

interface SquadSide {
  captain: ComparedPlayer;
  viceCaptain: ComparedPlayer;
  /** Players that only this squad contains. */
  unique: ComparedPlayer[];
  superSub?: ComparedPlayer;
}

interface SquadComparison {
  rival: SquadSide;
  own: SquadSide;
  common: ComparedPlayer[];
}

/**
 * The type of null is also 'object', so the optional access turns null into undefined.
 */
const idOf = (entry: Id | Player | null | undefined): Id | undefined =>
  typeof entry === 'object' ? entry?.id : entry;

export const sumOf = (players: readonly ComparedPlayer[]): number =>
  players.reduce((sum, { points }) => sum + points, 0);

/** Captains are separate: a squad's own ones are never in its `unique` or `common` players. */
export function compareSquads(
  rival: ComparedSquad,
  own: ComparedSquad,
  players: ReadonlyMap<string, Player>,
): SquadComparison {
  // The map has string keys, so 4 and '4' find the same player.
  const findPlayer = (id?: Id) => players.get(String(id));
  const toComparedPlayer = (id: Id | undefined, factor = 1): ComparedPlayer => {
    const player = findPlayer(id);
    return { player, points: factor * orZero(player?.total_points) };
  };
  // The empty array makes `flatMap` drop entries without an id.
  const idsOf = (side: ComparedSquad): Id[] =>
    side.squad?.flatMap((entry) => idOf(entry) ?? []) ?? [];
  const getReplacedPlayer = (side: ComparedSquad): Player | undefined =>
    findReplacedPlayer({
      players: idsOf(side).flatMap((id) => findPlayer(id) ?? []),
      superSub: findPlayer(idOf(side.super_sub_player)),
      captainId: side.captain,
      viceCaptainId: side.vice_captain,
    });
  /**
   * Returns the squad without its captains, and without the player that the supersub has replaced.
   */
  const getOtherIds = (side: ComparedSquad): Id[] => {
    const excluded = [side.captain, side.vice_captain, getReplacedPlayer(side)?.id];
    return idsOf(side).filter((id) => !excluded.some((one) => sameId(id, one)));
  };
  // Drops unknown players, whereas an unknown captain stays as an entry without a player.
  const toKnownPlayers = (ids: readonly Id[]) =>
    ids.map((id) => toComparedPlayer(id)).filter(({ player }) => player);
  const rivalIds = getOtherIds(rival);
  const ownIds = getOtherIds(own);
  // A rival's captain has already left the rival's list, so the same player in the user's squad
  // counts as unique there.
  const exclude = (ids: readonly Id[], others: readonly Id[]) =>
    ids.filter((id) => !others.some((other) => sameId(id, other)));

  const sideOf = (squad: ComparedSquad, unique: readonly Id[]): SquadSide => {
    const superSub = idOf(squad.super_sub_player);
    return {
      captain: toComparedPlayer(squad.captain, 2),
      viceCaptain: toComparedPlayer(squad.vice_captain, 1.5),
      unique: toKnownPlayers(unique),
      // A supersub has points only after replacing a player.
      superSub:
        superSub === undefined
          ? undefined
          : toComparedPlayer(superSub, getReplacedPlayer(squad) ? 1 : 0),
    };
  };
  // Common players keep the order of the rival's squad.
  return {
    rival: sideOf(rival, exclude(rivalIds, ownIds)),
    own: sideOf(own, exclude(ownIds, rivalIds)),
    common: toKnownPlayers(rivalIds.filter((id) => ownIds.some((other) => sameId(id, other)))),
  };
}
