/*
 * Stores the squads of all users for one match and keeps their points current. Saving and editing
 * both run through `check`, which applies the squad rules and then looks for an equal squad of the
 * same user. Each stored record is paired with its picks, from which `score` recomputes the
 * points.
 */
import type { Squad } from '../../src/core/records/squad';
import { refuse } from '../http';
import type { User } from '../users/users';
import type { MatchPlayer } from './players';
import { findSquadError, squadPoints, type Picks, type SquadPlan } from './squadRules';

export const maxSquads = 20;

/** A squad as the API returns it. */
export interface SavedSquad extends Squad {
  readonly id: number;
  readonly match_id: number;
  readonly team_name: string;
  captain: number;
  vice_captain: number;
  squad: MatchPlayer[];
  super_sub_player: MatchPlayer | null;
  total_points: number;
}

const errorTitle = 'SQUAD CREATION FAILED';

/** All users' squads for one match. */
export class Squads {
  private readonly byUser = new Map<number, SavedSquad[]>();
  /**
   * The record object itself is the key, so a squad must be edited in place. A replacement object
   * would not be found here or scored.
   */
  private readonly picks = new Map<SavedSquad, Picks>();

  constructor(
    private readonly matchId: number,
    private readonly plan: SquadPlan,
  ) {}

  of(user: User): readonly SavedSquad[] {
    return this.byUser.get(user.id) ?? [];
  }

  save(user: User, picks: Picks, id: number): SavedSquad {
    const own = this.byUser.get(user.id) ?? [];
    if (own.length >= maxSquads)
      refuse(409, errorTitle, `You can have at most ${maxSquads} squads.`);
    this.check(own, picks);
    const squad: SavedSquad = {
      id,
      match_id: this.matchId,
      team_name: `Squad ${own.length + 1}`,
      ...toRecord(picks),
      total_points: squadPoints(picks),
    };
    // A new list is stored instead of extending the old one, so lists already returned by `of` do
    // not grow.
    this.byUser.set(user.id, [...own, squad]);
    this.picks.set(squad, picks);
    return squad;
  }

  /** The squad stays in its leagues. */
  edit(user: User, squad: SavedSquad, picks: Picks): void {
    // The edited squad is left out of the comparison. Otherwise saving it unchanged would be
    // refused as a duplicate of itself.
    this.check(
      this.of(user).filter((other) => other !== squad),
      picks,
    );
    Object.assign(squad, toRecord(picks));
    this.picks.set(squad, picks);
  }

  /** Updates the total points of all squads. */
  score(): void {
    // This reads the players' present `total_points`, so those must be updated before the call.
    for (const [squad, picks] of this.picks) squad.total_points = squadPoints(picks);
  }

  private check(others: readonly SavedSquad[], picks: Picks): void {
    const error = findSquadError(this.plan, picks);
    if (error) refuse(400, errorTitle, error);
    const form = fingerprint(toRecord(picks));
    if (others.some((other) => fingerprint(other) === form)) {
      refuse(409, errorTitle, 'Already created same squad for this match');
    }
  }
}

const toRecord = ({ players, captain, viceCaptain, superSub }: Picks) => ({
  captain: captain.id,
  vice_captain: viceCaptain.id,
  squad: players,
  super_sub_player: superSub ?? null,
});

const fingerprint = (squad: ReturnType<typeof toRecord>): string => {
  // Sorting makes the order of picking irrelevant, and `map` has already made a new array, so the
  // squad's own list is not reordered.
  const ids = squad.squad.map(({ id }) => id).sort((a, b) => a - b);
  // Captain 5, vice-captain 3, no supersub and players 3, 5 and 4 give "5,3,,3,4,5". The empty
  // third place keeps a missing supersub distinct from a player's id.
  return [squad.captain, squad.vice_captain, squad.super_sub_player?.id, ...ids].join();
};
