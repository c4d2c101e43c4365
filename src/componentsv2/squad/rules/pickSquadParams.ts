import { CRICKET } from '../../../core/matches/sports';
import type { Id } from '../../../core/records/id';
import type { Player, Squad } from '../../../core/records/squad';
import type { Picks } from './picks';
import { roundCredits } from './roundCredits';
import { getSportRules } from './sportRules';
import { countPicksByTeam, type TeamCountMap } from './teams';

/** New squads only need `matchId` and `sportId`. */
export interface PickSquadParams extends Partial<Picks> {
  matchId: Id;
  sportId: Id;
  /** The league to join with the squad. */
  leagueCode?: Id;
  /** Replaces the saved squad. Without it, the squad becomes a new one. */
  isEdit?: boolean;
  /** The id of the saved squad. The next fields are from that squad. */
  userTeamId?: Id;
  squadName?: string;
  teams?: TeamCountMap;
  creditsLeft?: number;
  captain?: Id;
  viceCaptain?: Id;
  superSub?: Player;
  /** Where an edit returns to: the squads of the match ("upcoming") or of a league ("details"). */
  type?: SquadListType;
  /** True if opened from a list of squads, so that "back" returns there. */
  fromMySquad?: boolean;
}

export type SquadListType = 'upcoming' | 'details';

interface OpenOptions {
  matchId: Id;
  sportId: Id | undefined;
  isEdit: boolean;
  type?: SquadListType;
}

export function getPickSquadParams(
  squad: Squad,
  { matchId, sportId, isEdit, type }: OpenOptions,
): PickSquadParams {
  const isCricket = Number(sportId) === CRICKET;
  const superSub = squad.super_sub_player ?? undefined;
  // In cricket, the supersub is one of the picks. In kabaddi, it is an additional player.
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
