import type { Id } from '../../../core/records/id';
import type { Player, Squad } from '../../../core/records/squad';
import type { Picks } from './picks';
import { roundCredits } from './roundCredits';
import { getSportRules } from './sportRules';
import { countPicksByTeam, type TeamCountMap } from './teams';

/** What `PickSquad` is opened with. A new squad needs the first two only. */
export interface PickSquadParams extends Partial<Picks> {
  matchId: Id;
  sportId: Id;
  /** The id of the league that the user wants to join with the squad. */
  leagueCode?: Id;
  /** Replaces the squad below instead of making a new one of it. */
  isEdit?: boolean;
  /** The saved squad, and what it holds. */
  userTeamId?: Id;
  squadName?: string;
  teams?: TeamCountMap;
  creditsLeft?: number;
  captain?: Id;
  viceCaptain?: Id;
  superSub?: Player;
  /** Where an edit returns to: the match's squads or a league's. */
  type?: SquadListType;
  /** Opened from a list of squads, to which back returns. */
  fromMySquad?: boolean;
}

export type SquadListType = 'upcoming' | 'details';

interface OpenOptions {
  matchId: Id;
  /** Of the match's record. */
  sportId: Id | undefined;
  isEdit: boolean;
  type?: SquadListType;
}

/** A saved squad, ready to be edited or to be copied into a new one. */
export function getPickSquadParams(
  squad: Squad,
  { matchId, sportId, isEdit, type }: OpenOptions,
): PickSquadParams {
  const isCricket = Number(sportId) === 1;
  const superSub = squad.super_sub_player ?? undefined;
  // Cricket's is one of the picks, kabaddi's sits on the bench.
  const picked = [...(squad.squad ?? []), ...(isCricket && superSub ? [superSub] : [])];
  const { roles, budget } = getSportRules(sportId, { isImpact: isCricket && !!superSub });
  const lists = roles.map(({ list, role }) => [
    list,
    picked.filter((player) => player.role === role),
  ]);
  const spent = picked.reduce((sum, player) => sum + (player.event_player_credit ?? 0), 0);

  return {
    ...(Object.fromEntries(lists) as Partial<Picks>),
    matchId,
    sportId: sportId ?? 3,
    teams: countPicksByTeam(picked),
    creditsLeft: roundCredits(budget - spent),
    captain: squad.captain,
    viceCaptain: squad.vice_captain,
    superSub,
    userTeamId: squad.id,
    isEdit,
    squadName: isEdit ? squad.team_name : '',
    type: isEdit ? type : undefined,
    fromMySquad: true,
  };
}
